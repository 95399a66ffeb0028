/*
 * Waits for each stage of a run to be built and adds the things of those quests whose current step
 * collects. QuestPlan names the places, CoursePlanner gives the road to measure them on, and
 * QuestThings builds what is laid there.
 */
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Hub.Quests;

/// <summary>Lays what quests ask for into the stages of other levels, while the player looks for it.</summary>
public sealed class QuestThingsInLevels : Component
{
    protected override void OnEnable() => Listen(GameEventsManager.OnStageInstantiated2, Lay);

    static void Lay(Stage stage)
    {
        if (Play.Run is not { } run || QuestManager.InstanceOrNone is not { } quests) return;
        // Places count stages from 1, the run from 0.
        int number = run.GetStageIndex(stage) + 1;
        List<QuestPlace> places =
            [.. QuestPlan.All.PlacesIn(run.GetLevelInformation()).Where(p => p.Stage == number && quests.GetCurrentStep(p.Quest) is { Collect: > 0 })];
        // Leaves before the level file is read and planned for nothing.
        if (places.Count == 0) return;
        var road = CoursePlanner.Plan(LevelFile.Read(LevelCatalogue.All.FileOf(run.GetLevelInformation()), hard: false).Stages[number - 1])[0].Road;
        // Surfaces count from 1 as well: surface 3 is road[2].
        foreach (var place in places)
            stage.Object.Add(HubThings.At(
                QuestThings.Collectable(place), road[place.Surface - 1].At(place.At, place.Across, place.Up).Point));
    }
}
