using Brelvo.Game.Level;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>One lesson, shown while the game is held: what is seen, and what moves in it.</summary>
public sealed record PausedTutorialStep(string name, SceneObject StepObject, params Tween[] StepAnimations);

/// <summary>The lessons of a tutorial in their order. One is shown at a time.</summary>
public sealed class PausedTutorialSteps(Component owner, params PausedTutorialStep[] steps)
{
    /// <summary>The lesson shown last, also when it is over.</summary>
    public string currentStepName = "";

    public void DisableAllSteps()
    {
        foreach (var step in steps)
        {
            step.StepObject.SetActive(false);
            foreach (var animation in step.StepAnimations) animation.Stop();
        }
    }

    public void EnableTutorialObjects(int index)
    {
        DisableAllSteps();
        var step = steps[index];
        step.StepObject.SetActive(true);
        foreach (var animation in step.StepAnimations) animation.Play(owner);
        currentStepName = step.name;
    }

    /// <summary>Stops the game until the player has read a lesson.</summary>
    public void Hold(int step, string milestone)
    {
        Sounds.Play("Popup");
        EnableTutorialObjects(step);
        GameEventsManager.PermanentPause(canUseButtons: false);
        SendEvent(milestone);
        GameEventsManager.UpdateTutorial();
    }

    /// <summary>The game still stands, and waits for the deed itself.</summary>
    public void LetDo(int step, string milestone)
    {
        EnableTutorialObjects(step);
        GameEventsManager.PermanentPause(canUseButtons: true);
        SendEvent(milestone);
    }

    /// <param name="speed">Metres a second.</param>
    public void GoOn(int speed)
    {
        LevelController.Instance!.GetPlayerController().SetCurrentSpeed(speed);
        GoOn();
    }

    /// <summary>The player has learned something; no advert comes right after it.</summary>
    public void GoOn()
    {
        DisableAllSteps();
        GameEventsManager.DisablePermanentPause();
        InterstitialAdsController.InstanceOrNone?.ResetInterstitialTimer();
    }

    /// <summary>A lesson's button was pressed.</summary>
    public static void Close(string milestone)
    {
        SendEvent(milestone);
        SoundPlayer.Instance?.PlayBtExitWindow();
        GameEventsManager.UpdateTutorial();
    }

    public static void Teleport(SceneObject? point) { if (point.OrNone() is { } there) GameEventsManager.CollectTeleportToCustomPoint(there); }

    /// <summary>Tells once a save how far the player has come.</summary>
    public static void SendEvent(string eventName)
    {
        if (SaveManager.ONE_TIME_SENDED_EVENTS.Contains(eventName)) return;
        SaveManager.ONE_TIME_SENDED_EVENTS.Add(eventName);
        ChallengeTutorialPause.OnChallengeTutorialPass.Raise(eventName);
    }
}
