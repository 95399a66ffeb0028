using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.World;

namespace Brelvo.Game.Multiplayer;

/// <summary>When a racer in sight is given a like, hearts fly about him in the giver's colour.</summary>
public sealed class GivenLikes : Component
{
    const int Hearts = 8;

    protected override void OnEnable() => Listen(MultiplayerEventsManager.OnGetLike, Show);

    static void Show(NetworkPlayer sender, NetworkPlayer liked)
    {
        if (!liked.CharacterVisual.IsVisible) return;
        Scenes.Current.Add(PieceBurst.Of(StageThings.Heart(sender.GetPlayerColor()), Hearts, liked.Object.Position));
        Sounds.PlayAt("Hit player likes reward", liked.Object.Position);
    }
}
