/*
 * Pairs each event with a method that raises it: senders call the method, listeners subscribe to
 * the field, and neither has to know the other. The methods keep no state and check no order, so
 * CompleteIntro is raised even if StartIntro never was.
 */
namespace Brelvo.Game.Core;

/// <summary>The intro, the display and the tutorials.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent OnStartIntro = new();
    public static void StartIntro() => OnStartIntro.Raise();
    public static readonly GameEvent OnCompleteIntro = new();
    public static void CompleteIntro() => OnCompleteIntro.Raise();
    public static readonly GameEvent OnCompleteIntroBlending = new();
    public static void CompleteIntroBlending() => OnCompleteIntroBlending.Raise();
    public static readonly GameEvent OnSkipIntro = new();
    public static void SkipIntro() => OnSkipIntro.Raise();
    public static readonly GameEvent OnHideHud = new();
    public static void HideHud() => OnHideHud.Raise();
    public static readonly GameEvent OnShowHud = new();
    public static void ShowHUD() => OnShowHud.Raise();
    /// <summary>So many seconds came onto the clock at once.</summary>
    public static readonly GameEvent<float> OnChargeTime = new();
    /// <summary>
    /// Hands the seconds on as they come; zero and negative amounts are raised too.
    /// </summary>
    public static void ChargeTime(float seconds) => OnChargeTime.Raise(seconds);
    public static readonly GameEvent OnUpdateTutorial = new();
    public static void UpdateTutorial() => OnUpdateTutorial.Raise();
}
