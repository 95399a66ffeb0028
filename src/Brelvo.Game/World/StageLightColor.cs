namespace Brelvo.Game.World;

/// <summary>Colours the scene's lights after the stage, and tells shaders the ambient light and what the camera saw last.</summary>
public sealed class StageLightColor : Component
{
    public readonly record struct LightColor(LevelColors StageColor, Color Color);

    public Color _ambientLight = Color.White;
    public IReadOnlyList<Light> _lights = [];
    /// <summary>The first entry of a colour counts.</summary>
    public IReadOnlyList<LightColor> _colors = [];
    /// <summary>Seen by shaders before any picture was drawn.</summary>
    public Texture? _fallbackTexture;

    /// <summary>What the sky does to the light of every stage.</summary>
    public SkyLook.Tone? Mood { get; set; }

    readonly Dictionary<LevelColors, Color> _colorDict = [];

    protected override void OnAwake()
    {
        foreach (var (stage, color) in _colors) _colorDict.TryAdd(stage, color);
    }

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnStageInstantiated2, stage => UpdateLightsColor(stage.StageColor));
        Listen(GameEventsManager.OnTryAgain, RecalculateProbe);
        Listen(GameEventsManager.OnRestart, RecalculateProbe);
        Listen(MenuEventsManager.OnMenuLevelInstantiate, RecalculateProbe);
        ShowAmbientLight();
    }

    public void UpdateLightsColor(LevelColors stageColor)
    {
        if (!_colorDict.TryGetValue(stageColor, out var color)) { Log.Error($"Stage color is missing: {stageColor} ({this})"); return; }
        foreach (var light in _lights) if (!light.IsDestroyed) light.Color = SkyLook.Tone.Pull(color, Mood);
        RecalculateProbe();
    }

    public void RecalculateProbe()
    {
        ShowAmbientLight();
        if (Scenes.Current.Name == SceneNames.Gameplay && Sky.Material == null) SetFallbackGlobalTexture();
    }

    public void SetFallbackGlobalTexture()
    {
        ShaderValues.Global.Set("_SceneColor", _fallbackTexture);
        ShowAmbientLight();
    }

    void ShowAmbientLight() => ShaderValues.Global.Set("GeneralAmbientLight", _ambientLight);
}
