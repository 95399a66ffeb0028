/*
 * Carries a racer's equipment and knife gestures from his own computer to the others. On spawning,
 * the owner copies his saved item ids and research levels into networked properties, which the
 * others turn back into items. Strikes, inspections and shader tuning go as remote calls, which
 * raise events here; NetworkCharacterVisual plays the gestures on the body that Dress has clothed.
 * Tuning comes later than the ids, so Dress starts with what is known and listens for more.
 */
using System.Collections;
using Brelvo.Engine.Sessions;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.Items;
using Brelvo.Game.Player;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>What a racer wears, as he came, and what he does with his knife.</summary>
public sealed class NetworkPlayerInventory : NetworkComponent
{
    /// <summary>Seconds until he first tells how his items are tuned, and between two strikes that are told.</summary>
    const float FirstTelling = 15, Again = 1;

    [Networked] public int NetworkEquipedHands { get; private set; }
    [Networked] public int NetworkEquipedHandsGloves { get; private set; }
    [Networked] public int NetworkEquipedWeapon { get; private set; }
    /// <summary>Items whose research helps him, and how far it is.</summary>
    [Networked] public int NetworkBuffHands { get; private set; }
    [Networked] public int NetworkBuffWeapon { get; private set; }
    [Networked] public ushort WeaponBuffLvl { get; private set; }
    [Networked] public ushort HandsBuffLvl { get; private set; }

    /// <summary>He struck, or looked at his knife.</summary>
    public readonly GameEvent OnHit = new(), OnInspection = new();
    /// <summary>He has told how he tuned an item.</summary>
    public readonly GameEvent<ShaderSettingsSendValues> OnShaderSettings = new();

    /// <summary>
    /// Times of Clock.RealNow before which Tell drops a further strike or inspection; each kind has
    /// its own.
    /// </summary>
    double _nextHit, _nextInspection;

    /// <summary>
    /// Not networked: RPC_ShaderParameters fills it, so until that call arrives Dress finds it
    /// uninitialised and takes the plain material.
    /// </summary>
    public ShaderSettingsSendValues HandsShaderSettings { get; private set; }
    public ShaderSettingsSendValues WeaponShaderSettings { get; private set; }

    // They came from a stranger: what no item has is the first one.
    public SkinInfo GetEquipedHandsSkinInfo() => Item(NetworkEquipedHands, SkinItemType.Hands);
    public SkinInfo GetEquipedWeaponSkinInfo() => Item(NetworkEquipedWeapon, SkinItemType.Knife);
    public SkinInfo BuffHands => Item(NetworkBuffHands, SkinItemType.Hands);
    public SkinInfo BuffWeapon => Item(NetworkBuffWeapon, SkinItemType.Knife);

    /// <summary>
    /// The type is checked as well as the id: a knife's id sent as hands gives item 0 of the hands.
    /// </summary>
    static SkinInfo Item(int id, SkinItemType type) =>
        ItemsInformationController.Asset.Find(id) is { } item && item.SkinItemType == type ? item : InventoryHelper.GetSkinInfoByID(0, type);

    /// <summary>His gloves and his knife, as he tuned them, now and whenever he tells it anew.</summary>
    public void Dress(RunnerBody body)
    {
        var (hands, knife) = (GetEquipedHandsSkinInfo(), GetEquipedWeaponSkinInfo());
        var (gloves, blade) = (new WornMaterials(hands), new WornMaterials(knife));
        Run(async _ =>
        {
            body.Wear(await Tuned(gloves, HandsShaderSettings));
            body.Hold(knife.Model, await Tuned(blade, WeaponShaderSettings));
        });
        // Later values are loaded into the same WornMaterials as the first; Wear and Hold aren't
        // called again. What isn't hands counts as the knife, which holds because
        // RPC_ShaderParameters lets no third type through.
        Listen(OnShaderSettings, values => Run(_ => Tuned(values.ItemType == SkinItemType.Hands ? gloves : blade, values)));
    }

    /// <summary>
    /// The plain material serves twice: when no tuning has come, and when loading the tuned one
    /// gives null.
    /// </summary>
    static async Task<Material?> Tuned(WornMaterials worn, ShaderSettingsSendValues values) =>
        (values.IsInitialized ? await worn.LoadShaderSavedValue(values) : null) ?? await worn.LoadMaterial(false);

