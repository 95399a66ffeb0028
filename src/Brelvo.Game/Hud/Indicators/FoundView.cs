/*
 * Asks a count function anew in each frame and writes the result as found/all beside an icon. The
 * factories differ only in the icon and in where the count comes from. No event is needed, as a
 * nested component calls Update every frame.
 */
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Counts something that is looked for. Where there is none of it, nothing is seen.</summary>
public sealed class FoundView : Row
{
    readonly Func<(int Found, int All)> _count;
    readonly Label _text = new() { Style = Theme.Type.Label, HasShadow = true };
    readonly Icon _icon;

    FoundView(string icon, Func<(int, int)> count)
    {
        (_count, Gap, _icon) = (count, Theme.Space.X2, new Icon(icon) { Tone = Theme.Accent.Bright });
        Children.Add([_text, _icon]);
        Add(new Following { Show = Update });
    }

    /// <summary>
    /// Without a controller, default gives (0, 0), which Update treats as nothing to look for.
    /// </summary>
    public static FoundView Keys() => new("key", () => KeysController.InstanceOrNone is { } keys ? (keys.CollectedKeys, keys.TotalKeys) : default);
    public static FoundView Breakables() =>
        new("secret", () => Play.Run is { } run ? (run.GetHiddenBreakablesCollected(), run.GetHiddenBreakables()) : default);

    void Update()
    {
        var (found, all) = _count();
        // The two children are switched, not the row, because the row carries the component that
        // calls this method.
        _text.SetActive(all > 0);
        _icon.SetActive(all > 0);
        if (all > 0) _text.Write($"{found}/{all}");
    }

    sealed class Following : Component
    {
        public required Action Show { get; init; }

        protected override void OnUpdate() => Show();
    }
}
