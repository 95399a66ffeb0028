using Brelvo.Game.Level.Stages.Records;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Platforms;

/// <summary>What both kinds of jump pads share: they wear the stage's colour, with a light of it above them.</summary>
public abstract class JumpPad : CustomForceValuePlatform
{
    readonly List<SceneObject> _effectsGameObjects = [];
    LevelColors _currentLevelColor;

    public Func<LevelColors, Material>? Materials { get; init; }
    public Func<LevelColors, SceneObject>? Effects { get; init; }
    protected abstract string NoMaterials { get; }

    public LevelColors GetColor => _currentLevelColor;

    public override void Initialize(LevelColors levelColor, CachedCustomForceValuePlatform record)
    {
        base.Initialize(levelColor, record);
        ChangeLevelColor(levelColor);
    }

    public void ChangeLevelColor(LevelColors color)
    {
        _currentLevelColor = color;
        UpdateState();
    }

    public void UpdateState()
    {
        if (Materials == null) Log.Warning(NoMaterials);
        else if (Renderer != null) Renderer.Material = Materials(_currentLevelColor);

        if (Effects == null) { Log.Warning("_effects.Length == 0"); return; }
        foreach (var old in _effectsGameObjects) old.Destroy();
        _effectsGameObjects.Clear();
        var effect = Effects(_currentLevelColor);
        effect.LocalScale = Vector3.One / Object.LocalScale; // the pad's size isn't its light's
        _effectsGameObjects.Add(Object.Add(effect));
    }
}

/// <summary>Throws the player high up.</summary>
public class BhopMegaJumpPlatform : JumpPad
{
    protected override string NoMaterials => "materialInfos.Length == 0";
}

/// <summary>Throws the player ahead at top speed.</summary>
public class BhopAccelerationJumpPlatform : JumpPad
{
    protected override string NoMaterials => "_materialsInfos.Length == 0";
}
