using System.Text.Json.Serialization;
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Doors;

/// <summary>Opens when so many power lines are burnt.</summary>
public sealed record DoorDesign : CurtainDesign
{
    [JsonPropertyName("door")] public required int Lines { get; init; }

    public override SceneObject Build(Placed at, BuildingSite site) =>
        Hang(LevelColors.LightBlue, curtain => new DoorBlockerHandler { Curtain = curtain, Lines = Lines });

    /// <summary>Hangs the generators of each power line together, in the order of the file, and the last one to the door.</summary>
    public override void Join(SceneObject built, BuildingSite site)
    {
        List<DoorBlocker> lines = [];
        foreach (var line in site.Things.Where(t => t.What is StrikeDesign { Kind: StrikeKind.Generator }).GroupBy(t => ((StrikeDesign)t.What).Line))
        {
            PowerGenerator[] drums = [.. line.Select(t => t.Object.Get<PowerGenerator>()!)];
            if (drums.Length < 2) throw line.First().What.Fault("a power line has at least two generators");
            var wires = new DoorBlockerWire[drums.Length - 1];
            var to = built.LocalPosition + new Vector3(0, Height / 2, 0);
            for (int i = drums.Length - 1; i > 0; to = Top(drums[i]), i--)
            {
                wires[i - 1] = new(WireMesh.Arc(Top(drums[i]), to)) { PowerGenerator = drums[i], NextWire = i < wires.Length ? wires[i] : null };
                site.Under.Add(new SceneObject("Wire") { Components = { wires[i - 1] } });
            }
            lines.Add(new() { StartPowerGenerator = drums[0], Wires = wires });
        }
        if (lines.Count < Lines) throw Fault($"there are only {lines.Count} power lines");
        built.Get<DoorBlockerHandler>()!.DoorBlockers = lines;
        foreach (var line in lines) built.Add(line);
    }

    /// <summary>Where its cables hang, over the head of who strikes it.</summary>
    static Vector3 Top(PowerGenerator drum) => drum.Object.LocalPosition + new Vector3(0, drum.Get<BoxCollider>()!.Size.Y / 2 + 1, 0);
}
