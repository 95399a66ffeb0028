using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Results;

/// <summary>When the time is up, whoever still runs is offered the next race, where the others are.</summary>
sealed class NextRace(Widget offer, Widget? otherwise = null) : Component
{
    protected override void OnEnable()
    {
        Show();
        Listen(MultiplayerEventsManager.OnUpdateLevelTimer, _ => Show());
    }

    void Show()
    {
        bool isTimeUp = MultiplayerController.Race is { RemainingTime: <= 0 };
        offer.SetActive(isTimeUp);
        otherwise?.SetActive(!isTimeUp);
    }
}
