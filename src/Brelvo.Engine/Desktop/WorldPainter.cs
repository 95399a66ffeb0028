using Brelvo.Engine.Drawing;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;
using Raylib_cs;
using Color = Brelvo.Engine.Drawing.Color;
using Material = Brelvo.Engine.Drawing.Material;
using Mesh = Brelvo.Engine.Drawing.Mesh;

namespace Brelvo.Engine.Desktop;

/// <summary>Draws what all cameras see.</summary>
sealed class WorldPainter
{
    const int CullBack = 1, CullFront = 0;
    const int Zero = 0, One = 1, SourceAlpha = 0x0302, LessSourceAlpha = 0x0303, Sum = 0x8006;

    /// <summary>What an overlay shows lies in the nearest twentieth of the depth, before every wall.</summary>
    const float OverlayDepth = 0.05f;

    static readonly Mesh WholePicture = MeshBuilder.Card();

    readonly DrawList _world = new(), _held = new();
    readonly GlowChain _glow = new();
    ReadyShaders? _ready;
    Matrix4x4[] _places = [];
    Blend? _blend;
    bool? _twoSided;
    bool _isTexture, _hasPainted;
    Wish _wish;
    /// <summary>Pictures that cameras have drawn in this frame; several may share one.</summary>
    readonly HashSet<RenderTexture> _taken = [];

    /// <summary>The only camera would show its last picture again.</summary>
    public bool StandsStill => Camera.All.Count == 1 && _glow.HasPicture(Camera.All[0]);

    public void Paint()
    {
        if (!_hasPainted) { Darken(); return; }
        (_ready ??= new(this)).Next();
        Light.Publish();
        ShaderValues.Global.Set("time", (float)Clock.Now);
        if (Camera.Main == null) Begin(null, Color.Black);
        foreach (var camera in Camera.All)
        {
            if (camera.IsOverlay) continue;
            if (camera.Values != null) ShaderValues.Global.Exchange(camera.Values);
            Paint(camera);
            if (camera.Values != null) ShaderValues.Global.Exchange(camera.Values);
            if (camera.Target is { HasSmallSizes: true }) _taken.Add(camera.Target);
        }
        foreach (var picture in _taken) GpuTexture.Of(picture).MakeSmallSizes(picture);
        _taken.Clear();
        Leave();
    }

    /// <summary>The interface alone is there much sooner than a world, whose shaders and sky are still to be made.</summary>
    void Darken()
    {
        _hasPainted = true;
        foreach (var camera in Camera.All) if (camera.Target != null) Begin(camera.Target, Color.Black);
        Begin(null, Color.Black);
        Leave();
    }

    void Paint(Camera camera)
    {
        if (_glow.ShowAgain(this, camera)) return;
        var view = camera.View;
        var picture = camera.Effects is { } effects ? _glow.Picture(camera.Target, effects) : camera.Target;
        if (Sky.Material != null) PaintCubes(Sky.Material);
        PaintCubes(ShaderValues.Global);
        _isTexture = picture != null && camera.Effects == null;
        _wish = camera.Effects != null ? Wish.None : camera.Target != null ? Wish.Cover : Wish.Cheap;
        Tell(view);
        Begin(picture, camera.Background, camera.Part);

        var overlay = OverlayOf(camera);
        if (overlay != null)
        {
            _held.Gather(overlay.View, overlay.Layers, LayerMask.None);
            Draw(_held, overlay.View, solid: true, isOverlay: true);
        }
        _world.Gather(view, camera.Layers, overlay?.Layers ?? LayerMask.None);
        Draw(_world, view, solid: true);
        if (camera.ShowsSky && Sky.Material is { } sky) DrawSky(sky, view);
        Draw(_world, view, solid: false);
        if (overlay != null) Draw(_held, overlay.View, solid: false, isOverlay: true);

        (_isTexture, _wish) = (false, Wish.None);
        if (camera.Effects == null) return;
        if (camera.Copy is { } copy) _glow.Copy(this, copy);
        _glow.Show(this, camera, view);
    }

    static Camera? OverlayOf(Camera camera)
    {
        foreach (var other in Camera.All) if (other.IsOverlay && other.Target == camera.Target) return other;
        return null;
    }

    void Tell(in View view)
    {
        var values = ShaderValues.Global;
        values.Set("eye", view.Eye);
        values.Set("lookAhead", view.Forward);
        values.Set("lookRight", view.Right * view.Wide);
        values.Set("lookUp", view.Up * (_isTexture ? -view.Tall : view.Tall));
    }

    // A sky is painted once, then only looked up.
    void PaintCubes(ShaderValues values)
    {
        foreach (var texture in values.Textures) if (texture is CubeTexture cube) CubePainter.Paint(this, cube);
    }

    /// <summary>From here on everything goes into this texture, or onto the screen.</summary>
    public void Begin(Texture? target, Color background, (int X, int Y, int Width, int Height)? part = null)
    {
        (_blend, _twoSided) = (null, null);
        if (target != null) GpuTexture.Of(target).NeedDepth(target);
        Aim(target);
        if (part is { } p)
        {
            Rlgl.Viewport(p.X, p.Y, p.Width, p.Height);
            Rlgl.EnableScissorTest(); // clearing knows no other bounds
            Rlgl.Scissor(p.X, p.Y, p.Width, p.Height);
        }
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor(background.R, background.G, background.B, _isTexture ? background.A : (byte)0);
        Rlgl.ClearScreenBuffers();
        if (part != null) Rlgl.DisableScissorTest();
    }

