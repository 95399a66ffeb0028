using Brelvo.Engine.Time;

namespace Brelvo.Engine.Physics;

/// <summary>What happens in one step of 0.02 seconds, after the components had their fixed step.</summary>
static class PhysicsStep
{
    public static List<CharacterMotor> Motors = [];

    /// <summary>Objects that are drawn between two steps go back to their true place.</summary>
    public static void Begin()
    {
        for (int i = 0; i < Motors.Count; i++) Motors[i].Stand();
    }

    public static void Run()
    {
        for (int i = 0; i < Motors.Count; i++) Motors[i].Step(Clock.FixedStep);
        Bodies.Step(Clock.FixedStep);
        Triggers.Step();
    }

    /// <summary>Shows everything where it is between its last two places.</summary>
    public static void Draw()
    {
        for (int i = 0; i < Motors.Count; i++) Motors[i].Draw(Clock.BetweenSteps);
        Bodies.Draw(Clock.BetweenSteps);
    }
}
