using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.Items;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

/// <summary>A race that goes on for ever: the camera runs along.</summary>
public sealed class RacerRoom : Room
{
    const float Speed = 26, Length = 1400;

    public override string About =>
        "others in a race: running, leaping, riding, striking, near and far; racer:back looks back at them, "
        + "racer:near/Red/storm is close to them over another colour and sky; racer:cost prints what they cost and ends";
    public override float Seconds => Choice.StartsWith("cost") ? 600 : 2.4f;

    public override void Build(Scene scene)
    {
        string[] words = Choice.Split('/');
        AddWorld(scene, Enum.TryParse<LevelColors>(words.ElementAtOrDefault(1), out var color) ? color : LevelColors.Blue);
        if (words.Length > 2) scene.Children.SelectMany(c => c.All<StageSky>()).First().Look = SkyLook.Of(words[2]);
        var (eye, look) = words[0] switch
        {
            "back" => (new Vector3(.5f, 2.2f, 13), new Vector3(0, -.1f, -1)), "near" => (new(-.5f, 1.7f, .1f), new(0, -.12f, 1)),
            "side" => (new(-6.5f, 2, 4.5f), new(1, -.12f, 0)),
            "ramp" => (new(4.4f, 2.4f, -1.4f), new(.35f, -.12f, 1)),
            _ => (new(0, 2.6f, -4), new Vector3(0, -.05f, 1)),
        };
        AddGround(scene, new(0, 0, 0), 0, 7);
        AddGround(scene, new(9, .6f, 0), 50, 11);
        AddGround(scene, new(-10, .6f, 0), -50, 11);
        Add(scene, eye, new("Camera")
        {
            LocalRotation = Compass.Look(look),
            Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        AddRacer(scene, 8, new(-1.3f, 1, 2.2f), 0);
        AddRacer(scene, 6, new(.9f, 1, 3.6f), 0, strikes: true);
        AddRacer(scene, 2, new(-2.4f, 1, 6.4f), 4);
        AddRacer(scene, 7, new(2.3f, 1, 7), 4, .55f);
        AddRacer(scene, 3, OnRamp(9, 1, 5), 0);
        AddRacer(scene, 1, OnRamp(-10, -1, 7), 0);
        AddRacer(scene, 0, OnRamp(9, 1, 24, 1.5f), 0);
        AddRacer(scene, 9, new(0, 1, 34), 4, .3f);
        AddRacer(scene, 4, OnRamp(-10, -1, 70), 0);
        AddRacer(scene, 5, new(1, 1, 120), 4, .7f);
        if (words[0] == "cost") scene.Add(new SceneObject { Components = { new Measure() } });
    }

    /// <summary>Frames with them and without them in turn, so that a slow machine is slow for both. Work done counts, not time passed.</summary>
    sealed class Measure : Component
    {
        const int Frames = 6, Rounds = 20;

        protected override void OnStart() => Run(All());

        System.Collections.IEnumerator All()
        {
            Application.FrameLimit = 0;
            yield return Wait.Seconds(2); // they have grown
            var racers = Scenes.Current.All<Runner>().Select(r => r.Object).ToList();
            var with = new List<double>();
            var without = new List<double>();
            for (int round = 0; round < Rounds * 2; round++)
            {
                foreach (var racer in racers) racer.SetActive(round % 2 == 0);
                for (int i = 0; i < 2; i++) yield return null;
                var before = Environment.CpuUsage.TotalTime;
                for (int i = 0; i < Frames; i++) yield return null;
                (round % 2 == 0 ? with : without).Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames);
            }
            double bare = without.Order().ElementAt(Rounds / 10), all = with.Order().ElementAt(Rounds / 10); // the least disturbed
            Console.WriteLine($"COST {bare:F1} ms of work a frame without racers, {all:F1} ms with {racers.Count}: {(all / bare - 1) * 100:F0} % more");
            Application.Quit();
        }
    }

    // Its face looks back to the middle.
    static void AddGround(Scene scene, Vector3 at, float slope, float width)
    {
        for (float z = -20; z < Length; z += 40)
            scene.Add(new SceneObject("Ground")
            {
                LocalPosition = at with { Z = z }, LocalRotation = Compass.Turn(0, 0, slope),
                Components =
                {
                    new MeshRenderer { Mesh = PadMesh.Build(width, 40, (int)z / 40 % 4), Material = StageMaterials.Pad() },
                    new BoxCollider { Size = new(width, 1, 40), Center = new(0, -.5f, 0) },
                },
            });
    }

    static Vector3 OnRamp(float x, int side, float z, float up = 0)
    {
        var (s, c) = MathF.SinCos(50 * MathF.PI / 180);
        return new Vector3(x, .6f, z) + new Vector3(c * side, s, 0) * up + new Vector3(-s * side, c, 0) * .5f + new Vector3(0, .5f, 0);
    }

    static void AddRacer(Scene scene, int colour, Vector3 at, float leap, float late = 0, bool strikes = false)
    {
        var light = RaceData.Of((NetworkPlayerColor)colour);
        var body = new RunnerBody(RunnerBody.Suit(FigureLook.Suit, light), light);
        Add(scene, at, body, leap, late, strikes ? body.Runner : null);
        scene.Add(new SceneObject { Components = { new Dresser { Body = body, Number = colour } } });
    }

    sealed class Dresser : Component
    {
        public required RunnerBody Body { get; init; }
        public int Number { get; init; }

        protected override void OnStart() => Run(async _ =>
        {
            var (knives, hands) = (ItemsInformationController.Asset.AllKnivesInGame, ItemsInformationController.Asset.AllHandsInGame);
            var (knife, gloves) = (knives[(Number * 13 + 7) % knives.Count], hands[(Number * 5 + 2) % hands.Count]);
            Body.Wear(await new WornMaterials(gloves).LoadMaterial(false));
            Body.Hold(knife.Model, await new WornMaterials(knife).LoadMaterial(false));
        });
    }

    static void Add(Scene scene, Vector3 at, SceneObject thing, float leap = 0, float late = 0, Runner? strikes = null) =>
        scene.Add(new SceneObject { LocalPosition = at, Components = { new Race { Leap = leap, Late = late, Strikes = strikes } }, Children = { thing } });

    /// <summary>Moves on, in leaps if it has a height for them.</summary>
    sealed class Race : Component
    {
        const float Seconds = 1.15f;

        public float Leap { get; init; }
        public float Late { get; init; }
        public Runner? Strikes { get; init; }

        Vector3 _from;
        int _strikes;

        protected override void OnStart() => _from = Object.Position;

        protected override void OnUpdate()
        {
            float time = (float)Clock.Now, at = (time / Seconds + Late) % 1;
            Object.Position = _from + new Vector3(0, Leap * 4 * at * (1 - at), time * Speed);
            if (Strikes == null || time * 1.2f < _strikes) return;
            _strikes++;
            Strikes.Strike();
        }
    }
}
