/*
 * Builds a trigger box, equally long on all sides, whose SpecialTrigger gets the lesson's name,
 * the number of losses and a standing point to teleport to.
 */
using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay;

/// <summary>An invisible zone that starts a lesson. A replay of the lesson starts "back" metres before it.</summary>
public sealed record TriggerDesign : Thing
{
    [JsonPropertyName("trigger")] public required string Lesson { get; init; }
    public float Back { get; init; }
    public float Size { get; init; } = 30;
    public int Losses { get; init; }

    public override string Happening => "entered";
    /// <summary>
    /// Back is in metres but At in parts of the span, hence the division: 20 metres on a span of
    /// 200 take .1 off At.
    /// </summary>
    public override Vector3 Other(Surface on) => on.At(At - Back / on.Span, Across, Up + 1.2f).Point;

    public override SceneObject Build(Placed at, BuildingSite site) => new(Lesson)
    {
        Tag = PlayerTrigger.SpecialTrigger,
        Components =
        {
            new BoxCollider { Size = new(Size), IsTrigger = true },
            new SpecialTrigger
            {
                TriggerName = Lesson, TeleportPoint = site.AddStandingPoint("Back to here", at.Other, at.Heading),
                StageLosesForActivate = Losses,
            },
        },
    };
}
