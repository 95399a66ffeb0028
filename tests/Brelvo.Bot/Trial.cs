using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Bot;

/// <summary>How an attempt at a stage ended.</summary>
/// <param name="Surface">The last one that carried the player, counted from 0.</param>
/// <param name="End">Where he was lost, or passed the gate, and how fast he was there.</param>
sealed record Outcome(bool Passed, float Seconds, int Surface, Vector3 End, float Speed);

/// <summary>One stage in the real game scene, without a window, to be tried as often as needed.</summary>
sealed class Trial
{
    const float LongestTry = 90;

    bool _lost, _passed;

    static PlayerController Player => (PlayerController)LevelController.Instance!.GetPlayerController();

    public Trial(LevelInformation level, int stage)
    {
        // The stage twice: so its gate leads on, and the level is never won.
        RealGame.Open(new()
        {
            LevelName = "Trial", LevelNumber = -1, Mode = level.Mode, LevelBase = level.LevelBase, LevelMusicPlaylist = level.LevelMusicPlaylist,
            StageReferences = [level.StageReferences[stage], level.StageReferences[stage]],
        });
        GameEventsManager.OnLose.Add(() => _lost = true);
        GameEventsManager.OnTransition.Add(() => _passed = true);
    }

    /// <param name="speed">With which the player comes into the stage.</param>
    public Outcome Run(Plan plan, float speed)
    {
        RealGame.Restart();
        Player.SetCurrentSpeed((int)speed);
        (_lost, _passed) = (false, false);

        var pilot = new Pilot(plan);
        var place = Player.motor.Position;
        float seconds = 0, fastest = speed;
        for (; seconds < LongestTry && !_lost && !_passed; seconds += Clock.FixedStep)
        {
            (place, fastest) = (Player.motor.Position, Player.movementValues.currentSpeed);
            pilot.Steer(Player);
            RealGame.Frame();
        }
        pilot.LetGo();
        return new(_passed, seconds, pilot.Surface, place, fastest);
    }
}
