/*
 * Lets a player or a pilot move through one stage of a real level and writes the speed, climb and
 * state on the screen. The derived rooms only name the level; Build makes a Course from it and
 * puts the course, the Numbers and, if wanted, a Pilot on one object.
 */
using Brelvo.Game.World;

namespace Brelvo.Rooms.Movement;

/// <summary>A stage to move in, with the numbers that matter: what a change in data/player does is felt and read here.</summary>
public abstract class MovementRoom : Room
{
    /// <summary>
    /// The file's name without folder and ending. It also decides the movement, since Course.Of
    /// takes bhop rules if the path contains "bhop" and surf rules otherwise.
    /// </summary>
    protected abstract string Level { get; }
    protected virtual int Stage => 0;

    public override float Seconds => 8;

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Blue);
        var course = Course.Of($"levels/{Level}.jsonc", Stage);
        var ride = new SceneObject("Course") { Components = { course, new Numbers(course) } };
        // Only the exact word "watch" adds the pilot, which turns the view through the same mouse
        // axis that a player uses.
        if (Choice == "watch") ride.Add(new Pilot(course));
        scene.Add(ride);
    }

    sealed class Numbers(Course course) : Component
    {
        readonly Label _text = new() { Style = Theme.Type.Title, Place = new(Anchor.TopLeft, 24, 20) };

        protected override void OnAwake()
        {
            Devices.PointerCaptured = true;
            Object.Add(new Canvas { Children = { _text } });
        }

        protected override void OnUpdate()
        {
            var values = course.Controller.movementValues;
            // The climb carries its sign, so 3.2 reads "+3" and -3.2 reads "-3"; "jump" appears
            // only while canJump holds.
            _text.Write(
                $"{values.metersPerSecondXZ:0} m/s   {course.Motor.Velocity.Y:+0;-0;0} up   {course.Player.stateID}{(values.canJump ? "   jump" : "")}");
        }
    }
}

public sealed class RampsRoom : MovementRoom
{
    public override string About => "surfing: look where you want to go, lean in to climb, leave each ramp rising; ramps:watch lets a pilot ride";
    protected override string Level => "0002-surf-easy-1";
}

public sealed class PadsRoom : MovementRoom
{
    public override string About => "bouncing from pad to pad: look down to brake; pads:watch lets a pilot bounce";
    protected override string Level => "2001-bhop-easy-1";
}
