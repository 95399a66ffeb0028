using Brelvo.Game.Cases;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Hub.Look;

/// <summary>
/// The room from which the menu looks at the harbour: a round balcony with nine showcases on its parapet. Its origin lies on
/// the floor below the eye.
/// </summary>
public static class HubLobby
{
    public const float Eye = 3.3f;
    /// <summary>Degrees between two showcases. The first three stand behind the menu's buttons and are seen when these go.</summary>
    const float Step = 10.4f, First = -41;
    const float Radius = 10.5f, Size = .53f;

    /// <summary>A ramp in the sky between the eclipse and what the menu shows at the right, one face toward the balcony.</summary>
    static readonly RidgePoint[] Ramp = [RampPoint(25.2f, 122, 36), RampPoint(27.2f, 126, 39), RampPoint(29.2f, 132, 44), RampPoint(31, 140, 51)];

    static RidgePoint RampPoint(float heading, float away, float up) => new(Compass.Ahead(heading) * away + Vector3.UnitY * up);

    public static SceneObject Build()
    {
        MeshRenderer floor = new() { Mesh = MeshBuilder.Build(AddFloor) }, ramp = new() { Mesh = RampMesh.Build(Ramp, 9, 50, 1) };
        return new("Lobby")
        {
            Components = { new ViewPatternWorld { ViewSurfPatterns = ramp, ViewBhopPatterns = floor } },
            Children =
            {
                HubThings.Thing("balcony", () => MeshBuilder.Build(AddBalcony)),
                // Beyond the nine that tell something the parapet goes on with shut ones, for very wide screens.
                new[] { -2, -1, 9, 10, 11 }.Select(number => Showcase(number, [])),
                new SceneObject("Floor") { LocalPosition = new(0, .05f, 0), Components = { floor } },
                new SceneObject("Ramp") { Components = { ramp } },
            },
        };
    }

    /// <param name="number">Counted from the left, from 0.</param>
    /// <param name="figures">Without any it is shut.</param>
    public static SceneObject Showcase(int number, Widget[] figures)
    {
        bool isOpen = figures.Length > 0;
        float heading = First + number * Step;
        var frame = HubThings.Thing($"showcase {isOpen}", () => BoardMesh.BuildShowcase(isOpen));
        (frame.LocalPosition, frame.LocalRotation, frame.LocalScale) =
            (Compass.Ahead(heading) * Radius + Vector3.UnitY * 1.02f, Compass.Turn(heading + 180, -11), new(Size));
        if (isOpen)
        {
            var column = new Column { Gap = 8, Place = Anchor.Center, Across = Align.Center };
            column.Children.Add(figures);
            frame.Add(HubSigns.InShowcase(column));
        }
        return frame;
    }

    static void AddFloor(MeshBuilder mesh) => mesh.Face(Paint.Surface(1, .4f), true, Craft.Circle(Radius - .1f, 0, 24));

    static void AddBalcony(MeshBuilder mesh)
    {
        mesh.Turn(
            40, (-3.2f, 3, Craft.Stone), (-.7f, Radius + .5f, Craft.Stone), (-.1f, Radius + 1, Craft.Lacquer),
            (0, Radius + .9f, Craft.Brass), (.02f, Radius - .3f, Craft.Lacquer), (.03f, .02f, Craft.Lacquer));
        // The parapet, as far round as one can see.
        Vector3[] Arc(float radius, float y) => [.. Enumerable.Range(0, 39).Select(i => Compass.Ahead(-68 + i * 4) * radius + Vector3.UnitY * y)];
        mesh.Strip(Craft.Lacquer, false, Arc(Radius + .1f, 0), Arc(Radius + .35f, 1.55f));
        mesh.Strip(Craft.Brass, false, Arc(Radius + .3f, 1.55f), Arc(Radius + .65f, 1.58f));
        mesh.Strip(Craft.Glow, false, Arc(Radius + .06f, .12f), Arc(Radius + .1f, .2f));
        mesh.Strip(Craft.Stone, false, Arc(Radius + .65f, 1.58f), Arc(Radius + .8f, 0));
    }
}