    public static void Aim(Texture? target)
    {
        if (target == null) Rlgl.DisableFramebuffer(); else Rlgl.EnableFramebuffer(GpuTexture.Of(target).Frame);
        Rlgl.Viewport(0, 0, target?.Width ?? Screen.Width, target?.Height ?? Screen.Height);
    }

    Matrix4x4 ToPicture(in View view)
    {
        var toPicture = view.Turned * view.Projection;
        return _isTexture ? toPicture * Matrix4x4.CreateScale(1, -1, 1) : toPicture; // textures begin at the top
    }

    void DrawSky(Material sky, in View view)
    {
        Use(sky, PlacedBy.One).SendToPicture(ToPicture(view));
        GpuMesh.Of(CubePainter.Box).Draw(CubePainter.Box.Parts[0]);
    }

    void Draw(DrawList list, in View view, bool solid, bool isOverlay = false)
    {
        Rlgl.EnableDepthTest();
        var toPicture = ToPicture(view);
        if (isOverlay) toPicture *= new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, OverlayDepth, 0, 0, 0, OverlayDepth - 1, 1);
        Material? last = null;
        GpuProgram? program = null;
        PlacedBy lastBy = default;
        for (int i = 0; i < list.Count; i++)
        {
            ref readonly var call = ref list[i];
            if (call.Material.Queue < Material.Transparent != solid) continue;
            var by = call.Places != null ? PlacedBy.Places : call.Bones != null ? PlacedBy.Bones : PlacedBy.One;
            if (call.Material != last || by != lastBy)
            {
                program = Use(call.Material, by);
                program.SendToPicture(toPicture);
                (last, lastBy) = (call.Material, by);
            }
            var mesh = GpuMesh.Of(call.Mesh);
            if (call.Places is { } places) mesh.Draw(call.Part, FromEye(places, call.Count, view.Eye), program!.PlaceAttribute);
            else
            {
                program!.SendPlace(FromEye(call.World, view.Eye));
                if (call.Bones is { } bones) program.SendBones(bones);
                mesh.Draw(call.Part);
            }
        }
    }

    /// <summary>Draws something too small to be seen, so that the card gets the shader ready.</summary>
    public void Warm(Material material, PlacedBy by)
    {
        var program = Use(material, by);
        program.SendToPicture(default);
        if (by == PlacedBy.Places) GpuMesh.Of(WholePicture).Draw(WholePicture.Parts[0], [default], program.PlaceAttribute);
        else GpuMesh.Of(WholePicture).Draw(WholePicture.Parts[0]);
    }

    /// <summary>Covers the whole picture with a material, behind everything that is already there.</summary>
    public void DrawCard(Material material)
    {
        Use(material, PlacedBy.One);
        GpuMesh.Of(WholePicture).Draw(WholePicture.Parts[0]);
    }

    GpuProgram Use(Material material, PlacedBy by)
    {
        if (_blend != material.Blend) SetBlend(material.Blend);
        var program = GpuProgram.Of(material.Shader, by, material.Blend == Blend.Solid ? _wish : Wish.None);
        program.Use();
        program.Send(material);
        if (_twoSided != material.TwoSided)
        {
            _twoSided = material.TwoSided;
            if (material.TwoSided) Rlgl.DisableBackfaceCulling(); else Rlgl.EnableBackfaceCulling();
            Rlgl.SetCullFace(_isTexture ? CullBack : CullFront); // the world is a mirror of the card's: x right, y up, z ahead
        }
        return program;
    }

    // The picture's alpha says how much a pixel shines. Solid things write it; what is mixed in covers it; light adds to it.
    void SetBlend(Blend blend)
    {
        _blend = blend;
        if (blend == Blend.Solid)
        {
            Rlgl.DisableColorBlend();
            Rlgl.EnableDepthMask();
            return;
        }
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        if (blend == Blend.Mix) Rlgl.SetBlendFactorsSeparate(SourceAlpha, LessSourceAlpha, Zero, LessSourceAlpha, Sum, Sum);
        else Rlgl.SetBlendFactorsSeparate(One, One, One, One, Sum, Sum);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        GpuProgram.Forget(); // raylib lets go of the shader here
    }

    // Near the eye numbers are small and exact, however far the eye is from the world's middle.
    static Matrix4x4 FromEye(Matrix4x4 place, Vector3 eye)
    {
        place.Translation -= eye;
        return place;
    }

    ReadOnlySpan<Matrix4x4> FromEye(Matrix4x4[] places, int count, Vector3 eye)
    {
        if (_places.Length < count) _places = new Matrix4x4[places.Length];
        for (int i = 0; i < count; i++) _places[i] = FromEye(places[i], eye);
        return _places.AsSpan(0, count);
    }

    /// <summary>Leaves the card as raylib expects it.</summary>
    void Leave()
    {
        Aim(null);
        GpuProgram.Forget();
        Rlgl.DisableShader();
        Rlgl.DisableVertexArray();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullBack);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        (_blend, _twoSided) = (null, null);
    }
}
