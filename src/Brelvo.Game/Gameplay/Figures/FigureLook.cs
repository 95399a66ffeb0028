using Brelvo.Game.Gameplay.Ghosts;

namespace Brelvo.Game.Gameplay.Figures;

/// <summary>What runners look like from outside: in black lacquer when they live or fall, of light when they are ghosts.</summary>
public static class FigureLook
{
    /// <summary>Nearly black, so that it stands out from every sky.</summary>
    public static readonly Color Suit = new(0x0A, 0x0F, 0x17);

    /// <summary>A runner of light, who hides nothing behind him.</summary>
    public static SceneObject Ghost(Color color)
    {
        var light = new Material(new("object", "ghost")) { Name = "Ghost", Blend = Blend.Add };
        light.Set("ghostColor", color);
        return new RunnerBody(light, color) { Components = { new GhostPlayerModelAnimationController { Light = light } } };
    }
}
