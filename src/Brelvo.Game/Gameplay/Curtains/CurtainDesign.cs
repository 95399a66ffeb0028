using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Curtains;

/// <summary>A curtain of light that shuts the way. By default it covers both faces of a ramp, and nobody jumps over it.</summary>
public abstract record CurtainDesign : Thing
{
    const float CommonWidth = 40, CommonHeight = 40;

    /// <summary>Breadth and height.</summary>
    public float[]? Size { get; init; }

    protected float Height => Size?[1] ?? CommonHeight;

    /// <param name="opener">What opens it.</param>
    protected SceneObject Hang(LevelColors color, Func<LightCurtain, Component> opener)
    {
        var curtain = LightCurtain.Build(Size?[0] ?? CommonWidth, Height, color);
        curtain.Add(opener(curtain.Get<LightCurtain>()!));
        return curtain;
    }
}
