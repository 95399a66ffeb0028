/*
 * Builds its whole content in the constructor: one row for each action, with a text and its key
 * caps.
 */
namespace Brelvo.Game.App.Settings;

/// <summary>What the keys do during a run: those of the keyboard, or of the gamepad when that was used last.</summary>
sealed class KeyList : Window
{
    const float RowHeight = 34;

    public KeyList() : base("settings.keys")
    {
        (Extent, HearsEscape) = (Theme.Size.WindowMedium, true);
        // Made only to read its bindings, so the rows taken from it follow a change made there.
        var actions = new PlayerActions();
        var rows = new Column();
        Add("keys.jump", actions.Jump.Keys);
        Add("keys.show", actions.ShowWeapon.Keys);
        Add("keys.hit", actions.Hit.Keys);
        Add("keys.borrowed", actions.UseBonus.Keys);
        Add("keys.checkpoint", actions.Checkpoint.Keys);
        Add("keys.return", actions.TeleportToCheckpoint.Keys);
        Add("keys.halt", actions.StopObstacles.Keys);
        Add("keys.freeze", actions.FreezePlayer.Keys);
        // These last three are written out here, so a change of the keys themselves must be
        // repeated by hand.
        Add("keys.pause", Key.Escape, Key.PadStart);
        Add("keys.chat", Key.Enter, Key.PadSelect);
        Add("keys.whole_screen", Key.F11);
        Content.Add([rows, new Label("keys.from_laboratory") { IsNote = true }]);

        void Add(string text, params KeyBinding[] keys) =>
            rows.Add(new Row { Height = RowHeight, Children = { new Label(text) { Grow = 1 }, new KeyCaps(keys) } });
    }
}
