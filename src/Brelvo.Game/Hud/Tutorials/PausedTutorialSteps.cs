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

    /// <summary>Tells once a save how far the player has come.</summary>
    public static void SendEvent(string eventName)
    {
        if (SaveManager.ONE_TIME_SENDED_EVENTS.Contains(eventName)) return;
        SaveManager.ONE_TIME_SENDED_EVENTS.Add(eventName);
        ChallengeTutorialPause.OnChallengeTutorialPass.Raise(eventName);
    }
}
