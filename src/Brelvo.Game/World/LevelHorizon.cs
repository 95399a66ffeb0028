namespace Brelvo.Game.World;

/// <summary>Brings the sky and the landmarks of a level into the scene: in the game those of the level that is played.</summary>
public sealed class LevelHorizon : Component
{
    SceneObject? _landmarks;

    public required StageSky Sky { get; init; }

    // Told while the cover is still up.
    protected override void OnEnable() => Listen(GameEventsManager.OnLevelDataInitialized, run => Show(run.GetLevelNumber()));

    public void Show(int level)
    {
        var around = LevelSky.Of(level);
        Sky.Look = SkyLook.Of(around.Sky);
        _landmarks?.Destroy();
        _landmarks = Object.Add(new SceneObject("Landmarks") { Components = { new Landmarks { All = around.Landmarks } } });
    }
}
