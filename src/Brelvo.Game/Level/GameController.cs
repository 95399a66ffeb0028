using Brelvo.Game.Player;

namespace Brelvo.Game.Level;

/// <summary>The root of the game scene: waits for the save and then starts everything that a run needs.</summary>
public sealed class GameController : Component
{
    /// <summary>True while the game scene runs.</summary>
    public static bool IsGameScene { get; internal set; }

    public required IPlayer _player;
    public required StartUp _start;

    protected override void OnAwake() => IsGameScene = true;

    /// <summary>The player has no ground to stand on before the first stage is there.</summary>
    protected override void OnEnable()
    {
        _player.Disable();
        Listen(GameEventsManager.OnStageInstantiated, _player.Enable);
    }

    protected override void OnStart() => SaveManager.WhenLoaded(this, Initialize);

    protected override void OnDestroy() => IsGameScene = false;

    void Initialize() => Run(async life =>
    {
        FrameLoop.StepsPhysics = true;
        try { await _start.Run(life); }
        catch (Exception error) when (error is not OperationCanceledException && SceneLoader.HasInstance) { SceneLoader.Instance!.FailScene(error); }
    });
}
