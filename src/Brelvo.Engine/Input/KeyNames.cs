/*
 * Turns a key into the short text shown for it, trying a fixed table first, then the gamepad
 * maker's own labels, and last the enum member's name with digits cut free.
 */
namespace Brelvo.Engine.Input;

/// <summary>What stands on a key.</summary>
public static class KeyNames
{
    /// <summary>
    /// These labels hold for all pad families. Some repeat, such as "Shift" for left and right, so
    /// a label can't be turned back into its key.
    /// </summary>
    static readonly Dictionary<Key, string> Named = new()
    {
        [Key.Escape] = "Esc", [Key.Up] = "▲", [Key.Down] = "▼", [Key.Left] = "◀", [Key.Right] = "▶",
        [Key.LeftShift] = "Shift", [Key.RightShift] = "Shift", [Key.LeftControl] = "Ctrl",
        [Key.RightControl] = "Ctrl", [Key.LeftAlt] = "Alt", [Key.RightAlt] = "Alt",
        [Key.Quote] = "'", [Key.Comma] = ",", [Key.Minus] = "-", [Key.Period] = ".", [Key.Slash] = "/", [Key.Semicolon] = ";", [Key.Equal] = "=",
        [Key.LeftBracket] = "[", [Key.Backslash] = "\\", [Key.RightBracket] = "]", [Key.Grave] = "`", [Key.KeypadEnter] = "Enter",
        [Key.PadUp] = "▲", [Key.PadDown] = "▼", [Key.PadLeft] = "◀", [Key.PadRight] = "▶",
    };

    // South, east, west, north, the four shoulders, the sticks, select and start, as each maker labels them.
    static readonly string[][] Pads =
    [
        ["A", "B", "X", "Y", "LB", "RB", "LT", "RT", "LS", "RS", "View", "Menu"],
        ["✕", "○", "□", "△", "L1", "R1", "L2", "R2", "L3", "R3", "Create", "Options"],
        ["B", "A", "Y", "X", "L", "R", "ZL", "ZR", "LS", "RS", "−", "+"],
    ];

    public static string Label(this Key key, PadFamily family)
    {
        // This must come before the gamepad row: the four pad directions have no place there, and
        // PadUp would come out as index 0, the label of PadSouth.
        if (Named.TryGetValue(key, out var name)) return name;
        // The directions lie between PadNorth and PadLeftShoulder in the enum, hence two ranges:
        // PadRightTrigger is 3 past PadLeftShoulder, plus 4 gives 7, "R2" on PlayStation.
        // Reordering Key or PadFamily shifts these labels.
        if (key.Device() == Input.Device.Gamepad) return Pads[(int)family][key <= Key.PadNorth ? key - Key.PadSouth : key - Key.PadLeftShoulder + 4];
        name = key.ToString();
        // D7 loses one letter and Keypad7 six, so both read "7"; KeypadPlus or MouseLeft keep
        // their whole name.
        return key is >= Key.D0 and <= Key.D9 ? name[1..] : key is >= Key.Keypad0 and <= Key.Keypad9 ? name[6..] : name;
    }
}