    protected override void OnSpawned()
    {
        // On the other computers these values arrive from the owner, and his input mustn't be
        // listened to there.
        if (!IsMine) return;
        (NetworkEquipedHands, NetworkEquipedHandsGloves, NetworkEquipedWeapon) =
            (SaveManager.EQUIPED_HANDS_SKIN_ID, SaveManager.EQUIPED_GLOVES_SKIN_ID, SaveManager.EQUIPED_SKIN_ID);
        (NetworkBuffHands, NetworkBuffWeapon) = (SaveManager.EQUIPED_HANDS_BUFF_SKIN, SaveManager.EQUIPED_WEAPON_BUFF_SKIN);
        (WeaponBuffLvl, HandsBuffLvl) = (Level(BuffWeapon), Level(BuffHands));
        // Both events share one time, so a strike that also destroys something is told once.
        Listen([GameEventsManager.OnDestroyCollectable, PlayerInput.OnHit], () => Tell(ref _nextHit, RPC_Hit));
        Listen(PlayerInput.OnShow, () => Tell(ref _nextInspection, RPC_Inspection));
        Run(SendShaderSettingsAfterDelay());
    }

    /// <summary>
    /// BuffWeapon and BuffHands look up the networked ids, so OnSpawned must write those before it
    /// asks for levels.
    /// </summary>
    static ushort Level(SkinInfo item) => (ushort)UpgradeCollectionsInformation.Asset.GetCollectionUpgradeInfo(item.CollectionName).GetCurrentLevel();

    // What he sees somebody else do isn't his own doing.
    void Tell(ref double next, Action call)
    {
        // A gesture that comes too early is dropped, not delayed: after one told at 10.0, one at
        // 10.4 is lost and one at 11.0 goes out. While another racer is watched nothing is told,
        // so what ForceHit or ForceShow sets off here isn't sent on as this player's own.
        if (Clock.RealNow < next || MultiplayerController.Instance?.ObservePlayer != null) return;
        next = Clock.RealNow + Again;
        Network.Call(call);
    }

    [Remote(OwnerOnly = true)]
    void RPC_Hit()
    {
        OnHit.Raise();
        if (IsWatched) Scenes.Find<PlayerInput>()!.ForceHit();
    }

    [Remote(OwnerOnly = true)]
    void RPC_Inspection()
    {
        OnInspection.Raise();
        if (IsWatched) Scenes.Find<PlayerInput>()!.ForceShow();
    }

    /// <summary>By this computer's player: he sees it in his own hand.</summary>
    bool IsWatched => MultiplayerController.Instance?.ObservePlayer?.PlayerInventory == this;

    /// <summary>
    /// Whoever joins during the wait is served by the first sending; from then on each newcomer
    /// causes another, which goes to all.
    /// </summary>
    IEnumerator SendShaderSettingsAfterDelay()
    {
        yield return Wait.Seconds(FirstTelling);
        SendShaderSettings();
        Listen(MultiplayerEventsManager.OnNetworkPlayerSpawned, _ => SendShaderSettings()); // who comes later hasn't heard it
    }

    void SendShaderSettings()
    {
        Send(GetEquipedHandsSkinInfo());
        Send(GetEquipedWeaponSkinInfo());

        void Send(SkinInfo item)
        {
            // Without an animated shader there is nothing to tune, and the others stay with the
            // plain material.
            if (!item.IsAnimatedShader) return;
            // The order must match the parameters of RPC_ShaderParameters. A setting never saved
            // for this item goes out as 0 or false.
            Network.Call(
                RPC_ShaderParameters, (int)item.SkinItemType,
                SaveSettingsValues._ANIMATED_SHADERS_BRIGHTNESS.GetValueOrDefault(item.ID),
                SaveSettingsValues._ANIMATED_SHADERS_TEXTURE_INTENSITY.GetValueOrDefault(item.ID),
                SaveSettingsValues._ANIMATED_SHADERS_SPEED.GetValueOrDefault(item.ID), SaveSettingsValues._ANIMATED_SHADERS_TRIGGER.GetValueOrDefault(item.ID));
        }
    }

    [Remote(OwnerOnly = true)]
    void RPC_ShaderParameters(int itemType, float brightness, float intensity, float speed, bool trigger)
    {
        // Speed stands before intensity here but after it in the message; both are floats, so the
        // compiler wouldn't notice a swap.
        var values = new ShaderSettingsSendValues((SkinItemType)itemType, brightness, speed, intensity, 0, trigger);
        switch (values.ItemType)
        {
            case SkinItemType.Hands: HandsShaderSettings = values; break;
            case SkinItemType.Knife: WeaponShaderSettings = values; break;
            default: throw new ArgumentOutOfRangeException(nameof(itemType), itemType, null);
        }
        // Raised after storing, so a body dressed later finds the values too. For any other item
        // type the switch has thrown, and nothing is stored or raised.
        OnShaderSettings.Raise(values);
    }
}
