using Brelvo.Game.World;

namespace Brelvo.Game.Level.Stages;

/// <summary>The gate to the next stage. It shines in that stage's colour, and the run's time stands in its dark middle.</summary>
public class TransitionEffects : Component
{
    readonly List<SceneObject> _effectsGameObjects = [];

    public LevelColors NextLevelColor { get; set; }
    /// <summary>The level ends here.</summary>
    public bool IsFinish { get; set; }

    /// <summary>The gate's look in a colour, for a ring of this radius, and what is added around the last gate of a level.</summary>
    public Func<float, LevelColors, SceneObject>? Effects { get; init; }
    public Func<SceneObject>? FinishEffects { get; init; }
    /// <summary>The clock in it; only a run has one.</summary>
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
        foreach (var effect in _effectsGameObjects) effect.Destroy();
        _effectsGameObjects.Clear();
        if (Effects != null) Show(Effects(Object.LocalScale.X / 2, NextLevelColor));
        if (IsFinish && FinishEffects != null) Show(FinishEffects());
    }

    // The gate's object is as wide as the gate; what hangs in it is built in metres.
    void Show(SceneObject effect)
    {
        effect.LocalScale = Vector3.One / Object.LocalScale;
        _effectsGameObjects.Add(Object.Add(effect));
    }
}
