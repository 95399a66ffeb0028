using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI;
using Brelvo.Game.App;

namespace Brelvo.Game.Level;

/// <summary>The gate to the next stage. It shines in that stage's colour, and the run's time stands in its dark middle.</summary>
public class TransitionEffects : Component
{
    readonly List<SceneObject> _effectsGameObjects = [];

    public LevelColors NextLevelColor { get; set; }
    /// <summary>The level ends here.</summary>
    public bool IsFinish { get; set; }

    /// <summary>The ring, and its look in each colour.</summary>
    public MeshRenderer? BorderRenderer { get; init; }
    public Func<LevelColors, Material>? Border { get; init; }
    /// <summary>The light in the ring, in each colour, and what is added around the last gate of a level.</summary>
    public Func<LevelColors, SceneObject>? Effects { get; init; }
    public Func<SceneObject>? FinishEffects { get; init; }
    /// <summary>A branch with a text, for the time.</summary>
    public SceneObject? Timer { get; init; }

    public LevelColors GetColor => NextLevelColor;

    public void ChangeNextLevelColor(LevelColors color, bool isFinish)
    {
        (NextLevelColor, IsFinish) = (color, isFinish);
        UpdateState();
    }

    public void UpdateState()
    {
        Timer?.SetActive(GameController.IsGameScene);
        if (BorderRenderer != null && Border != null) BorderRenderer.Material = Border(NextLevelColor);

        foreach (var effect in _effectsGameObjects) effect.Destroy();
        _effectsGameObjects.Clear();
        if (Effects != null) _effectsGameObjects.Add(Object.Add(Effects(NextLevelColor)));
        if (IsFinish && FinishEffects != null) _effectsGameObjects.Add(Object.Add(FinishEffects()));
    }

    protected override void OnEnable() => Show(0, "fff");

    void Show(float seconds, string fraction)
    {
        if (Timer?.Find<IText>(inactiveToo: true) is { } text) text.Text = AbbrevationUtility.AbbreviateTimeMinutesSecondsMiliseconds(seconds, fraction);
    }
}
