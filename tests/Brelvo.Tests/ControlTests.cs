/*
 * Tests the controls of the UI toolkit with pointer, keys and focus. Show puts a widget on screen;
 * the tests then act through Pointer, Focus, Click or Press and read either the widget's state or
 * a list filled by its callbacks. A recurring rule is that callbacks report the player's changes
 * and stay silent for values set by the program. Several tests follow the focus through lists,
 * windows and pages, and the last one measures allocations while drawing.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class ControlTests : UiRig
{
    /// <summary>
    /// The vertical axis of the UI grows downwards.
    /// </summary>
    static readonly Vector2 Right = new(1, 0), Down = new(0, 1);

    [Fact]
    public void A_slider_tells_what_the_player_chooses_and_not_what_the_program_sets()
    {
        var told = new List<float>();
        var slider = Show(new Slider { Place = Anchor.TopLeft, Width = 100, Min = 1, Max = 5, Unit = 1, OnChange = told.Add });
        // Is limited to the maximum of 5 and does not appear in the told values.
        slider.Value = 9;
        Assert.Equal(5, slider.Value);
        Pointer.Press(new(0, slider.PixelBox.Center.Y));
        // Far below the slider: a drag that began on it goes on wherever the pointer is. 55 of 100
        // pixels on a range from 1 to 5 is 3.2, which snaps to 3.
        Pointer.Move(new(55, 700));
        Pointer.Release();
        Focus.Move(Right); // only brings the ring back
        Focus.Move(Right);
        Assert.Equal([1, 3, 4], told);
        slider.Interactable = false;
        Pointer.Press(new(0, slider.PixelBox.Center.Y));
        Pointer.Move(new(30, 700));
        Pointer.Release();
        Assert.Equal(4, slider.Value);
    }

    [Fact]
    public void Of_a_group_one_toggle_is_on()
    {
        var told = new List<int>();
        var group = new ToggleGroup { OnChange = told.Add };
        Toggle[] toggles = [new() { Group = group }, new() { Group = group, IsOn = true }, new() { Group = group }];
        Show(new Row { Children = { toggles } });
        // The second click on 2 neither switches it off nor reports anything, so a group never
        // ends up without a choice by clicking.
        foreach (int clicked in new[] { 2, 2, 0 }) Click(toggles[clicked]);
        Assert.Equal([2, 0], told);
        Assert.Equal([true, false, false], toggles.Select(t => t.IsOn));
        group.Chosen = 1;
        Assert.Equal((1, 2), (group.Chosen, told.Count));
    }

    [Fact]
    public void Only_the_cells_in_view_exist_and_each_shows_its_own()
    {
        // Follows which cell shows which index; hidden cells are taken out, so its count is the
        // number of cells in view.
        var shown = new Dictionary<Widget, int>();
        int made = 0;
        var grid = Show(new VirtualGrid
        {
            Width = 652, Height = 400, Place = Anchor.TopLeft, CellSize = new(120, 140),
            Make = () => { made++; return new Button(); },
            OnShow = (cell, index) => shown[cell] = index, OnHide = (cell, _) => shown.Remove(cell),
        });
        grid.Show(300);
        // Five columns in three rows, the third of them cut off by the height of 400.
        Assert.Equal(15, shown.Count);
        Pointer.Move(new(300, 200));
        for (int i = 0; i < 200; i++) { Pointer.Scroll(new(0, -3)); Frames(1); }
        Seconds(1);
        Assert.Equal(299, shown.Values.Max());
        // Scrolling through 300 entries makes at most 25 cells, so cells that leave the view are
        // used again.
        Assert.InRange(made, 15, 25);
        // Cells stand 128 apart, 120 of width and a gap of 8, starting at 6. A reused cell must
        // have moved to its new column and show its new index.
        foreach (var (index, cell) in grid.Cells) Assert.Equal((index, index % 5 * 128f + 6), (shown[cell], cell.Box.X));
        // A shorter list returns to the top; the old offset would lie beyond its end.
        grid.Show(3);
        Assert.Equal((0, 3), (grid.Offset, shown.Count));
    }

    [Fact]
    public void The_focus_scrolls_a_list_and_leaves_it_at_its_end()
    {
        // With cells 44 high only a few of the 20 fit into 200, so the focus has to scroll for the
        // rest.
        var grid = new VirtualGrid { Width = 200, Height = 200, CellSize = new(180, 44), PerLine = 1, Make = () => new Button() };
        var below = new Button { Name = "below" };
        Show(new Column { Place = Anchor.TopLeft, Children = { grid, below } });
        grid.Show(20);
        Focus.Set((Control)grid.Cells[0]);
        for (int i = 1; i < 20; i++)
        {
            Focus.Move(Down);
            // Gives the scrolling time to settle before the position of the focused cell is
            // checked.
            Seconds(.5f);
            Assert.Equal(grid.Cells[i], Focus.Current);
            Assert.True(grid.PixelBox.Contains(Focus.Current!.PixelBox.Center));
        }
        Focus.Move(Down);
        Assert.Equal(below, Focus.Current);
    }

    [Fact]
    public void Enter_on_the_tabs_goes_into_what_they_show()
    {
        TabStrip tabs = new("a", "b");
        Button shown = new();
        Show(new Column { Place = Anchor.TopLeft, Children = { tabs, shown } });
        Focus.Set(tabs);
        Focus.Submit();
        Assert.Equal(shown, Focus.Current);
    }

    [Fact]
    public void Tabs_move_as_close_as_their_words_need()
    {
        string[] words = ["Settings", "Ramps", "Stones"];
        // The first strip has no limit and gives the natural width. The second gets less by twice
        // the difference of two spacings, which the padding has to give up before a word is cut.
        float wide = Show(new TabStrip(words) { Place = Anchor.TopLeft }).Size.X;
        var tabs = Show(new TabStrip(words) { Place = Anchor.TopLeft, MaxWidth = wide - 2 * (Theme.Space.X8 - Theme.Space.X3) });
        Assert.All(tabs.Children.Single().Children, tab => Assert.False(((Label)tab.Children[0]).IsCut));
    }

    [Fact]
    public void A_text_field_takes_what_it_may_where_its_caret_is()
    {
        string sent = "";
        var field = Show(new TextField { Width = 200, Takes = char.IsLetterOrDigit, MostCharacters = 5, OnSubmit = text => sent = text });
        Click(field);
        // The "!" is not taken into the text, but the field still claims it, so it reaches nothing
        // else.
        foreach (char c in "AB!C") Assert.True(Focus.Type(c));
        // From "ABC" the caret moves before the C and the B is deleted. 1, 2 and 3 go in there,
        // and the 4 is refused as the text already has five characters.
        field.Edit(EditKey.Left);
        field.Edit(EditKey.Back);
        foreach (char c in "1234") Focus.Type(c);
        Focus.Submit();
        Assert.Equal("A123C", sent);
        Focus.Set(null);
        Assert.False(Focus.Type('x'));
    }

    [Fact]
    public void A_window_holds_the_focus_and_gives_it_back()
    {
        var page = new Button();
        var safe = new Button();
        var window = new Window("Leave?") { ActiveSelf = false, Footer = { new Button(), safe } };
        Show(new Layer { Children = { new Button(), page, window } });
        Focus.Set(page);
        window.Open();
        Frames(1);
        // The page has buttons too, but while the window is open the focus moves among the
        // window's own.
        Focus.Move(Down);
        Assert.Equal(safe, Focus.Current);
        // Escape is not handled until the window is told to hear it.
        Assert.False(Focus.Back());
        window.HearsEscape = true;
        Assert.True(Focus.Back());
        Click(safe);
        Seconds(.5f);
        Assert.False(window.ActiveSelf);
        // After a click the first move only brings the ring back, and it returns to the button
        // focused before the window opened.
        Focus.Move(Down);
        Assert.Equal(page, Focus.Current);
    }

    [Fact]
    public void The_ring_follows_to_whatever_window_or_page_is_in_front()
    {
        Button below = new(), read = new();
        var page = new Page("Home") { Content = { below } };
        var window = new Window("Welcome") { ActiveSelf = false, Footer = { read } };
        Show(new Layer { Place = Anchor.Fill, Children = { page, window } });
        Focus.Set(below);
        window.Open();
        Focus.Enter(page); // it goes on filling itself behind the window
        Frames(1);
        Assert.Equal(read, Focus.Current);
        window.Close();
        Frames(1);
        Assert.Equal(below, Focus.Current);
    }

    [Fact]
    public void Right_switches_a_setting_on_and_left_switches_it_off()
    {
        List<bool> changes = [];
        Focus.Set(Show(new OptionRow("a", new Switch { OnChange = changes.Add })));
        // Right on a switch that is on, and left on one that is off, change nothing and report
        // nothing, so four presses give two changes.
        foreach (var key in (Key[])[Key.Right, Key.Right, Key.Left, Key.Left]) Press(key);
        Assert.Equal([true, false], changes);
    }

    [Fact]
    public void The_window_manager_knows_the_way_back()
    {
        var opened = new List<string>();
        WindowManager.OnOpenPanel.Add(opened.Add);
        var manager = Show(new WindowManager { Children = { new Widget("Main"), new Widget("Shop"), new Widget("Lobby") } });
        manager.OpenFirst();
        manager.Open("Shop");
        manager.Open("Lobby");
        // Opening the current panel again is neither reported nor added to the history; otherwise
        // Back would stay in the lobby.
        manager.Open("Lobby");
        Assert.Equal(["Main", "Shop", "Lobby"], opened);
        manager.Back();
        Assert.Equal(("Shop", 1), (manager.CurrentName, manager.CurrentIndex));
        Assert.Equal([false, true, false], manager.Children.Select(c => c.ActiveSelf));
        manager.ForgetHistory();
        // Without a history Back leads to the first panel.
        manager.Back();
        Assert.Equal(0, manager.CurrentIndex);
    }

    [Fact]
    public void A_text_without_room_is_told_whole_where_the_pointer_rests()
    {
        var row = Show(new ListRow
        {
            Width = 120, Place = Anchor.TopLeft,
            Content = { new Label { Text = "A long name that has no room", MostLines = 1, Grow = 1 } },
        });
        Devices.Pointer = row.PixelBox.Center;
        Seconds(1);
        // The query runs anew at each check, so the last one sees the screen after the pointer has
        // left.
        var hints = Scenes.Lasting.Children.OfType<Canvas>().SelectMany(Below).OfType<Label>().Where(l => l.IsActive);
        Assert.Equal(["A long name that has no room"], hints.Select(l => l.Text));
        Devices.Pointer = new(900, 600);
        Seconds(1);
        Assert.Empty(hints);
    }

    [Fact]
    public void Drawing_what_stays_as_it_is_makes_no_garbage()
    {
        var clock = new Label { Style = Theme.Type.Numeral };
        // Holds many kinds of controls at once. A new control that allocates while it is drawn is
        // caught when it is added here.
        Show(new Column
        {
            Children =
            {
                clock,
                new Slider { Describe = v => $"{v}" },
                new Segments("a", "b"),
                new TabStrip("a", "b"),
                new Switch("a"),
                new TextField("a"),
                new Rail(5),
                new Ring(),
                new Button("a") { Kind = ButtonKind.Primary, Icon = "play" },
                new ScrollView { Height = 50, Children = { new Column { Children = { new ListRow("a"), new ListRow("b") } } } },
                new ItemFrame { Rarity = Game.Items.SkinItemRarity.Prime }, new ItemFrame { Rarity = Game.Items.SkinItemRarity.ExceedinglyRare },
            },
        });
        // Letters, not numbers: until the compiler has finished with them, .NET itself makes an object of each number it writes.
        string[] times = ["1:07", "1:08"];
        Assert.Equal(0, Garbage(() =>
        {
            for (int i = 0; i < 100; i++)
            {
                // The two times alternate, so the label has to lay out a new text each frame and
                // cannot rest on the last one.
                clock.Write($"{times[i % 2]}");
                Frames(1);
                Canvases.Draw();
            }
        }));
    }
}
