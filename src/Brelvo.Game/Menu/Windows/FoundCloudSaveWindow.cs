/*
 * Compares the running save with the copy and lets the player take one of them. Activate reads
 * both into a State, draws a Card for each and suggests the one with more time played.
 * LoadSavedGame replaces the running state by the copy, and Continue tells GPSSaveManager to keep
 * ours; only these two settle the question.
 */
using Brelvo.Game.Services;

namespace Brelvo.Game.Menu.Windows;

/// <summary>Two states of the same player side by side. What is kept stands there before the choice; who closes the window has not chosen yet.</summary>
public sealed class FoundCloudSaveWindow : MenuWindow
{
    readonly Row _states = new() { Gap = Theme.Page.Gutter, Across = Align.Stretch };
    readonly Button _take, _keep;
    readonly Label _unreadable = new("cloud.unreadable") { Tone = Theme.Status.Danger };

    sealed record State(string Name, double Played, int Levels, int Items, long Coins)
    {
        /// <summary>
        /// Reads the same figures from either side, so that the cards can be compared line by line.
        /// </summary>
        public static State Of(bool copy)
        {
            // The keys are the names of the fields, so renaming a field also changes what is
            // looked up in the copy. What the copy lacks falls back to an empty value and not to
            // ours, which would otherwise appear on the wrong card.
            T Get<T>(string key, T here) => copy ? SaveManager.LoadFromCloudSaveData(key, Empty(here)) : here;
            // Collections need an empty instance, since they are summed or counted right away.
            // Numbers become 0 and a text null, which is why the name below has its own fallback.
            static T Empty<T>(T here) => here is System.Collections.ICollection ? Activator.CreateInstance<T>() : default!;
            // The values are amounts: two of one skin, one of another and one pair of hands make
            // 4.
            int items = Get(nameof(SaveManager.SAVED_SKINS_ID_DICTIONARY), SaveManager.SAVED_SKINS_ID_DICTIONARY).Values.Sum()
                + Get(nameof(SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY), SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY).Values.Sum();
            long coins = Get(nameof(SaveManager.CURRENCY_LONG), SaveManager.CURRENCY_LONG);
            // Where the newer entries give 0, the older ones are asked. For our own side the last
            // fallback for coins is simply 0, because Get hands back the value passed in.
            return new(
                Get(nameof(SaveSettingsValues.USERNAME), SaveSettingsValues.USERNAME) ?? "",
                Get(nameof(SaveManager.TIME_LEFT), SaveManager.TIME_LEFT),
                Get(nameof(SaveManager.COMPLETED_LEVELS), SaveManager.COMPLETED_LEVELS).Count
                    + Get(nameof(SaveManager.COMPLETED_HARDMOD_LEVELS), SaveManager.COMPLETED_HARDMOD_LEVELS).Count,
                items > 0 ? items : Get(nameof(SaveManager.SAVED_SKINS_ID), SaveManager.SAVED_SKINS_ID).Count, // of old, like the next
                coins != 0 ? coins : Get("CURRENCY", 0));
        }
    }

    public FoundCloudSaveWindow() : base("cloud.title")
    {
        Extent = Theme.Size.WindowMedium;
        (_take, _keep) = (new("cloud.take") { OnClick = LoadSavedGame }, new("cloud.keep") { OnClick = Continue });
        Content.Add([new Label("cloud.text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary }, _states, _unreadable]);
        Footer.Add([new Spacer(), _take, _keep]);
    }

    /// <summary>
    /// Both states are read anew at each opening. Button kinds and first focus are set before the
    /// base call, so they are in place when the window opens.
    /// </summary>
    public override void Activate()
    {
        var (here, there) = (State.Of(copy: false), State.Of(copy: true));
        // Each card also gets the other state, to know which of its own figures are higher.
        _states.Refill(Card("cloud.here", "monitor", here, there), Card("cloud.there", "cloud", there, here));
        _unreadable.SetActive(false);
        // Only more time played speaks for the copy. At equal times keeping ours is suggested.
        bool isCopyAhead = there.Played > here.Played;
        (_take.Kind, _keep.Kind) = isCopyAhead ? (ButtonKind.Primary, ButtonKind.Secondary) : (ButtonKind.Secondary, ButtonKind.Primary);
        FirstFocus = isCopyAhead ? _take : _keep;
        base.Activate();
    }

    public void LoadSavedGame()
    {
        // A missing manager counts as a failure too. The window then stays open with the message,
        // and ours can still be kept.
        if (GPSSaveManager.Instance?.LoadSaveToGame() == true) Disable();
        else _unreadable.SetActive(true);
    }

    public void Continue()
    {
        GPSSaveManager.Instance?.KeepOurs();
        Disable();
    }

    static Panel Card(string name, string icon, State state, State other)
    {
        return new()
        {
            Grow = 1, Surface = Theme.Surface.Card, Border = Color.Clear, Radius = Theme.Radius.Control, Padding = Theme.Space.X4,
            Children =
            {
                new Column
                {
                    Children =
                    {
                        new Row
                        {
                            Gap = Theme.Space.X2, Margin = new(0, 0, 0, Theme.Space.X2),
                            Children =
                            {
                                new Icon(icon) { Tone = Theme.Text.Secondary },
                                new Label(name) { Style = Theme.Type.LeadStrong },
                            },
                        },
                        Fact("cloud.name", state.Name, false),
                        Fact(
                            "cloud.played", state.Played > 0 ? AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(state.Played) : "-",
                            state.Played > other.Played),
                        Fact("cloud.levels", $"{state.Levels}", state.Levels > other.Levels),
                        Fact("cloud.items", $"{state.Items:N0}", state.Items > other.Items),
                        Fact("cloud.coins", $"{state.Coins:N0}", state.Coins > other.Coins),
                    },
                },
            },
        };
        // Green marks the strictly higher figure, so equal ones are marked on neither card. The
        // name is never marked.
        static FactLine Fact(string name, string value, bool isMore) => new(name, value, isMore ? Theme.Status.Success : null);
    }
}
