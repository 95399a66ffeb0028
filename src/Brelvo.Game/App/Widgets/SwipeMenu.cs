namespace Brelvo.Game.App.Widgets;

/// <summary>One part of a strip: its name, its panel, and the mark on its tab. A panel that is loaded later is attached then.</summary>
public record struct SwipeMenuSection(string name, Widget? sectionCanvasGroup = null, BtSwipeSection? btSwipe = null);

/// <summary>The mark that shows which tab is chosen.</summary>
public sealed class BtSwipeSection : Component
{
    public bool _enableSelectState = true;
    public SceneObject? selectedState;

    public void SetSelected() => Show(true);
    public void SetUnselected() => Show(false);

    void Show(bool selected) { if (_enableSelectState) selectedState?.SetActive(selected); }
}

/// <summary>Shows exactly one of its sections, at once and without a fade.</summary>
public sealed class SwipeMenu : Component
{
    /// <summary>Any strip has changed; it now shows this section.</summary>
    public static readonly GameEvent<SwipeMenuSection> OnSwipe = new();

    public SwipeMenuSection[] _sections = [];
    /// <summary>Off: panels that aren't chosen stay switched on, unseen and out of reach.</summary>
    public bool _disableSectionObsectIfNotSelected = true;
    public bool _playDefaultSoundWhenSwipe;

    /// <summary>Tabs in the order of the sections: they turn the strip and follow it.</summary>
    public TabStrip? Tabs { get; init; }

    SwipeMenuSection _currentSection, _previousSection;
    bool _isSwiped;

    public string CurrentSection() => _currentSection.name;

    protected override void OnAwake() => Tabs?.OnChange += section =>
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick1();
        SwipeSection(section);
    };

    protected override void OnEnable()
    {
        Listen(MenuEventsManager.OnOpenSwipeMenu, OpenSwipeMenu);
        SaveManager.WhenLoaded(this, Initialize);
    }

    protected override void OnDisable() => KillTweens();

    /// <summary>Opens the first section. A strip that was used before keeps the one it shows.</summary>
    public void Initialize()
    {
        if (_sections.DistinctBy(s => s.name).Count() < _sections.Length) Log.Error($"Swipe menu names is not unique! ({this})");
        if (_isSwiped || _sections.Length == 0) return;
        if (_sections[0].sectionCanvasGroup is { } panel)
        {
            _currentSection = _sections[0];
            panel.Fade.Alpha = 1;
        }
        SwipeSection(_currentSection.name);
    }

    /// <summary>While a scene loads, a strip that already shows something stays as it is.</summary>
    public void SwipeSection(string sectionName)
    {
        if (_isSwiped && SceneLoader.InstanceOrNone is { IsLoadingScene: true }) { FollowTabs(); return; }
        Swipe(sectionName);
    }

    public void SwipeSection(int sectionId)
    {
        if (sectionId < 0 || sectionId >= _sections.Length) throw new ArgumentException($"sectionId is incorrect! {sectionId}");
        SwipeSection(_sections[sectionId].name);
        Tell(_sections[sectionId]);
    }

    /// <summary>Also while a scene loads.</summary>
    public void ForceSwipeSection(string sectionName) => Swipe(sectionName);

    /// <summary>For who doesn't know in which strip the section is.</summary>
    public void OpenSwipeMenu(string menuName)
    {
        if (Array.Exists(_sections, s => s.name == menuName)) SwipeSection(menuName);
    }

    /// <summary>Attaches the panel of a section that was loaded later.</summary>
    public void InitializeCanvasGroupSection(SwipeMenuSection menuSection)
    {
        int at = Array.FindIndex(_sections, s => s.name == menuSection.name);
        if (at >= 0) _sections[at].sectionCanvasGroup = menuSection.sectionCanvasGroup;
    }

    void Swipe(string sectionName)
    {
        if (_previousSection.sectionCanvasGroup != null && _currentSection.name == sectionName) return;
        foreach (var section in _sections)
            if (section.sectionCanvasGroup != null) { if (section.name == sectionName) Activate(section); else Disable(section); }
        _isSwiped = true;
        FollowTabs();
        WindowManager.OnUIAction.Raise();
        Tell(_currentSection);
    }

    void Tell(SwipeMenuSection section)
    {
        if (_playDefaultSoundWhenSwipe) SoundPlayer.Instance?.PlayInterfaceClick1();
        OnSwipe.Raise(section);
    }

    void Activate(SwipeMenuSection section)
    {
        (_previousSection, _currentSection) = (_currentSection, section);
        var panel = section.sectionCanvasGroup!;
        panel.Fade.BlocksPointer = panel.Fade.Interactable = true;
        KillTweens();
        if (_previousSection.name != section.name) _previousSection.sectionCanvasGroup?.Fade.Alpha = 0;
        panel.Fade.Alpha = 1;
        section.btSwipe?.SetSelected();
        panel.SetActive(true);
    }

    void Disable(SwipeMenuSection section)
    {
        var panel = section.sectionCanvasGroup!;
        panel.Fade.BlocksPointer = panel.Fade.Interactable = false;
        panel.Fade.Alpha = 0;
        if (_disableSectionObsectIfNotSelected) panel.SetActive(false);
        section.btSwipe?.SetUnselected();
    }

    void FollowTabs() => Tabs?.Index = Math.Max(Array.FindIndex(_sections, s => s.name == _currentSection.name), 0);

    // Whoever fades a panel loses it when the strip turns.
    void KillTweens()
    {
        if (_previousSection.sectionCanvasGroup is { } previous) Tween.Stop(previous);
        if (_currentSection.sectionCanvasGroup is { } current) Tween.Stop(current);
    }
}
