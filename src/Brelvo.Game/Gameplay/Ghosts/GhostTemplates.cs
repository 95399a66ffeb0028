using Brelvo.Game.Gameplay.Figures;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>The two kinds of ghosts: gold for the run to beat, pale for the player's own failures.</summary>
public static class GhostTemplates
{
    static readonly Color Gold = new(0xFF, 0xC4, 0x5A), Pale = new(0xB8, 0xC8, 0xE8);

    public static SceneObject Developer() => new("Ghost developer") { Components = { new GhostPlayer() }, Children = { FigureLook.Ghost(Gold) } };

    public static SceneObject Loser() => new("Ghost loser") { Components = { new GhostPlayer { CreateRagdollInTheEnd = true } }, Children = { FigureLook.Ghost(Pale) } };
}
