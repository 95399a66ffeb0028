/*
 * A farm's content isn't counted up but worked out from the time since its stamp.
 * InitializeUnlocked sets the first stamp, UpdateState turns the elapsed time into an amount, a
 * sign and the height of the fill, and a strike on the trigger that Build makes runs Collect.
 * Collect pays the amount of the last UpdateState and sets the stamp anew, which empties the farm.
 */
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Services;

namespace Brelvo.Game.Hub.Zones;

/// <summary>Fills up with a currency while time passes, also while nobody plays. The knife collects it.</summary>
public sealed class ZoneFarm : PolygonZone
{
    const string EarnFrom = "farm";
    /// <summary>A nearly empty one isn't worth a strike.</summary>
    const float LeastShare = .05f;
    const int UsualSeconds = 3600;

    readonly Label _textEarnedValue = new() { Style = Theme.Type.Display }, _textTimer = new() { Style = Theme.Type.Title };
    readonly Icon _noInternetState = new("offline") { Width = 52, Height = 52 };
    SceneObject? _cylinderEarned;
    HitTriggerBonus? _hit;
    int _currentEarned;

    HubZones.Farm Farm => HubZones.All.Farms[GetID];
    bool PaysLikes => Info.Pays == "likes";

    public override bool AlwaysUpdate => true;

    public override void InitializeUnlocked()
    {
        // Without a stamp GetEarnProgress would count zero seconds at every look, and the farm
        // would never fill. An existing stamp stays, or each start would empty it.
        if (Stamps.Since(GetID) == null) Stamps.Set(GetID); // a new one starts empty
        UpdateState();
    }

    /// <summary>From 0 to 1.</summary>
    public float GetEarnProgress()
    {
        if (Farm.Seconds <= 0) Log.Error("Not initialized!");
        return MathF.Min((float)(Stamps.Since(GetID) ?? 0) / (Farm.Seconds > 0 ? Farm.Seconds : UsualSeconds), 1);
    }

    public override void UpdateState()
    {
        float share = GetEarnProgress();
        // Rounds down: with Full at 50 and a quarter of the time gone, 12.5 becomes 12.
        _currentEarned = (int)(share * Farm.Full);
        _noInternetState.SetActive(!AuthorizationCheck.isConnectedToInternet);
        _textEarnedValue.Text = $"{_currentEarned}";
        _textEarnedValue.Tone = share < 1 ? null : Theme.Status.Success;
        _textTimer.Text = AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(Farm.Seconds * (1 - share));
        _cylinderEarned?.LocalPosition = new(0, .72f + FarmMesh.Rise * share, 0);
        // Leaves when the trigger already fits the share: open from .05 on, collected below it. At
        // .03 an open trigger gives false != false, so the code goes on and shuts it.
        if (_hit == null || _hit.IsCollected != share >= LeastShare) return;
        if (_hit.IsCollected) _hit.EnableBonus(); else _hit.SetCollected(playParticles: false);
    }

    /// <summary>Pays what was there at the last look.</summary>
    public void Collect()
    {
        // Offline nothing is paid and the stamp stays, so the amount isn't lost.
        if (!AuthorizationCheck.isConnectedToInternet) { Sounds.Play("Error1"); return; }
        Stamps.Set(GetID);
        if (PaysLikes) LikesWallet.Earn(EarnFrom, _currentEarned, true); else CurrencyWallet.EarnCurrency(EarnFrom, _currentEarned, true);
        UpdateState();
    }

    protected override SceneObject Build()
    {
        var color = PaysLikes ? Craft.Likes : Craft.Coins;
        var farm = HubThings.Thing("farm", FarmMesh.BuildFrame);
        farm.Add(_cylinderEarned = HubThings.Thing($"fill {color}", () => FarmMesh.BuildFill(color)));
        farm.Add(HubThings.At(
            HubSigns.Floating(new Column
            {
                Across = Align.Center, Place = Anchor.Center,
                Children = { new Row { Gap = 14, Children = { _noInternetState, _textEarnedValue } }, _textTimer },
            }),
            new(0, 8.6f, 0)));
        farm.Add(HubThings.Strikable(FarmMesh.Radius, 7, out _hit, Collect));
        return farm;
    }
}
