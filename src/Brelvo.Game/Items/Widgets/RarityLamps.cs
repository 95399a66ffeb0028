/*
 * Builds a row of toggle buttons over one shared ShownRarities. A click turns the rarity there
 * first and only then calls onChange, so the listener already finds the new choice. The lamps keep
 * no state of their own and ask the shared object at each paint.
 */
namespace Brelvo.Game.Items.Widgets;

/// <summary>Eight small lamps, one for each rarity: a list shows what is lit.</summary>
public sealed class RarityLamps : Row
{
    public RarityLamps(ShownRarities shown, Action onChange)
    {
        Gap = Theme.Space.X1;
        Children.Add(Enum.GetValues<SkinItemRarity>().Select(rarity => new Lamp(shown, rarity) { OnClick = () => { shown.Turn(rarity); onChange(); } }));
    }

    sealed class Lamp : Button
    {
        readonly ShownRarities _shown;
        readonly SkinItemRarity _rarity;

        public Lamp(ShownRarities shown, SkinItemRarity rarity) => (_shown, _rarity, Hint, Width, Height) = (shown, rarity, $"rarity.{rarity}", 30, Theme.Size.ButtonSmall);

        protected override void Paint(Painter painter)
        {
            // The mark is 5 smaller on each side, which leaves the button's surface visible around
            // it as a rim that answers to Light.
            var (look, mark) = (GameTheme.Of(_rarity), new Rect(default, Size).Grow(-5));
            painter.Box(new(default, Size), Theme.Surface.Control.Fade(Light), Theme.Radius.Control);
            if (_shown.Shows(_rarity)) painter.Box(mark, look.Bright, look.Base, Theme.Radius.Small);
            else painter.Outline(mark, look.Base.Fade(.45f), Theme.Stroke.Normal, Theme.Radius.Small);
        }
    }
}
