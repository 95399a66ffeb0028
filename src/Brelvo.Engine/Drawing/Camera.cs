using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>Looks along its object's forward axis and draws what it sees, onto the screen or into a texture.</summary>
public sealed class Camera : Component
{
    static List<Camera> _all = [];

    /// <summary>All running cameras in the order in which they draw.</summary>
    internal static List<Camera> All => _all;

    /// <summary>The one through which the player sees the world.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in _all) if (camera is { Target: null, IsOverlay: false }) return camera;
            return null;
        }
    }

    /// <summary>Degrees across a picture of 4:3; wider pictures show more at the sides, never less above and below.</summary>
    public float FieldOfView { get; set; } = 80;
    public float Near { get; set; } = 0.05f;
    public float Far { get; set; } = 4000;
    public LayerMask Layers { get; set; }
    public int Order { get; set; }

    /// <summary>The texture it draws into; the screen when there is none.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The piece of the target that it draws into, in pixels; the rest stays as it is. Only without effects.</summary>
    public (int X, int Y, int Width, int Height)? Part { get; set; }

    /// <summary>For what the player holds: drawn over the picture of the ordinary camera with the same target, so that no wall cuts it.</summary>
    public bool IsOverlay { get; set; }

    /// <summary>What happens to the finished picture; nothing when there is none.</summary>
    public PostEffects? Effects { get; set; }

    /// <summary>
    /// For a quiet world behind an interface: so many pictures a second are enough, and in between the last one stands. 0 draws always.
    /// Only with effects.
    /// </summary>
    public float PicturesASecond { get; set; }

    /// <summary>Gets a copy of each finished picture in its own size, as long as a shader reads it.</summary>
    public RenderTexture? Copy { get; set; }

    /// <summary>Moves what the camera sees away from where its object looks: for shaking.</summary>
    public Vector3 OffsetPlace { get; set; }
    public Quaternion OffsetTurn { get; set; } = Quaternion.Identity;
    /// <summary>What shaders see in this picture in place of the global values: another sky, another light.</summary>
    public ShaderValues? Values { get; set; }

    /// <summary>How far light is drawn out away from the sun; only with effects.</summary>
    public float ShaftLength { get; set; } = 0.35f;

    /// <summary>Fills the picture where no sky is drawn.</summary>
    public Color Background { get; set; } = Color.Black;
    /// <summary>Whether the scene's sky is drawn behind everything.</summary>
    public bool ShowsSky { get; set; } = true;

    public View View
    {
        get
        {
            float aspect = Part is { } part ? (float)part.Width / part.Height : Target is { } target ? (float)target.Width / target.Height : Screen.Aspect;
            return this == Main && VirtualCamera.Live is { } other
                ? new(other.Object.Position, other.Object.Rotation, other.FieldOfView, aspect, Near, Far)
                : new(Object.Position + OffsetPlace, Object.Rotation * OffsetTurn, FieldOfView, aspect, Near, Far);
        }
    }

    protected override void OnEnable()
    {
        int at = _all.FindIndex(c => c.Order > Order);
        _all.Insert(at < 0 ? _all.Count : at, this);
    }

    protected override void OnDisable() => _all.Remove(this);
}
