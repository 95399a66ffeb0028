/*
 * Lays out the page that leads into races: the day's levels as cards with their progress, and
 * beside them the quick search and the controls for a friends' room. Offer fills the level
 * selector, Show the cards and the progress, ShowTimeLeft the note on when the next levels come.
 * Offer needs at least one level and must come before Level is read, because Level looks up the
 * selector's index in _levels. A LevelSelectItem turns one DailyRace into a card and loads its
 * picture while the card is active.
 */
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Level;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>The way into races: three levels a day, whoever waits anywhere, and rooms for friends.</summary>
public sealed class RacesPage : Page
{
    readonly Row _cards = new() { Gap = Theme.Page.Gutter, Across = Align.Stretch, Grow = 1 };
    readonly Label _until = new() { IsNote = true }, _raced = new() { Style = Theme.Type.NumeralLarge };
    /// <summary>
    /// Has three places, for three races; Show lights as many as are raced, while the total in the
    /// text beside it comes from the list.
    /// </summary>
    readonly Rail _rail = new(3) { Width = 120 };
    readonly Row _reward = new() { Width = 150 };
    readonly RoomNameField _name = new("lobby.room");
    /// <summary>
    /// Holds a single Selector, which Offer replaces; Chosen reads it back as the first child.
    /// </summary>
    readonly Layer _level = new();
    readonly Segments _version = new("races.normal", "races.hard");
    /// <summary>
    /// Runs parallel to the selector's entries, so the two must change together in Offer.
    /// </summary>
    IReadOnlyList<RoomLevel> _levels = [];

    public RacesPage() : base("races.title")
    {
        Name = "Multiplayer";
        Add(new Layer { Place = new(Anchor.Top, 0, Theme.Page.Title - 2), Width = Theme.Page.Columns(12), Height = Theme.Size.Choice, Children = { Turn } });
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Column
                {
                    Width = Theme.Page.Columns(9), Gap = Theme.Page.Gutter,
                    Children =
                    {
                        _cards,
                        new Panel
                        {
                            Padding = Theme.Space.X4,
                            Children =
                            {
                                new Row
                                {
                                    Gap = Theme.Space.X6,
                                    Children =
                                    {
                                        new Column
                                        {
                                            Grow = 1, Gap = 2,
                                            Children =
                                            {
                                                new Label("races.all_three") { Style = Theme.Type.LeadStrong },
                                                new Label("races.all_three_text") { Tone = Theme.Text.Secondary }, _until,
                                            },
                                        },
                                        _rail, _raced, _reward,
                                    },
                                },
                            },
                        },
                    },
                },
                new Column
                {
                    Grow = 1, Gap = Theme.Page.Gutter,
                    Children =
                    {
                        (Quick = Part("races.quick", "races.quick_text", new Row { Gap = Theme.Space.X2, Children = { Search, Wishes } })),
                        Part("races.friends", "races.friends_text", _name, _level, _version, Enter, Mine),
                    },
                },
            },
        });
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    /// <summary>Leads to the levels that are run alone.</summary>
    public Layer Turn { get; } = new() { Place = Anchor.Right };
    /// <summary>On which levels the search looks first.</summary>
    public Button Wishes { get; } = new() { Icon = "filter", Hint = "races.wishes" };
    public TextField Room => _name.Field;
    /// <summary>Where a new room for friends is opened.</summary>
    public LevelInformation Level => _version.Index == 1 && Chosen.Harder is { } harder ? harder : Chosen.Normal;
    /// <summary>
    /// Needs an earlier Offer: before it the layer has no child to read and the list is empty.
    /// Level builds on this and takes the harder version only when the second segment is chosen and
    /// that version exists; otherwise it falls back to the normal one.
    /// </summary>
    RoomLevel Chosen => _levels[((Selector)_level.Children[0]).Index];
    /// <summary>False, and it says so, when the name is too long.</summary>
    public bool CheckRoom() => _name.Check(Room.Text);
    /// <summary>The way to those who wait.</summary>
    public Section Quick { get; }
    /// <summary>
    /// Search, Enter and Mine get no click handler on this page; they are public so that one can be
    /// set from outside.
    /// </summary>
    public Button Search { get; } = new("races.search") { Icon = "search", Grow = 1 };
    public Button Enter { get; } = new("races.race") { Icon = "users" };
    public Button Mine { get; } = new("races.my_room") { Kind = ButtonKind.Ghost, Icon = "home" };

    /// <summary>
    /// The explaining text goes in with the initializer and the controls after it, so they stand
    /// below it in the order of the arguments.
    /// </summary>
    static Section Part(string title, string text, params Widget[] controls)
    {
        var part = new Section(title) { Content = { new Label(text) { Tone = Theme.Text.Secondary } } };
        part.Content.Add(controls);
        return part;
    }

    /// <summary>The levels on which friends may meet. The chosen one stays.</summary>
    public void Offer(IReadOnlyList<RoomLevel> levels)
    {
        // Must be read before _levels is replaced, since Chosen applies the old selector's index
        // to the old list. RoomLevel is compared by value, so an equal entry is found in a new
        // list too. With levels A, B, C and B chosen, a new list B, C gives 0; a level that is
        // gone gives -1, which becomes 0 below.
        int chosen = _levels.Count > 0 ? levels.ToList().IndexOf(Chosen) : 0;
        // Set before OfferVersions runs, because that reads Chosen, and Chosen needs the new list
        // to fit the new selector.
        _levels = levels;
        _level.Refill(new Selector([.. levels.Select(level => level.Normal.TextNameTranslated)])
        {
            Index = Math.Max(chosen, 0), Place = Anchor.Fill, OnChange = _ => OfferVersions(),
        });
        // Called directly for the level chosen at the start, so that the versions fit it without
        // waiting for the player to change the selector.
        OfferVersions();
    }

    void OfferVersions()
    {
        // A level without a harder version leaves only the first segment open, and the hint tells
        // why the second is closed.
        bool hasBoth = Chosen.Harder != null;
        (_version.Open, _version.Hint) = (hasBoth ? 2 : 1, hasBoth ? null : "selection.finish_simple");
        // A hard choice carried over from the level before would otherwise stay on the closed
        // segment.
        if (!hasBoth) _version.Index = 0;
    }

    /// <summary>When the next three come.</summary>
    public void ShowTimeLeft(string time) => (_until.Key, _until.Values) = ("races.today_until", [time]);

    /// <summary>
    /// Needs at least one race, since the focus always goes to a card. It may be called again with
    /// new states: the cards are then rebuilt, and the counts are taken anew from the list.
    /// </summary>
    public void Show(IReadOnlyList<DailyRace> races, RewardCell allThree)
    {
        // The first one that is left is the thing to do.
        var next = races.FirstOrDefault(r => !r.IsRaced);
        var cards = races.Select(race => new LevelSelectItem(race, race == next)).ToList();
        _cards.Refill(cards);
        // With the first race done and two left, next is the second and the focus goes to card 1.
        // When none is left it goes to the first card. Its button is also the only primary one, as
        // long as a race is left.
        FirstFocus = cards[next == null ? 0 : races.ToList().IndexOf(next)].Race;
        int raced = races.Count(r => r.IsRaced);
        _rail.Lit = raced;
        _raced.Write($"{raced} / {races.Count}");
        // The same cell may be passed again on a later call; it is then already in the row and
        // stays there.
        if (allThree.Parent != _reward) _reward.Refill(allThree);
    }
}

