using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Rooms.Movement;

namespace Brelvo.Tests;

/// <summary>How it feels to play, in numbers.</summary>
public class MovementTests : Fresh
{
    const float Tilt = 50;

    /// <summary>An endless ridge along z. The player rides its right face: higher is to the left.</summary>
    static Course OnRamp(float length = 3000)
    {
        var (sin, cos) = MathF.SinCos(Tilt * MathF.PI / 180);
        const float width = 40;
        var ridge = Course.Piece(PieceKind.Ramp, new(0, 0, length / 2 - 10), new(2 * width * cos, width * sin, length), Quaternion.Identity);
        Scenes.Current.Add(ridge);
        var middle = new Vector3(width * cos / 2, 0, 0);
        return Live(new Course(LevelInformation.LevelBaseType.Surf, middle + new Vector3(0, .5f / cos + .55f, 0)));
    }

    [Fact]
    public void A_ramp_carries_from_30_to_40_in_three_seconds_and_to_60_in_nine_and_sinks_a_metre_a_second()
    {
        var course = OnRamp();
        Seconds(1);
        float height = course.Controller.motor.Position.Y;
        Seconds(2);
        Assert.InRange(course.Controller.movementValues.metersPerSecond, 39, 41);
        Assert.InRange(height - course.Controller.motor.Position.Y, 1.5f, 2.5f);
        Seconds(6);
        Assert.InRange(course.Controller.movementValues.metersPerSecond, 59, 61);
        Assert.Equal(Game.Player.PlayerStateID.SurfingState, course.Player.stateID);
        Assert.Empty(Errors);
    }
}
