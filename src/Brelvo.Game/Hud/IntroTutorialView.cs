using System.Collections;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud;

/// <summary>Writes a few words about the level, letter by letter, while the camera flies over its first stage.</summary>
public sealed class IntroTutorialView : Component
{
    // What isn't written yet already has its place, so that no word jumps to the next line.
    const string Unseen = "<color=#FFFFFF00>";

    /// <summary>Seconds for the whole text, and how long it then stays.</summary>
    public float _introTextAppearanceDuration = 2.5f, _introHideDelay = 4.5f;
    public required SceneObject _introTutorialCanvas { get; init; }
    public required Label _textTutorial { get; init; }

    Routine? _writing;

    protected override void OnEnable()
    {
        _introTutorialCanvas.SetActive(false);
        Listen(GameEventsManager.OnLevelDataInitialized, Initialize);
        Listen(GameEventsManager.OnSkipIntro, Skip);
        Listen(GameEventsManager.OnCompleteIntro, Skip);
    }

    public void Initialize(LevelGameData levelGameData)
    {
        string text = levelGameData.GetLevelInformation().IntroTutorial;
        Skip();
        if (levelGameData.GetCompletedStages() == 0 && text is not ("" or "-")) _writing = Run(PlayAnimation(text));
    }

    IEnumerator PlayAnimation(string text)
    {
        _introTutorialCanvas.SetActive(true);
        float letter = _introTextAppearanceDuration / text.Length, time = 0;
        for (int written = 0; written < text.Length; time += Clock.Delta)
        {
            written = Math.Min((int)(time / letter) + 1, text.Length);
            _textTutorial.Text = text[..written] + Unseen + text[written..];
            yield return null;
        }
        yield return Wait.Seconds(_introHideDelay);
        _introTutorialCanvas.SetActive(false);
    }

    public void Skip()
    {
        _writing?.Stop();
        _introTutorialCanvas.SetActive(false);
    }
}
