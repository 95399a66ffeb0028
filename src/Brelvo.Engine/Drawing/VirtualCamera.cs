using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>
/// A place from which the main camera looks for a while. The running one with the highest priority has it, as long as that
/// is above the camera's own.
/// </summary>
public sealed class VirtualCamera : Component
{
    /// <summary>The main camera's priority for its own place.</summary>
    public const int OwnPlace = 10;

    static List<VirtualCamera> _all = [];

    public int Priority { get; set; } = OwnPlace + 1;
    public float FieldOfView { get; set; } = 60;

    internal static VirtualCamera? Live
    {
        get
        {
            VirtualCamera? live = null;
            foreach (var camera in _all) if (camera.Priority > (live?.Priority ?? OwnPlace)) live = camera;
            return live;
        }
    }

    protected override void OnEnable() => _all.Add(this);
    protected override void OnDisable() => _all.Remove(this);
}
