/*
 * Builds what quests place in the world as a holder with one child. The child carries the trigger,
 * the look and a beam of light, while the holder's QuestGroupState gets the child and the
 * condition under which it stands. Running through the trigger leads by way of HubDoor to
 * QuestManager, and the conditions read the quest's state from there, so nothing is remembered
 * here.
 */
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Quests;

/// <summary>What quests put into the world: the place where one begins, and what is to be picked up.</summary>
static class QuestThings
{
    /// <summary>Whoever runs through has it.</summary>
    const float Reach = 3;

    /// <summary>Stands while its step is on and the player hasn't it yet.</summary>
    public static SceneObject Collectable(QuestPlace place)
    {
        // Both lookups throw when nothing matches, so a place must name a planned quest that has a
        // step with Collect above zero.
        var quest = QuestPlan.All.Quests.First(q => q.Id == place.Quest);
        int number = quest.Steps.First(s => s.Collect > 0).Event;
        var look = HubThings.Thing($"quest {quest.Key}", () => StandMesh.BuildQuestThing(quest.Key)).Scaled(2);
        // Turns the look alone: the trigger and the beam hang on the parent and stay still.
        look.Add(new Turning { Speed = new(0, 1.2f, 0) });
        SceneObject thing = new($"{quest.Key} {place.Index}")
        {
            Tag = PlayerTrigger.SpecialTrigger,
            Components = { new SphereCollider { Radius = Reach, IsTrigger = true }, new HubDoor { Through = PickUp } },
            Children =
            {
                look,
                new SceneObject("Light")
                {
                    Components = { new Beam { To = new(0, 12, 0), HalfWidth = .8f, Material = StageMaterials.Column } },
                },
            },
        };
        // Stands while the current step collects and the bit of this place is still 0 in Mask.
        // With Mask 5 (binary 101), index 1 gives 5 >> 1 & 1 = 0 and stands, index 2 gives 1 and
        // doesn't.
        return new("Quest thing")
        {
            Components =
            {
                new QuestGroupState(thing, quests =>
                    quests.GetCurrentStep(quest.Id) is { Collect: > 0 }
                        && (quests.GetRuntimeQuestByID(quest.Id).Mask >> place.Index & 1) == 0),
            },
            Children = { thing },
        };

        void PickUp()
        {
            Sounds.PlayAt("Hit player likes reward", look);
            // Nothing is hidden here. The event carries the place's index, the same number that
            // the condition above looks up as a bit in Mask.
            QuestManager.Instance!.RaiseGameEvent(new(QuestEventType.Pickup, number, place.Index));
        }
    }

    /// <summary>A letter that begins a quest for whoever finds it.</summary>
    public static SceneObject Letter(QuestDefinition quest)
    {
        var sign = HubSigns.Floating(new Icon("quest") { Width = 120, Height = 120, Place = Anchor.Center });
        var letter = new SceneObject($"Letter of {quest.Key}")
        {
            Tag = PlayerTrigger.SpecialTrigger,
            Components =
            {
                new CapsuleCollider { Radius = 2, Height = 6, IsTrigger = true },
                new HubDoor { Through = () => QuestManager.Instance!.StartQuest(quest.Id) },
            },
            Children =
            {
                HubThings.Thing("plaque", StandMesh.BuildPlaque),
                HubThings.At(sign, new(0, 3.6f, 0)),
                new SceneObject("Light")
                {
                    Components = { new Beam { To = new(0, 14, 0), HalfWidth = 1, Material = StageMaterials.Column } },
                },
            },
        };
        // Both must hold: a quest that has left Inactive shows no letter, nor does one that can't
        // be started yet.
        return new("Quest begins")
        {
            Components =
            {
                new QuestGroupState(letter, quests =>
                    quests.GetRuntimeQuestByID(quest.Id).Status == QuestStatus.Inactive && quest.CanStartQuest),
            },
            Children = { letter },
        };
    }
}
