using Brelvo.Game.Gameplay.Curtains;

namespace Brelvo.Game.Gameplay.Doors;

/// <summary>A curtain that is fed by power lines. It shows how much is left, and opens when enough of them are burnt.</summary>
public sealed class DoorBlockerHandler : Component
{
    int _shown = -1;

    public required LightCurtain Curtain { get; init; }
    public required int Lines { get; init; }
    public IReadOnlyList<DoorBlocker> DoorBlockers { get; set; } = [];

    // A retry and a checkpoint change the wires too, each in its own turn.
    protected override void OnUpdate()
    {
        int burnt = 0;
        foreach (var line in DoorBlockers) if (line.BlockDisabled) burnt++;
        if (burnt != _shown) UpdateBlock(burnt);
    }

    void UpdateBlock(int burnt)
    {
        if (burnt > _shown && _shown >= 0) Sounds.Play("Destroy electricity");
        _shown = burnt;
        Curtain.IsOpen = burnt >= Lines;
        Curtain.Sign = $"{AbbrevationUtility.AbbreviateAccurateNumber(100 - 100f * burnt / Lines, "F0")}%";
    }
}
