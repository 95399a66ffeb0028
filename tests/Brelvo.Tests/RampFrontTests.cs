/*
 * Lets the player fly at the front of a real ramp from different sides and heights, to see whether
 * he falls and that he is never thrown up.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Tests;

public class RampFrontTests : PlayedLevel
{
    /// <param name="aside">Metres beside the ridge, where the player comes flying, and below it.</param>
    [Theory]
    [InlineData(0, 3, 50, true)]
    [InlineData(4, 6, 50, true)]
    [InlineData(-5, 8, 60, true)]
    [InlineData(2, 1.2f, 50, false)]
    [InlineData(5, 5, 60, false)]
    public void Whoever_runs_into_a_ramps_front_falls_and_nobody_is_thrown_up(float aside, float below, int speed, bool falls)
    {
        const string level = "levels/0002-surf-easy-1.jsonc";
        Play(Level(2));
        var stage = StageAssembler.Build(level, 0);
        stage.LocalPosition = new(5000, 0, 0); // away from the stage of the level
        Scenes.Current.Add(stage);
        stage.Get<Stage>()!.Initialize(LevelMode.Simple, initMoneyCases: false, gameplayActivateStage: false);

        var ridge = CoursePlanner.Plan(LevelFile.Read(level, false).Stages[0], LevelFile.Read(level, true).Stages[0])[0].Road[2].Ridge;
        var ahead = Vector3.Normalize((ridge[1] - ridge[0]) with { Y = 0 });
        // 8 metres before the ridge begins, against its level direction. A positive aside is to
        // the right and a negative one to the left.
        var start = stage.LocalPosition + ridge[0] - ahead * 8 + Compass.Right(Compass.Of(ahead)) * aside - Vector3.UnitY * below;
        Player.TeleportToPoint(start, Compass.Look(ahead));
        Player.SetCurrentSpeed(speed);
        float highest = start.Y;
        for (int i = 0; i < 100 && !Gate.IsLoseWindowShow; i++)
        {
            Frames(1, .02f);
            // Only the first 50 steps of .02 seconds count, one second, in which even the slowest
            // has long covered the 8 metres.
            if (i < 50) highest = MathF.Max(highest, Player.motor.Position.Y);
        }
        // A fall is a lost game or a drop of more than 15 metres within the two seconds.
        Assert.Equal(falls, Gate.IsLoseWindowShow || Player.motor.Position.Y < start.Y - 15);
        Assert.InRange(highest - start.Y, 0, 3);
    }
}
