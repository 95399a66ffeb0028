/*
 * Gathers the glow settings, the glow colour and the light points, and writes them to the global
 * shader values. Nothing but the colour goes out before the save is loaded: Initialize then raises
 * a flag that the other updates check. After that, changed settings and finished scene loads
 * refresh the values, and so does each point added or removed. The camera's movement does not, so
 * whoever needs a fresh choice of the nearest points calls UpdateLightPoints.
 */
namespace Brelvo.Game.World;

/// <summary>
/// What all shaders of a stage share: its glow colour, how the glow fades with distance, and the eight light points nearest
/// to the camera. Lives as long as the program.
/// </summary>
public sealed class GlobalShaderValues : MonoSingleton<GlobalShaderValues>
{
    public readonly record struct LevelColorInfo(LevelColors LevelColor, Color Color);

    public const int MaxGlowPoints = 8;
    /// <summary>The glow is full up to here, times the player's setting.</summary>
    const float FullGlow = 150;
    /// <summary>
    /// Fills unused places in the array, far from everything, so the shaders get eight points each
    /// time.
    /// </summary>
    static readonly Vector4 Nowhere = new(9999, 9999, 9999, 0);

    /// <summary>The last entry of a colour counts.</summary>
    public IReadOnlyList<LevelColorInfo> _levelColors = [.. StagePalette.All.Select(p => new LevelColorInfo(p.Color, p.Glow))];
    /// <summary>A point nearer than this to another one is left out.</summary>
    public float _minLightDistance = 25;

    readonly List<SceneObject> _lightPoints = [];
    readonly Vector4[] _glowArray = new Vector4[MaxGlowPoints];
    float _glowBgDistanceMultiplier = 1, _glowBgStartMultiplier = 1;
    bool _isInitialized;

    /// <summary>The colour that the stages glow in now.</summary>
    public LevelColors GlowColor { get; private set; } = LevelColors.None;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        SaveManager.WhenLoaded(this, Initialize);
        Listen(SettingsSetup.OnUpdateGlow, FollowSettings);
        Listen(SceneLoader.OnLoadingSceneComplete, UpdateLightPoints);
        Listen(SceneLoader.OnLoadingSceneComplete, UpdateShaderValues);
    }

    public void Initialize()
    {
        // Must come first, since both calls below would otherwise write nothing.
        _isInitialized = true;
        FollowSettings();
        UpdateLightPoints();
    }

    void FollowSettings()
    {
        SetGlowOffStart(SaveSettingsValues.GLOW_OFF_START);
        SetGlowOffMultiplier(SaveSettingsValues.GLOW_OFF_MULTIPLIER);
    }

    public void UpdateShaderValues()
    {
        if (!_isInitialized) return;
        var values = ShaderValues.Global;
        values.Set("_GlowBgDistanceMultiplier", _glowBgDistanceMultiplier * _glowBgDistanceMultiplier);
        values.Set("_GlowBgStartMultiplier", _glowBgStartMultiplier);
        // The start distance squared: with a setting of .5 it is 75 * 75 = 5625.
        values.Set("_GlowCachedStartDistSqr", FullGlow * _glowBgStartMultiplier * FullGlow * _glowBgStartMultiplier);
        values.Set("_GlowDebug", 1f);
    }

    /// <summary>
    /// Before initialization the value is only kept; Initialize then reads both settings anew.
    /// </summary>
    public void SetGlowOffStart(float value) { _glowBgStartMultiplier = value; UpdateShaderValues(); }
    public void SetGlowOffMultiplier(float value) { _glowBgDistanceMultiplier = value; UpdateShaderValues(); }

    public void SetGlowColor(LevelColors levelColor)
    {
        GlowColor = levelColor;
        // White stays for a colour without an entry, None included unless it is listed.
        var color = Color.White;
        foreach (var info in _levelColors) if (info.LevelColor == levelColor) color = info.Color;
        ShaderValues.Global.Set("_GlowColor", color);
    }

    public void AddLightPoint(SceneObject lightPoint)
    {
        // A point offered too early is dropped, not remembered; ContainsLightPoint tells whether
        // one was taken.
        if (!_isInitialized) return;
        foreach (var other in _lightPoints)
            if (!other.IsDestroyed && Vector3.Distance(other.Position, lightPoint.Position) < _minLightDistance) return;
        _lightPoints.Add(lightPoint);
        UpdateLightPoints();
    }

    public void RemoveLightPoint(SceneObject lightPoint) { _lightPoints.Remove(lightPoint); UpdateLightPoints(); }
    public bool ContainsLightPoint(SceneObject lightPoint) => _lightPoints.Contains(lightPoint);

    public void UpdateLightPoints()
    {
        if (!_isInitialized) return;
        var eye = Camera.Main?.Object.Position ?? Nowhere.AsVector3();
        // Destroyed points sort to the end, behind all living ones, and stay in the list until
        // removed.
        float Far(SceneObject point) => point.IsDestroyed ? float.PositiveInfinity : Vector3.DistanceSquared(point.Position, eye);
        _lightPoints.Sort((a, b) => Far(a).CompareTo(Far(b)));
        for (int i = 0; i < MaxGlowPoints; i++)
            _glowArray[i] = i < _lightPoints.Count && !_lightPoints[i].IsDestroyed ? new(_lightPoints[i].Position, 0) : Nowhere;
        ShaderValues.Global.Set("_GlowPoints", _glowArray);
    }
}
