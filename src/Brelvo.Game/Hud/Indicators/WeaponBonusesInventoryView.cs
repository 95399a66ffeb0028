/*
 * Mirrors the player's inventory of borrowed weapons. Each inventory event runs UpdateInventory,
 * which rebuilds the slots only if the list has changed, then marks the chosen one and sets up the
 * slot that uses it. Clicks go out to the inventory or the player's input.
 */
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>The borrowed knives that the player carries, and beside them what uses the chosen one.</summary>
public sealed class WeaponBonusesInventoryView : Row
{
    const float Side = 48;

    readonly PowerBar _items = new();
    /// <summary>
    /// A copy of the entries last shown, so a list that its sender changes and sends again is still
    /// seen as different.
    /// </summary>
    readonly List<WeaponBonusInformation> _shown = [];
    readonly PowerSlot _use = new("knife", Side, new PlayerActions().UseBonus.Keys) { OnClick = () => Scenes.Find<PlayerInput>()?.UseWeaponBonus() };

    public WeaponBonusesInventoryView()
    {
        Gap = Theme.Space.X6;
        Children.Add([_items, _use]);
        // An empty inventory takes the same path as an event and hides both parts until there is
        // something to show.
        UpdateInventory([], null, -1);
        Add(new WholeLife(life => life.Listen(GameEventsManager.OnUpdateWeaponBonusInventory, UpdateInventory)));
    }

    void UpdateInventory(List<WeaponBonusInformation> bonuses, WeaponBonusInformation? selected, int index)
    {
        if (!bonuses.SequenceEqual(_shown))
        {
            _shown.Clear();
            _shown.AddRange(bonuses);
            // Select passes the position along: the first bonus gets the key 2, the eighth gets 9,
            // and later ones get none.
            _items.Show(bonuses.Select(Slot));
        }
        // The index decides, so of two equal bonuses only the chosen one is marked.
        for (int i = 0; i < _items.Children.Count; i++) ((PowerSlot)_items.Children[i]).IsSelected = selected != null && i == index;
        _items.SetActive(bonuses.Count > 0);
        _use.SetActive(selected != null);
        _use.Value = PlayerBonusWeaponsInventory.CanUse ? 1 : 0;
        if (selected != null) _use.Icon = selected.Icon;
    }

    // The first key is that of the player's own knife.
    static PowerSlot Slot(WeaponBonusInformation bonus, int index) =>
        new(bonus.Icon, Side, [.. index < Key.D9 - Key.D1 ? (KeyBinding[])[Key.D2 + index] : []])
        {
            OnClick = () => PlayerBonusWeaponsInventory.OnChooseWeaponBonus.Raise(bonus),
        };
}
