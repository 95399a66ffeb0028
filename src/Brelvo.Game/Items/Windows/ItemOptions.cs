using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>What can be done with one item, beside its cell, and how it compares with what is worn.</summary>
public sealed class ItemOptions : Layer
{
    readonly Popup _popup = new() { ActiveSelf = false };

    public ItemOptions() { Place = Anchor.Fill; Add(_popup); }

    public Action<SkinInfo>? OnEquip { get; set; }
    public Action<SkinInfo>? OnView { get; set; }
    public Action<SkinInfo>? OnCraft { get; set; }
    public Action<SkinInfo>? OnSell { get; set; }
    public Action<SkinInfo>? OnFavourite { get; set; }

    public void Open(ItemFrame cell, OwnedItem owned, SkinInfo? worn)
    {
        var item = owned.Item;
        string? kept = item.Unique ? "equipment.is_unique" : owned.Count < 2 && owned.IsEquipped ? "equipment.is_worn" : null;
        _popup.Column.Refill(
        [
            new Column
            {
                Padding = new(Theme.Space.X3, Theme.Space.X2), Gap = 2,
                Children =
                {
                    new Label { Text = item.ItemName, Style = Theme.Type.Title }, item.RarityName(),
                    Compare("equipment.reach_name", $"{item.HitDistance:0.0} m", item.HitDistance - (worn?.HitDistance ?? item.HitDistance), "0.0"),
                    Compare("equipment.reward_name", $"+{(item.RewardsMultiplier - 1) * 100:0} %", 100 * (item.RewardsMultiplier - (worn?.RewardsMultiplier ?? item.RewardsMultiplier)), "0"),
                },
            },
            new Divider { Margin = new(0, Theme.Space.X1) },
            Row(owned.IsEquipped ? "equipment.worn_now" : "equipment.equip", "check", OnEquip, owned.IsEquipped ? "" : null),
            Row("equipment.view", "eye", OnView), Row("equipment.craft", "craft", OnCraft, kept), Row("equipment.sell", "sell", OnSell, kept),
            Row(owned.IsFavourite ? "equipment.unfavourite" : "equipment.favourite", owned.IsFavourite ? "star-full" : "star", OnFavourite),
        ]);
        _popup.Open(cell);

        ListRow Row(string text, string icon, Action<SkinInfo>? action, string? why = null)
        {
            var row = new ListRow(text) { Format = ButtonFormat.Small, Icon = icon, Interactable = why == null, OnClick = () => { _popup.Close(); action?.Invoke(item); } };
            if (!string.IsNullOrEmpty(why)) row.Content.Add(new Label(why) { Style = Theme.Type.Caption });
            return row;
        }
    }

    /// <summary>The value, and how much more or less it is than that of what is worn.</summary>
    static FactLine Compare(string name, string value, float more, string format)
    {
        var line = new FactLine(name, value);
        string text = more.ToString($"+{format};−{format};=");
        bool isSame = MathF.Abs(more) < .05f;
        line.Add(new Label { Text = isSame ? "=" : text, Style = Theme.Type.CaptionStrong, Width = 32, TextAlign = Align.End, Tone = isSame ? Theme.Text.Disabled : more > 0 ? Theme.Status.Success : Theme.Status.Danger });
        return line;
    }
}