/// <summary>A level on which friends may meet.</summary>
/// <param name="Harder">Its harder version, once the player has opened that.</param>
public readonly record struct RoomLevel(LevelInformation Normal, LevelInformation? Harder);

/// <summary>One of the day's levels.</summary>
/// <param name="Best">Seconds of today's best race; 0 without one.</param>
public sealed record DailyRace(LevelInformation Level, bool IsRaced, float Best, RewardCell Reward, Action OnRace, Action OnRoom);

sealed class LevelSelectItem : Panel
{
    const float PictureHeight = 144;

    readonly FillingPicture _picture = new() { Place = Anchor.Fill };

    public LevelSelectItem(DailyRace race, bool isNext)
    {
        Grow = 1;
        // Made before the rest of the card and kept in a property, because the page takes it as
        // its first focus.
        Race = new Button("races.race")
        {
            Kind = isNext ? ButtonKind.Primary : ButtonKind.Secondary, Icon = "flag", Format = ButtonFormat.Large, OnClick = race.OnRace,
        };
        (race.Reward.Grow, race.Reward.MinHeight, race.Reward.IsSmall) = (0, 64, true);
        // The reward cell comes ready made with the race; the card only changes its size and
        // condition before putting it into its own column.
        race.Reward.Condition = LocalizationManager.GetLocalization("races.at_finish");
        Add(new Column
        {
            Children =
            {
                new Layer { Height = PictureHeight, Children = { _picture } },
                new Column
                {
                    Grow = 1, Gap = Theme.Space.X3, Padding = Theme.Space.X4,
                    Children =
                    {
                        new Column
                        {
                            // From top to bottom: difficulty with the raced mark, the level's
                            // name, and today's best. A Best of 0 chooses the text for a day
                            // without one.
                            Children =
                            {
                                new Row
                                {
                                    MinHeight = 20,
                                    Children =
                                    {
                                        new Label($"selection.difficulty.{race.Level.Difficulty}")
                                        {
                                            Style = Theme.Type.Caption, Tone = Theme.Accent.Bright, Grow = 1,
                                        },
                                        new Chip("races.raced") { Tone = Theme.Status.Success, ActiveSelf = race.IsRaced },
                                    },
                                },
                                new Label(race.Level.TextNameTranslated) { Style = Theme.Type.Title, MostLines = 1 },
                                new Label(race.Best > 0 ? "lobby.best_today" : "lobby.no_best", AbbrevationUtility.Time(race.Best)) { IsNote = true },
                            },
                        },
                        race.Reward, new Spacer(), Race, new Button("races.room") { Kind = ButtonKind.Ghost, Icon = "plus", OnClick = race.OnRoom },
                    },
                },
            },
        });
        // The loading is tied to the time in which the card is active, so a card that isn't shown
        // doesn't ask for its picture.
        Add(new WhileActive(life => life.Run(async end =>
        {
            var picture = await race.Level.LoadIcon();
            // LoadIcon isn't given the token and may finish after the card has gone inactive; its
            // result is then dropped.
            if (!end.IsCancellationRequested) _picture.Picture = picture;
        })));
    }

    public Button Race { get; }
}
