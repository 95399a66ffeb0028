namespace Brelvo.Game.Items.Widgets;

public enum ItemFormat { Large, Medium, Small }

/// <summary>
/// The cell of everything that can be owned. Its rarity is told four ways at once: by colour, by the frame, by the glow and
/// by the number of lit segments.
/// </summary>
public sealed partial class ItemFrame : Control, IPointerClick
{
    readonly Label _name = new() { Style = Theme.Type.CaptionStrong, MostLines = 1, Place = Anchor.Left };
    readonly Label _count = new() { Style = Theme.Type.CaptionStrong, Margin = new(7, 0) };

    readonly Label _level = new() { Style = Theme.Type.CaptionStrong, Tone = Theme.Text.Secondary, TextAlign = Align.Center };

    public ItemFrame()
    {
        Children.Add([_name, _count, _level]);
        Format = ItemFormat.Large;
    }

    public ItemFormat Format { get; set { field = value; (Width, Height) = (SizeOf(value).X, SizeOf(value).Y); } }

    /// <summary>Nothing for a free place, which has no name either.</summary>
    public SkinItemRarity? Rarity { get; set => Change(ref field, value); }
    public Texture? Picture { get; set; }
    /// <summary>Its picture is taken when it is first seen. For what isn't an item there is <see cref="Picture"/>.</summary>
    public SkinInfo? Item { get; set; }

    /// <summary>The item's name as it is shown; small cells have no room for it.</summary>
    public string ItemName { set => _name.Text = value; }
    /// <summary>The same by its key: it follows the language.</summary>
    public string NameKey { set => _name.Key = value; }

    /// <summary>How many copies; one is not told.</summary>
    public int Count { get; set { field = value; _count.Write($"X{value}"); Relayout(); } }

    public bool IsFavourite { get; set; }
    public bool IsEquipped { get; set; }
    /// <summary>More about it stands beside the list.</summary>
    public bool IsChosen { get; set; }
    /// <summary>For lists of what can be won: the player had it before.</summary>
    public bool IsReceived { get; set; }
    /// <summary>The player hasn't looked at it yet.</summary>
    public bool IsNew { get; set; }
    /// <summary>There, but not for the player now.</summary>
    public bool IsUnavailable { get; set; }
    /// <summary>Not found yet: not even its rarity is told.</summary>
    public bool IsSecret { get; set; }

    public bool IsUnique { get; set; }
    public bool IsSpecial { get; set; }
    /// <summary>Light moves over it that the player may tune.</summary>
    public bool HasLight { get; set; }
    /// <summary>How far its collection is researched; 0 is not told.</summary>
    public int Level { get; set { field = value; if (value > 0) _level.Text = Utilities.GetRomanianNumber(value); Relayout(); } }

    public Action? OnClick { get; set; }

    public override void Submit() { if (IsUsable) OnClick?.Invoke(); }
    public void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Submit(); }
}
