using Brelvo.Game.World;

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

    /// <summary>What the nine show, from left to right.</summary>
    public static readonly string[] Showcases = ["research", "time", "items", "levels", "coins", "secrets", "achievements", "trophies", "rewards"];

    /// <param name="figures">One for each that is open; a shut one has none.</param>
    public static SceneObject Build(IReadOnlyList<string?> figures)
    {
        var room = new SceneObject("Lobby") { Children = { HubThings.Thing("balcony", () => MeshBuilder.Build(AddBalcony)) } };
        room.Add(new SceneObject("Floor") { LocalPosition = new(0, .05f, 0), Components = { new MeshRenderer { Mesh = MeshBuilder.Build(AddFloor), Material = StageMaterials.Pad() } } });
        for (int i = 0; i < Showcases.Length; i++)
        {
            float heading = First + i * Step;
            bool isOpen = figures[i] != null;
            var frame = HubThings.Thing($"showcase {isOpen}", () => BoardMesh.BuildShowcase(isOpen));
            frame.LocalPosition = Compass.Ahead(heading) * Radius + Vector3.UnitY * 1.02f;
            frame.LocalRotation = Compass.Turn(heading + 180, -11);
            frame.LocalScale = new(Size);
            if (isOpen) frame.Add(HubSigns.InShowcase(Showcases[i], figures[i]!));
            room.Add(frame);
        }
        return room;
    }

    static void AddFloor(MeshBuilder mesh) => mesh.Face(Paint.Surface(1, .4f), true, Craft.Circle(Radius - .1f, 0, 24));

    static void AddBalcony(MeshBuilder mesh)
    {
        mesh.Turn(40, (-3.2f, 3, Craft.Stone), (-.7f, Radius + .5f, Craft.Stone), (-.1f, Radius + 1, Craft.Lacquer), (0, Radius + .9f, Craft.Brass), (.02f, Radius - .3f, Craft.Lacquer), (.03f, .02f, Craft.Lacquer));
        // The parapet, as far round as one can see.
        Vector3[] Arc(float radius, float y) => [.. Enumerable.Range(0, 29).Select(i => Compass.Ahead(-56 + i * 4) * radius + Vector3.UnitY * y)];
        mesh.Strip(Craft.Lacquer, false, Arc(Radius + .1f, 0), Arc(Radius + .35f, 1.55f));
        mesh.Strip(Craft.Brass, false, Arc(Radius + .3f, 1.55f), Arc(Radius + .65f, 1.58f));
        mesh.Strip(Craft.Glow, false, Arc(Radius + .06f, .12f), Arc(Radius + .1f, .2f));
        mesh.Strip(Craft.Stone, false, Arc(Radius + .65f, 1.58f), Arc(Radius + .8f, 0));
    }
}
