using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>Likes that lie in a race where the player has found the secret before.</summary>
public sealed class LikesSecretCase : HitBonus
{
    public int LikesCount { get; init; } = 2;
    /// <summary>Seconds from the strike to the way back to the start of the stage.</summary>
    public float TeleportDelay { get; init; } = .2f;

    public override void EnableBonus()
    {
        base.EnableBonus();
        EnableCase();
    }

    public void EnableCase()
    {
        bool isRace = Play.Race != null;
        State.IsClosed = !isRace;
        Object.SetActive(isRace);
    }

    public void DisableCase()
    {
        State.IsClosed = true;
        Object.SetActive(false);
    }

    protected override void OnEnable() => Listen(MultiplayerEventsManager.OnDisconnected, DisableCase);

    protected override void HandleBonusEffect()
    {
        if (Play.Race is not { } race)
        {
            DisableCase();
            GameEventsManager.CollectTeleportToSpawn();
            return;
        }
        MultiplayerEventsManager.EarnLikesFromCase(Math.Max(LikesCount, (int)(race.LikesMultiplier * LikesCount)));
        TeleportPlayer(TeleportDelay);
        Sounds.PlayAt("Jump Recovery bonus", Object);
    }
}
