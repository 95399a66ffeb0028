namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>Feeds a door. While its shield is up no strike reaches it; struck, it stands there burnt.</summary>
public sealed class PowerGenerator : HitBonus
{
    /// <summary>Shown while it can be struck.</summary>
    public SceneObject? PowerParticles { get; init; }

    public void ActivateShield() => Shield(true);
    public void DisableShield() => Shield(false);

    void Shield(bool active)
    {
        State.IsClosed = active;
        Show();
    }

    protected override void Show()
    {
        base.Show();
        PowerParticles?.SetActive(!State.IsClosed);
    }
}
