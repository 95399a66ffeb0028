using Brelvo.Engine.Drawing;
using Brelvo.Engine.Time;
using Raylib_cs;
using Material = Brelvo.Engine.Drawing.Material;

namespace Brelvo.Engine.Desktop;

/// <summary>From the drawn picture to the screen: glow, shafts of light, grading.</summary>
sealed class GlowChain
{
    readonly Material _pick = Pass("glow_pick"), _spread = Pass("glow_spread"), _copy = Pass("copy"), _scaledCopy = Pass("copy", "SCALED");
    readonly Material
        _plain = Pass("final"), _smooth = Pass("final", "SMOOTH"),
        _scaled = Pass("final", "SCALED"), _smoothScaled = Pass("final", "SMOOTH SCALED");
    RenderTexture? _picture, _near, _light, _kept;
    Camera? _keptOf;
    double _keptUntil;
    int _keptFrame;

    /// <summary>Keeps a copy for shaders, unless none has read it lately.</summary>
    public void Copy(WorldPainter painter, RenderTexture into)
    {
        if (into.LastSeen < Clock.Frame - 1) return;
        Rlgl.DisableDepthTest();
        Run(painter, _scaledCopy, _picture!, null, into);
    }

    /// <summary>What the world is drawn into, in the size that fits the target.</summary>
    public RenderTexture Picture(Texture? target, PostEffects effects)
    {
        int width = target?.Width ?? Screen.Width, height = target?.Height ?? Screen.Height;
        Fit(ref _near, width / 4, height / 4);
        Fit(ref _light, width / 8, height / 8);
        return Fit(ref _picture, (int)(width * effects.Scale), (int)(height * effects.Scale));
    }

    static RenderTexture Fit(ref RenderTexture? texture, int width, int height)
    {
        if (texture?.Width == width && texture.Height == height) return texture;
        texture?.Free();
        return texture = new(width, height);
    }

    public void Show(WorldPainter painter, Camera camera, in View view)
    {
        var effects = camera.Effects!;
        Rlgl.DisableDepthTest();
        if (effects.Glow > 0)
        {
            Run(painter, _pick, _picture!, null, _near);
            var sun = view.OnPicture(Direction("sunDir"));
            _spread.Set("center", sun.Z > 0.3f ? new Vector2(sun.X, sun.Y) : new(0.5f));
            _spread.Set("reach", camera.ShaftLength);
            Run(painter, _spread, _near!, null, _light);
        }
        bool isTexture = camera.Target != null;
        bool isSmooth = effects.SmoothEdges || GraphicsCard.Exists; // a card does it for nothing
        var final = (isSmooth, isTexture || effects.Scale != 1) switch
        {
            (true, true) => _smoothScaled,
            (true, false) => _smooth,
            (false, true) => _scaled,
            _ => _plain,
        };
        final.Set("upsideDown", isTexture ? 1f : 0); // what is drawn into textures begins at their top, as in all others
        final.Set("grade", new Vector4(effects.Glow, effects.Contrast, effects.Saturation, effects.Vignette));
        final.Set("shadedEdges", isTexture ? default : ShaderValues.Global.GetVector("shadedEdges")); // they belong to the screen
        bool keeps = Keeps(camera);
        Run(painter, final, _picture!, _light, keeps ? Fit(ref _kept, Screen.Width, Screen.Height) : camera.Target);
        if (!keeps)
        {
            if (!isTexture) Forget();
            return;
        }
        (_keptOf, _keptFrame, _keptUntil) = (camera, Clock.Frame, Clock.RealNow + 1 / camera.PicturesASecond - Clock.RealDelta / 2);
        Run(painter, _copy, _kept!, null, null);
    }

    // The camera holds its whole scene, which may be gone by now.
    void Forget()
    {
        _kept?.Free();
        (_kept, _keptOf) = (null, null);
    }

    static bool Keeps(Camera camera) => camera is { PicturesASecond: > 0, Effects: not null, Target: null };

    /// <summary>Whether the picture that this camera made last is new enough. A slow computer shows each at least twice.</summary>
    public bool HasPicture(Camera camera) =>
        Keeps(camera) && _keptOf == camera && (Clock.RealNow < _keptUntil || Clock.Frame <= _keptFrame + 1)
        && _kept!.Width == Screen.Width && _kept.Height == Screen.Height;

    public bool ShowAgain(WorldPainter painter, Camera camera)
    {
        if (!HasPicture(camera)) return false;
        Rlgl.DisableDepthTest();
        Run(painter, _copy, _kept!, null, null);
        return true;
    }

    static Vector3 Direction(string name) { var v = ShaderValues.Global.GetVector(name); return new(v.X, v.Y, v.Z); }

    static void Run(WorldPainter painter, Material pass, Texture from, Texture? and, Texture? to)
    {
        WorldPainter.Aim(to);
        pass.Set("picture", from);
        pass.Set("light", and);
        pass.Set("texel", new Vector2(1f / from.Width, 1f / from.Height));
        painter.DrawCard(pass);
    }

    static Material Pass(string fragment, string switches = "") => new(new("screen", fragment, switches)) { TwoSided = true };
}
