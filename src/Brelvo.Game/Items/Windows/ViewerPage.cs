using Brelvo.Game.Items.Models;

namespace Brelvo.Game.Items.Windows;

/// <summary>
/// One item, large: the player turns it and comes nearer, reads what it does, and tunes the light that runs over it.
/// </summary>
public sealed class ViewerPage : Page, IShortcuts
{
    public const string Panel = "Knife view UI";
    const float Top = 96, PictureSize = 570;
    static readonly Vector3 Stage = new(0, 4000, 0);

    readonly Label _name = new() { Style = Theme.Type.Display, HasShadow = true };
    readonly Row _chips = new() { Gap = Theme.Space.X2 };
    readonly Rail _rank = new(8) { Width = Theme.Page.Columns(3) };
    readonly Column _facts = new() { Width = Theme.Page.Columns(3) };
    readonly Image _picture = new() { Place = new(Anchor.Center, 0, 8), Width = PictureSize, Height = PictureSize, CatchesPointer = true };
    readonly Button _equip = new("equipment.equip") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Grow = 1 }, _show = new("equipment.show_off") { Format = ButtonFormat.Large };
    readonly Section _light;
    SkinItemRarity _rarity;

    public ViewerPage() : base(Top)
    {
        Name = Panel;
        FirstFocus = _equip;
        _light = new("equipment.light") { Place = Anchor.TopRight, Width = Theme.Page.Columns(3), Content = { Light } };
        Content.Add(
        [
            _picture,
            new Column
            {
                Place = Anchor.TopLeft, Gap = Theme.Space.X3, Across = Align.Start,
                Children = { _chips, _name, _rank, _facts, new Row { Gap = Theme.Space.X3, Width = Theme.Page.Columns(3), Margin = new(0, Theme.Space.X3, 0, 0), Children = { _equip, _show } } },
            },
            _light,
        ]);
        Hints.Add([new KeyHint("equipment.hint_turn", Key.MouseLeft, Key.PadRightStick), new KeyHint("equipment.show_off", Key.V, Key.PadNorth), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    public LightDials Light { get; } = new();
    public Action? OnEquip { set => _equip.OnClick = value; }
    public Action? OnShow { set => _show.OnClick = value; }

    public bool Hear(Shortcut shortcut)
    {
        if (shortcut != Shortcut.View) return false;
        _show.Click();
        return true;
    }

    /// <param name="isNew">It has just come in: that is said above its name.</param>
    public void Show(SkinInfo item, int copies, bool isNew, bool isWorn)
    {
        _rarity = item.SkinItemRarity;
        var look = GameTheme.Of(item.SkinItemRarity);
        _chips.Refill([new Chip($"rarity.{item.SkinItemRarity}") { Tone = look.Bright }, .. isNew ? (Chip[])[new Chip("equipment.new") { Tone = Theme.Accent.Base }] : [], .. copies > 1 ? (Chip[])[new Chip("equipment.copies_of", copies)] : []]);
        _name.Text = item.ItemName;
        (_rank.Lit, _rank.Tone) = ((int)item.SkinItemRarity + 1, look.Bright);
        _facts.Refill(
        [
            new FactLine("equipment.collection_name", ItemCells.CollectionText(item.CollectionName)) { Icon = "album" },
            new FactLine("equipment.reach_name", $"{item.HitDistance:0.0} m") { Icon = "impulse" }, new FactLine("equipment.width_name", $"{item.HitRadius:0.0} m") { Icon = "knife" },
            new FactLine("equipment.reward_name", $"+{(item.RewardsMultiplier - 1) * 100:0} %", Theme.Status.Success) { Icon = "coin" },
        ]);
        _equip.Label!.Key = isWorn ? "equipment.worn_now" : "equipment.equip";
        _equip.Interactable = !isWorn;
        _light.SetActive(item.IsAnimatedShader);
        _ = Exhibit(item);
    }

    SceneObject? _stand;

    // The item stands far away from everything, before a camera of its own.
    async Task Exhibit(SkinInfo item)
    {
        var model = await ItemModel.Build(item);
        model.LocalPosition = new(0, 0, ItemModel.Distance);
        _stand.OrNone()?.DestroyNow();
        var camera = ItemModel.Camera();
        Scenes.Current.Add(_stand = new("Viewer") { LocalPosition = Stage, LocalRotation = ItemModel.TowardLight, Children = { model }, Components = { camera } });
        _picture.Get<CameraWorldPreview>().OrNone()?.Destroy();
        _picture.Add(new CameraWorldPreview { _rawImage = _picture, _previewCamera = camera, _targetPivot = model, _fovMin = 9, _fovMax = 22 });
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive) _stand.OrNone()?.Destroy();
    }

    // A quiet room in the item's colour.
    protected override void Paint(Painter painter)
    {
        var look = GameTheme.Of(_rarity);
        painter.Box(new(default, Size), Theme.Surface.Well, Theme.Surface.Panel.Color with { A = 255 });
        painter.Shadow(new Rect(Size / 2, default).Grow(170), new Shadow(0, 340, look.Base.Fade(.42f)), 170);
    }
}
