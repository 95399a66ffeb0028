/*
 * Drives a SwipeMenu over three panels and a tab strip, and compares the visible panel, the chosen
 * tab and the names told by the static OnSwipe. The constructor subscribes before it shows the
 * strip, so that _told would catch a section told too early. Each test calls LoadSave before its
 * first swipe, because the strip does nothing until a save is there.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class SwipeMenuTests : UiRig
{
    readonly Widget[] _panels = [new("a"), new("b"), new("c")];
    readonly TabStrip _tabs = new("a", "b", "c");
    readonly SwipeMenu _strip;
    readonly List<string> _told = [];

    public SwipeMenuTests()
    {
        SwipeMenu.OnSwipe.Add(section => _told.Add(section.name));
        _strip = new() { _sections = [.. _panels.Select(p => new SwipeMenuSection(p.Name, p))], Tabs = _tabs };
        Show(new Column { Children = { _tabs, _panels }, Components = { _strip } });
    }

    /// <summary>
    /// Joins the names of the panels that are active and fully opaque: "a" proves that b and c are
    /// hidden or still fading, while two at once would give "ab".
    /// </summary>
    string Shown() => string.Concat(_panels.Where(p => p.IsActive && p.Fade.Alpha == 1).Select(p => p.Name));

    void LoadSave()
    {
        Live(new SaveManager());
        Frames(1);
    }

    [Fact]
    public void It_waits_for_the_save_and_then_shows_one_section_at_a_time()
    {
        Assert.Empty(_told);
        LoadSave();
        Assert.Equal("a", Shown());
        Focus.Press(Shortcut.NextSubTab);
        Assert.Equal(("b", "b"), (Shown(), _strip.CurrentSection()));
        MenuEventsManager.OpenSwipeMenu("c");
        // No section here bears this name, so the strip must stay on c.
        MenuEventsManager.OpenSwipeMenu("of another strip");
        Assert.Equal(("c", 2), (Shown(), _tabs.Index));
    }

    [Fact]
    public void Choosing_the_shown_section_again_changes_nothing()
    {
        LoadSave();
        _told.Clear();
        _strip.SwipeSection("a");
        Assert.Empty(_told);
        // Index 3 is one past the last section; the throw must leave the shown one as it was.
        Assert.Throws<ArgumentException>(() => _strip.SwipeSection(3));
        Assert.Equal("a", Shown());
    }

    [Fact]
    public void While_a_scene_loads_it_turns_only_by_force()
    {
        LoadSave();
        Live(new SceneLoader()); // it begins as loading
        Focus.Press(Shortcut.NextSubTab);
        Assert.Equal(("a", 0), (Shown(), _tabs.Index));
        _strip.ForceSwipeSection("b");
        Assert.Equal("b", Shown());
    }

    [Fact]
    public void A_panel_that_comes_later_is_shown_from_then_on()
    {
        _strip._sections[1].sectionCanvasGroup = null;
        LoadSave();
        _strip.SwipeSection("b");
        // Without its panel, section b no longer governs whether _panels[1] is seen, so Replace
        // leaves that panel out. The rest must be empty: a is hidden, although it still counts as
        // current. That is why the second choice of b below is no repeat.
        Assert.Equal(("", "a"), (Shown().Replace("b", ""), _strip.CurrentSection()));
        _strip.InitializeCanvasGroupSection(new("b", _panels[1]));
        _strip.SwipeSection("b");
        Assert.Equal("b", Shown());
    }
}
