using Brelvo.Engine.Assets;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;
using Brelvo.Network;

namespace Brelvo.Engine.Sessions;

/// <summary>
/// Carries one session through frames and scenes. Its objects are built from the templates named here, and outlive every scene.
/// A template's first networked component sits on its topmost object.
/// </summary>
public class SessionRunner : Component, IWorld
{
    /// <summary>That are told. Others can make things fail without end, and the first ones say enough.</summary>
    const int MostFailures = 20;

    int _failures;

    public required IReadOnlyList<string> Templates { get; init; }
    /// <summary>Those of which everybody has one.</summary>
    public IReadOnlyList<string> SingleTemplates { get; init; } = [];
    public required Regions Regions { get; init; }

    public Session Session => field ??= new(this, Regions, Application.Version);

    /// <summary>Leaves the session and goes; done when the server knows.</summary>
    public async Task Shutdown()
    {
        await Session.Shutdown();
        Object.Destroy();
    }

    protected override void OnAwake() => Object.KeepAcrossScenes();
    protected override void OnUpdate() => Session.Update(Clock.RealDelta);
    protected override void OnDestroy() => Session.Dispose();
    protected override void OnApplicationQuit() => Session.ShutdownAtOnce(); // the others see at once that he has gone

    IReadOnlyList<INetworked> IWorld.Build(string template, int owner, Vector3 position, Quaternion rotation)
    {
        if (SingleTemplates.Contains(template) && Session.Objects.Any(thing => thing.Owner == owner && thing.Template == template))
            throw new ArgumentException("He has one already.");
        // The name may come from a stranger.
        var build = Templates.Contains(template) ? AssetCatalogue.All.Find<SceneObject>(template) : null;
        var thing = build?.Invoke() ?? throw new ArgumentException("There is no such template.");
        (thing.Position, thing.Rotation) = (position, rotation);
        return [.. thing.All<INetworked>()];
    }

    void IWorld.Add(NetworkObject thing) => Scenes.Lasting.Add(BodyOf(thing));
    void IWorld.Remove(NetworkObject thing) => BodyOf(thing).Destroy();
    void IWorld.Failed(string where, Exception error) { if (_failures++ < MostFailures) Log.Unhandled(where, error); }

    static SceneObject BodyOf(NetworkObject thing) => ((Component)thing.Parts[0]).Object;
}
