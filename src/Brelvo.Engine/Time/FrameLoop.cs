using Brelvo.Engine.Input;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Physics;
using Brelvo.Engine.Sound;
using Brelvo.Engine.Storage;
using Brelvo.Engine.UI;

namespace Brelvo.Engine.Time;

/// <summary>
/// One frame, from first to last. The window calls <see cref="Run"/> once a frame, draws, and calls <see cref="End"/>;
/// without a window a test does the same with a time of its own.
/// </summary>
public static class FrameLoop
{
    const int MostSteps = 5;
    /// <summary>Seconds of game time that a frame brings at the most: nobody's run gets hours longer because his computer slept.</summary>
    const float LongestFrame = 1;
    static float _behind;

    /// <summary>Off where nothing moves by physics, as in menus.</summary>
    public static bool StepsPhysics { get; set; } = true;

    public static void Run(float realSeconds)
    {
        Clock.Frame++;
        Clock.RealDelta = realSeconds;
        Clock.RealNow += realSeconds;
        float delta = MathF.Min(realSeconds, LongestFrame) * Clock.Scale;

        Touches.Frame();
        Devices.Frame();
        InterfaceInput.Frame();
        InputAction.Frame();
        FrameCalls.Start();
        FixedSteps(delta);

        Clock.Delta = delta;
        Clock.Now += delta;
        FrameCalls.Update();
        MainThread.Frame();
        Routines.Frame();
        Tween.Frame();
        FrameCalls.LateUpdate();
        Canvases.Frame();
        Speakers.Frame();
    }

    /// <summary>After the frame has been drawn, or was left out.</summary>
    public static void End(bool isDrawn = true)
    {
        if (isDrawn) Clock.Pictures++;
        Routines.EndOfFrame();
        Destruction.Now();
        SafeFile.Frame();
    }

    static void FixedSteps(float delta)
    {
        Clock.Delta = Clock.FixedStep;
        Clock.InStep = true;
        _behind += delta;
        // After a long hitch the game slows down instead of falling ever further behind.
        if (_behind > MostSteps * Clock.FixedStep) _behind = MostSteps * Clock.FixedStep;
        for (; _behind >= Clock.FixedStep - 1e-6f; _behind -= Clock.FixedStep)
        {
            Clock.Step++;
            PhysicsStep.Begin();
            FrameCalls.FixedStep();
            if (StepsPhysics) PhysicsStep.Run();
            Routines.FixedStep();
        }
        Clock.InStep = false;
        _behind = MathF.Max(_behind, 0);
        Clock.BetweenSteps = _behind / Clock.FixedStep;
        PhysicsStep.Draw();
    }
}
