using Brelvo.Game.Hub.Look;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hub.Quests;

/// <summary>The harbour's side of the quests: where they begin, what lies about for them, and who tells them on which island the player is.</summary>
public sealed class HubQuests : Component
{
    const string Scanners = "scanners";
    const int FirstQuest = 1;
    /// <summary>Metres from a letter to the next thing.</summary>
    const float FreeRoom = 9;

    Surface? _island;

    /// <summary>It stands in the run only: behind the menu nobody begins a quest.</summary>
    public static SceneObject Build()
    {
        var quests = new SceneObject("Quests") { Components = { new HubQuests() } };
        foreach (var (spot, place) in HubPlan.Spots)
        {
            if (spot.Id == Scanners) quests.Add(HubThings.At(Scanner(), place, spot.Heading));
            if (QuestPlan.All.Places.FirstOrDefault(p => p.Spot == spot.Id) is { } found) quests.Add(HubThings.At(QuestThings.Collectable(found), place));
        }
        foreach (var quest in QuestPlan.All.Quests.Where(q => q.Starts != Scanners))
            quests.Add(HubThings.At(QuestThings.Letter(quest), FreePlace(HubPlan.Stage.Island(quest.Starts))));
        return quests;
    }

    /// <summary>Whoever walks through has been counted.</summary>
    static SceneObject Scanner()
    {
        var scanner = HubThings.Thing("scanner", StandMesh.BuildScanner).Scaled(1.7f);
        scanner.Add(new SceneObject("Through")
        {
            Tag = PlayerTrigger.SpecialTrigger, LocalPosition = new(0, 1.8f, 0),
            Components = { new BoxCollider { Size = new(4, 3.6f, .6f), IsTrigger = true }, new HubDoor { Through = Count } },
        });
        return scanner;

        static void Count()
        {
            QuestManager.Instance!.StartQuest(FirstQuest);
            QuestManager.Instance!.RaiseGameEvent(new(QuestEventType.EnterZone, QuestPlan.All.Zones[Scanners]));
        }
    }

    static Vector3 FreePlace(Surface island) =>
        (from away in Enumerable.Range(0, 12)
         from turn in Enumerable.Range(0, 12)
         let place = island.Middle + Compass.Ahead(turn * 30) * away * 2
         where HubPlan.Stage.Things.TrueForAll(t => Vector3.Distance(t.Position, place) > FreeRoom)
         select place).FirstOrDefault(island.Middle);

    // Also when the player was there already: a step may have just begun to wait for it.
    protected override void OnFixedStep()
    {
        if (!Play.IsOn || QuestManager.InstanceOrNone is not { } quests) return;
        var place = LevelController.Instance!.GetPlayerController().GetTransform().Position;
        if (_island?.Carries(place) != true) _island = HubPlan.Islands.FirstOrDefault(i => i.Carries(place));
        if (_island != null) quests.RaiseGameEvent(new(QuestEventType.EnterZone, QuestPlan.All.Zones[_island.Name!]));
    }
}
