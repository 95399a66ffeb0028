/*
 * Shows one window in two states, which Ask switches: the question with its button to start, or
 * the progress bar. StartUpdate only raises an event; InAppUpdateController hears it, runs the
 * download, feeds UpdateLoader and finally calls End.
 */
namespace Brelvo.Game.Services.Updates;

/// <summary>There is a newer version. It is brought while the player goes on.</summary>
public sealed class InAppUpdateView : MenuWindow
{
    readonly ProgressBar _loader = new();
    readonly Label _done = new() { Style = Theme.Type.NumeralLarge }, _text = new("update.text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary };
    readonly Row _progress;
    readonly Button _later, _now;

    public InAppUpdateView() : base("update.title", StoreUpdates.Available)
    {
        _progress = new() { Gap = Theme.Space.X4, Children = { new Column { Grow = 1, Children = { _loader } }, _done } };
        Content.Add([_text, _progress, new Label("update.test") { Style = Theme.Type.Caption, Tone = Theme.Status.Warning }]);
        _later = new("update.later") { OnClick = Disable };
        _now = new("update.now") { Kind = ButtonKind.Primary, OnClick = StartUpdate };
        Footer.Add([new Spacer(), _later, _now]);
        FirstFocus = _now;
        Ask(true);
    }

    public override void Activate()
    {
        Ask(true);
        base.Activate();
    }

    void StartUpdate()
    {
        // The bar is shown and set to zero before the event goes out, so that progress reported
        // from then on isn't overwritten by the reset.
        Ask(false);
        UpdateLoader(0);
        MenuEventsManager.StartAppUpdate();
    }

    void Ask(bool isQuestion)
    {
        _text.Key = "update.text";
        _progress.SetActive(!isQuestion);
        _now.SetActive(isQuestion);
        _later.Label!.Key = isQuestion ? "update.later" : "update.close";
    }

    /// <summary>
    /// Takes a share from 0 to 1, not a percentage: 0.25 fills a quarter of the bar and writes
    /// "25%".
    /// </summary>
    public void UpdateLoader(float share)
    {
        _loader.Value = share;
        _done.Write($"{share * 100:0}%");
    }

    /// <param name="worked">False: nothing has changed, and he can ask for it again.</param>
    public void End(bool worked)
    {
        Ask(!worked);
        // Has to follow Ask, which puts the question's text back in either state.
        _text.Key = worked ? "update.done" : "update.failed";
        UpdateLoader(worked ? 1 : 0);
    }
}
