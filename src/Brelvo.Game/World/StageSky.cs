namespace Brelvo.Game.World;

/// <summary>
/// The black sun over the sea of cloud, in the colours of the stage that glows now. It stands in the same place everywhere:
/// the player's compass. Another stage's colours fade in.
/// </summary>
public sealed class StageSky : Component
{
    const float FadeSeconds = 0.4f;
    /// <summary>The sea of cloud keeps this far below the eye.</summary>
    const float SeaDepth = 130;

    /// <summary>Where the eclipse stands.</summary>
    public static readonly Vector3 Direction = Vector3.Normalize(new(0.22f, 0.20f, 1));

    static readonly (string Name, Func<StagePalette, Color> Of)[] Colors =
    [
        ("skyZenith", p => p.Zenith), ("skyHorizon", p => p.Horizon), ("skyDeep", p => p.Deep), ("skyCorona", p => p.Corona), ("dangerColor", p => p.Danger),
    ];

    // Painted once for each sky: only the colours change.
    static CubeTexture? _sharp, _soft;
    static SkyLook? _painted;

    SkyLook _look = _painted ?? SkyLook.All[0];

    /// <summary>
    /// Which of the skies it is; the one before it unless said otherwise. Another one takes a long frame to paint, so change it behind a
    /// cover.
    /// </summary>
    public SkyLook Look
    {
        get => _look;
        set
        {
            _look = value;
            if (Sky.Material == _sky) Show();
        }
    }

    readonly Material _sky = new(new("sky")) { TwoSided = true };
    readonly Vector4[] _from = new Vector4[Colors.Length];
    LevelColors _color = LevelColors.None;
    StagePalette _palette = StagePalette.Of(LevelColors.None);
    float _faded = FadeSeconds;

    void Follow(LevelColors color, float faded)
    {
        for (int i = 0; i < Colors.Length; i++) _from[i] = ShaderValues.Global.GetVector(Colors[i].Name);
        _color = color;
        _palette = _look.Shade(StagePalette.Of(color));
        _faded = faded;
        Get<StageLightColor>()?.UpdateLightsColor(_palette.Color);
    }

    protected override void OnEnable()
    {
        Sky.Material = _sky;
        ShaderValues.Global.Set("sky", _sharp ??= Flat(1024, Flat(256)));
        ShaderValues.Global.Set("softSky", _soft ??= Soft());
        ShaderValues.Global.Set("skyDirection", Direction);
        Show();
    }

    void Show()
    {
        if (_painted != _look)
            foreach (var cube in (CubeTexture[])[_sharp!, _sharp!.Meanwhile!, _soft!])
            {
                _look.Describe(cube.Paint);
                if (_painted != null) cube.PaintAnew();
            }
        _painted = _look;
        ShaderValues.Global.Set("hazePerMetre", _look.Haze);
        ShaderValues.Global.Set("dustFall", new Vector2(_look.Dust));
        Get<StageLightColor>()?.Mood = _look.Mood.Corona;
        Follow(GlowColor, FadeSeconds);
        Publish();
    }

    static LevelColors GlowColor => GlobalShaderValues.HasInstance ? GlobalShaderValues.Instance!.GlowColor : LevelColors.None;

    // Another sky may have taken over already.
    protected override void OnDisable() { if (Sky.Material == _sky) Sky.Material = null; }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } camera) ShaderValues.Global.Set("seaHeight", camera.View.Eye.Y - SeaDepth);
        if (GlowColor != _color) Follow(GlowColor, 0);
        if (_faded >= FadeSeconds) return;
        _faded += Clock.RealDelta;
        Publish();
    }

    void Publish()
    {
        var values = ShaderValues.Global;
        float share = Math.Clamp(_faded / FadeSeconds, 0, 1);
        for (int i = 0; i < Colors.Length; i++) values.Set(Colors[i].Name, Vector4.Lerp(_from[i], Colors[i].Of(_palette).ToVector(), share));
        Reflect(values);
        _soft!.Version++;
    }

    /// <summary>The sky of a stage whose picture is taken elsewhere, under another sky.</summary>
    /// <param name="eye">How high the camera stands.</param>
    public static ShaderValues Of(SkyLook look, StagePalette palette, float eye)
    {
        var values = new ShaderValues();
        CubeTexture sharp = Flat(384), soft = Soft();
        look.Describe(sharp.Paint);
        look.Describe(soft.Paint);
        palette = look.Shade(palette);
        foreach (var (name, of) in Colors) values.Set(name, of(palette));
        Reflect(values);
        values.Set("sky", sharp);
        values.Set("softSky", soft);
        values.Set("hazePerMetre", look.Haze);
        values.Set("sunDir", Direction);
        values.Set("sunColor", palette.Corona.ToLight() * Scenery.SunStrength);
        values.Set("seaHeight", eye - SeaDepth);
        return values;
    }

    /// <summary>What the sky's colours do to everything below it.</summary>
    static void Reflect(ShaderValues values)
    {
        Vector3 horizon = Light(values, "skyHorizon"), zenith = Light(values, "skyZenith");
        values.Set("skyLight", horizon * 0.9f + zenith);
        values.Set("stoneColor", new Vector3(0.15f, 0.145f, 0.165f) + horizon * 0.06f);
        values.Set("shadowTint", values.GetVector("skyZenith") * 0.06f);
    }

    static Vector3 Light(ShaderValues values, string name)
    {
        var shown = values.GetVector(name).AsVector3();
        return shown * shown;
    }

    static CubeTexture Flat(int size, CubeTexture? meanwhile = null) => new(size, Paint("", 1), isFlat: true) { Meanwhile = meanwhile };
    static CubeTexture Soft() => new(64, Paint("TINTED", 0));

    static Material Paint(string switches, float detail)
    {
        var paint = new Material(new("sky_paint", "sky_paint", switches)) { TwoSided = true };
        paint.Set("detail", detail);
        return paint;
    }
}
