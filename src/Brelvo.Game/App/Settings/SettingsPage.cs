/*
 * Builds the rows of all sections once, in the constructor, and afterwards only moves them: the
 * chosen section's rows lie in the middle panel, the others on a shelf. Show enters a setting in
 * the list that SettingsSetup fills from the save and that the page searches for the one to
 * explain. Clicks on a tab and the section shortcuts go through Turn to Choose, which swaps the
 * rows and resets the explanation. From then on Following, at each frame, passes the setting under
 * the pointer or the focus to the details.
 */
using static Brelvo.Game.App.Settings.SettingList;

namespace Brelvo.Game.App.Settings;

/// <summary>All settings: the sections on the left, the section's settings, and an explanation of the one in hand.</summary>
public sealed class SettingsPage : Page, IShortcuts
{
    /// <summary>
    /// Rows holds dividers and links too, so an entry need not belong to a SettingRow.
    /// </summary>
    sealed record Section(string Title, string Icon, SceneObject[] Rows);

    /// <summary>
    /// Filled by Show while the sections are built, then handed to SettingsSetup as the same list.
    /// </summary>
    readonly List<SettingRow> _settings = [];
    readonly List<ListRow> _tabs = [];
    readonly Column _rows = new();
    readonly SettingDetails _details = new();
    readonly Section[] _sections;
    readonly SettingRow _wholeScreen = WholeScreen();
    readonly SceneObject _shelf = new(); // where the rows of the other sections wait
    int _section;

