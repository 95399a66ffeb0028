using Brelvo.Game.Gameplay.Curtains;

namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>A curtain that opens with keys. It shows how many the player has.</summary>
public sealed class SecretWithKeysOpen : Component
{
    readonly Label _textCollected = new() { Style = Theme.Type.NumeralHero, Place = Anchor.Center };

    public required LightCurtain Curtain { get; init; }
    /// <summary>0 for all that the level holds.</summary>
    public int NeedKeysToOpen { get; init; }

    protected override void OnAwake() =>
        Object.Add(new WorldCanvas { Width = 300, Height = 100, MetresPerUnit = .03f, LocalPosition = new(0, 0, -.4f), Children = { _textCollected } });

    protected override void OnStart() => GameEventsManager.SpawnKey3dView(this);

    public void UpdateKeys(int collected, int total)
    {
        _textCollected.Text = $"{collected}/{total}";
        Curtain.IsOpen = collected >= (NeedKeysToOpen == 0 ? total : NeedKeysToOpen);
        _textCollected.SetActive(!Curtain.IsOpen);
    }
}
