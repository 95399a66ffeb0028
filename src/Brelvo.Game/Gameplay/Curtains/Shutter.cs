namespace Brelvo.Game.Gameplay.Curtains;

/// <summary>A curtain that opens and closes as others set it off.</summary>
public sealed class Shutter : StageThing<bool>, IEffect
{
    public required LightCurtain Curtain { get; init; }

    public void Do(Deed deed)
    {
        State = deed == Deed.Opens;
        Show();
    }

    protected override void Show() => Curtain.IsOpen = State;
}
