using Brelvo.Game.Gameplay.Curtains;

namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>A curtain that opens with keys. It shows how many the player has.</summary>
public sealed class SecretWithKeysOpen : Component
{
    public required LightCurtain Curtain { get; init; }
    /// <summary>0 for all that the level holds.</summary>
    public int NeedKeysToOpen { get; init; }

    protected override void OnStart() => GameEventsManager.SpawnKey3dView(this);

    public void UpdateKeys(int collected, int total)
    {
        Curtain.Sign = $"{collected}/{total}";
        Curtain.IsOpen = collected >= (NeedKeysToOpen == 0 ? total : NeedKeysToOpen);
    }
}