    public SettingsPage() : base("settings.title")
    {
        Name = "Settings";
        // Made ahead of the sections because both are needed there and again by SettingsSetup
        // below.
        var (edit, adverts) = (new CustomizationControlSettings { OnUncover = Uncover }, Show(Adverts()));
        var shortcut = new ListRow("settings.shortcut") { Icon = "monitor", ActiveSelf = false, OnClick = SettingsSetup.OnAddShortcut.Raise };
        _sections =
        [
            new("settings.controls", "mouse",
            [
                Show(ControlType(PlayerControlSettingsManager.SetControlType)), Show(Sensitivity()), Show(InvertControl()), new Gap(),
                new ListRow("settings.layout") { Icon = "edit", OnClick = edit.Open },
                new ListRow("settings.keys") { Icon = "gamepad", OnClick = () => Open(new KeyList()) },
            ]),
            new("settings.picture", "monitor",
            [
                Show(GraphicsType(false)), Show(_wholeScreen), Show(FieldOfView()), Show(FramesLimit()), Show(DrawingDistance()), new Gap(),
                Show(UiQuality()), Show(InterfaceSize()), new Gap(), Show(LessDetail()), Show(FrameRate()),
            ]),
            new("settings.light", "star", [Show(Bloom()), Show(GlowStart()), Show(GlowFalloff()), new Gap(), Show(ColorGrading()), Show(Asteroids())]),
            new("settings.sound", "volume", [Show(Sounds()), Show(Music())]),
            new("settings.level", "eye",
            [
                Show(Hands()), Show(PlainKnife()), Show(LoseGhosts()), Show(CollectedSecrets()), new Gap(), Show(ShowHud()), Show(FullHud()), Show(Chat()),
            ]),
            new("settings.language", "globe", [Show(Language(SettingsSetup.SetLanguage))]),
            new("settings.account", "user",
            [
                new NameRow(), Show(SignedIn()), adverts, Show(Notifications()), Show(Diary()),
                shortcut,
                new ListRow("settings.consent") { Icon = "advert", ActiveSelf = RemoteConfigController.AdsNetwork, OnClick = SettingsSetup.OnAskConsent.Raise },
                new ListRow("settings.privacy") { Icon = "info", OnClick = () => ReadingWindow.Read(Links.Data.Privacy, "settings.privacy", this) },
                new ListRow("settings.terms") { Icon = "info", OnClick = () => ReadingWindow.Read(Links.Data.Terms, "settings.terms", this) },
            ]),
        ];
        // Found by position: section 1 is the picture, its row 0 the graphics. Whoever reorders
        // them has to change this too.
        if (DevicePower.Current is { ChoosesGraphics: false }) _sections[1].Rows[0].SetActive(false);

        var sections = new Column { Gap = Theme.Space.X1 };
        for (int i = 0; i < _sections.Length; i++)
        {
            // A copy for each turn: the click handlers would otherwise share i, which is 7 once
            // the loop is done.
            int index = i;
            _tabs.Add(new ListRow(_sections[i].Title) { Format = ButtonFormat.Large, Icon = _sections[i].Icon, OnClick = () => Turn(index) });
            sections.Add(_tabs[i]);
        }
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Start, Place = Anchor.TopLeft,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(3), Padding = PanelEdge, Children = { sections } },
                new Panel { Width = Theme.Page.Columns(6), Padding = PanelEdge, Children = { _rows } },
                _details,
            },
        });
        Hints.Add(
        [
            new KeyHint("settings.hint_change", Key.Left, Key.Right, Key.PadLeft, Key.PadRight),
            new KeyHint("settings.hint_section", Key.Q, Key.E, Key.PadLeftShoulder, Key.PadRightShoulder),
            new KeyHint("settings.hint_reset", Key.R, Key.PadWest),
            new KeyHint("settings.hint_back", Key.Escape, Key.PadEast),
        ]);
        Note = "settings.kept";
        Add(edit);
        Add(Setup = new SettingsSetup { _settings = _settings, _enableAds = adverts, _addShortcut = shortcut, _customizationControlSettings = edit });
        Add(new Following(this));
        // Comes last, since it needs the tabs and the rows. Unlike Turn, Choose opens the section
        // without a click sound.
        Choose(1);
    }

    static float PanelEdge => Theme.Space.X2 + Theme.Stroke.Hair;

    /// <summary>Brings all settings into force; the menu does it when it starts.</summary>
    public SettingsSetup Setup { get; }

    void Turn(int section)
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick1();
        Choose(section);
    }

    public void Choose(int section)
    {
        // Walks a copy, because moving a child changes the collection. The rows are kept, not
        // destroyed, as they are made only once.
        foreach (var child in _rows.Children.ToArray()) child.MoveTo(_shelf, false);
        _rows.Children.Add(_sections[section].Rows);
        for (int i = 0; i < _tabs.Count; i++) _tabs[i].IsSelected = i == section;
        FirstFocus = _tabs[_section = section];
        // Explains the first active row that is a setting. For other rows Find gives null, which
        // OfType drops: the account section begins with a NameRow, so signing in is explained.
        // Without such a row Show gets null and hides the panel.
        _details.Show(
            _sections[section].Rows.Where(row => row.ActiveSelf)
                .Select(row => _settings.Find(s => s.Row == row)).OfType<SettingRow>().FirstOrDefault());
    }

    /// <summary>While the display is arranged nothing else is seen but the world.</summary>
    void Uncover(bool world)
    {
        Scrim = world ? null : Theme.Scrim.Page;
        // The layout editor is passed over, or it would vanish along with the rest.
        foreach (var child in Children) if (child is not CustomizationControlSettings) child.SetActive(!world);
    }

    public bool Hear(Shortcut shortcut)
    {
        switch (shortcut)
        {
            // Counts as heard even when no setting is in hand.
            case Shortcut.Reset: _details.Setting?.Reset(); return true;
            case Shortcut.NextTab or Shortcut.PreviousTab:
                // A step back adds 6, since -1 would leave a negative remainder in C#: from
                // section 0 it gives 6 % 7 = 6. Forward from 6 gives 7 % 7 = 0.
                Turn((_section + (shortcut == Shortcut.NextTab ? 1 : _sections.Length - 1)) % _sections.Length);
                Focus.Set(Canvases.Controls(_rows).FirstOrDefault(control => control is not TextField)); // it would write down the next such key
                return true;
            default: return false;
        }
    }

    /// <summary>
    /// A setting that does not pass through here is neither filled from the save nor explained.
    /// </summary>
    OptionRow Show(SettingRow setting)
    {
        _settings.Add(setting);
        return setting.Row;
    }

    void Open(Window window)
    {
        // Each opening makes a new window, so closed ones would pile up on the page if they were
        // not destroyed.
        window.OnClosed = window.Destroy;
        Add(window);
        window.Open();
    }

    sealed class Gap : Column
    {
        public Gap() { Padding = new(Theme.Space.X3, Theme.Space.X2); Add(new Divider()); }
    }

    /// <summary>Explains what the pointer rests on, or what has the focus while keys are used.</summary>
    sealed class Following(SettingsPage page) : Component
    {
        /// <summary>
        /// The first value is finished text, not a key, so it has to be written again in the new
        /// language.
        /// </summary>
        protected override void OnEnable() => Listen(LocalizationManager.OnLanguageChanged, page._details.Describe);

        protected override void OnUpdate()
        {
            var meant = page._settings.Find(setting => Focus.IsShown ? setting.Row.IsFocused : setting.Row.IsHovered);
            // With nothing pointed at, the last setting stays, so that the pointer can travel to
            // the reset button in the details.
            if (meant != null) page._details.Show(meant);
            page._wholeScreen.Fill(); // F11 changes it too
        }
    }
}
