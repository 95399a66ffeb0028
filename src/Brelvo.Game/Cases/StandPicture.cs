using Brelvo.Game.Items;
using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>
/// Pictures of cases and patterns, taken from their models one after the other. The texture is there at once and is filled a
/// little later.
/// </summary>
static class StandPicture
{
    /// <summary>No other camera sees this layer.</summary>
    public const int Layer = 27;

    static Dictionary<string, RenderTexture> _taken = [];
    static Task _last = Task.CompletedTask;

    /// <param name="build">What is to be seen, with a camera that looks at it.</param>
    public static Texture Of(string name, int width, int height, Func<RenderTexture, SceneObject> build)
    {
        if (_taken.TryGetValue(name, out var picture)) return picture;
        _taken[name] = picture = new(width, height) { HasSmallSizes = true };
        _last = Take(() => build(picture), _last);
        return picture;
    }

    static async Task Take(Func<SceneObject> build, Task before)
    {
        await Task.WhenAny(before); // whether it went well or not
        await MainThread.NextFrame();
        var stand = build();
        stand.SetLayer(Layer);
        Scenes.Lasting.Add(stand);
        await MainThread.NextFrame();
        // Its textures may still be white, and may be done before we ask: so it is seen once more in any case.
        await MainThread.Until(() => !FinishPattern.IsBeingPainted && !PatternTexture.IsBeingPainted);
        await MainThread.NextFrame();
        stand.DestroyNow();
    }
}
