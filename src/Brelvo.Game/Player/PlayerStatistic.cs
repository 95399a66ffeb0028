using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>Counts what the player does over his whole life: time in the air, way, top speed, losses.</summary>
public sealed class PlayerStatistic : Component
{
    PlayerController? _playerController;

    public void Initialize(IPlayer player, PlayerController playerController)
    {
        _playerController = playerController;
        Listen(GameEventsManager.OnLose, LoseStatisticsUpdate);
        Listen(GameEventsManager.OnPlayerMoved, UpdateFastestSpeed);
        Listen(GameEventsManager.OnPlayerMoved, UpdateDistanceCovered);
    }

    protected override void OnUpdate() => StatisticsUpdate();

    public void StatisticsUpdate() => UpdateAirTime();

    // A pause in mid-air is no flight.
    void UpdateAirTime()
    {
        if (Play.IsOn && _playerController is { motor.OnAnyGround: false }) SaveManager.AIR_TIME += Clock.Delta;
    }

    void UpdateFastestSpeed(float speed)
    {
        if (Play.IsOn) SaveManager.FASTEST_SPEED = MathF.Max(SaveManager.FASTEST_SPEED, speed);
    }

    void UpdateDistanceCovered(float speed) => SaveManager.DISTANCE_COVERED += Clock.Delta * speed;
    void LoseStatisticsUpdate() => SaveManager.DEFEATS++;
}
