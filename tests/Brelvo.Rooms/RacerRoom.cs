/*
 * Shows ten racers who run on at one speed with the camera among them, or measures what racers
 * cost. For the show, Build lays three strips of ground and hangs the camera and each racer under
 * a carrier with a Race component, which moves them from the shared clock. For "cost" it assembles
 * a stage of a level instead and leaves the work to RacersInView, whose result Teller prints
 * before it quits.
 */
using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

/// <summary>A race that goes on for ever: the camera runs along.</summary>
public sealed class RacerRoom : Room
{
    /// <summary>
    /// Units a second and units of ground: at this speed the strips last for about 53 seconds, so a
    /// longer run needs a greater Length.
    /// </summary>
    const float Speed = 26, Length = 1400;

    public override string About =>
        "others in a race: running, leaping, riding, striking, being struck, near and far; racer:back looks back at them, "
        + "racer:near/Red/storm is close to them over another colour and sky; racer:cost prints what they cost and ends";
    /// <summary>
    /// The measurement ends the application by itself, so its limit only has to be long enough not
    /// to cut it off.
    /// </summary>
    public override float Seconds => Choice.StartsWith("cost") ? 600 : 2.4f;

    public override void Build(Scene scene)
    {
        string[] words = Choice.Split('/');
        // A missing or unknown colour falls back to blue instead of ending in an error.
        AddWorld(scene, Enum.TryParse<LevelColors>(words.ElementAtOrDefault(1), out var color) ? color : LevelColors.Blue);
        // The sky comes into the scene with AddWorld, so this has to follow it.
        if (words.Length > 2) scene.Children.SelectMany(c => c.All<StageSky>()).First().Look = SkyLook.Of(words[2]);
        if (words[0] == "cost")
        {
            BuildCost(scene);
            return;
        }
        var (eye, look) = words[0] switch
        {
            "back" => (new Vector3(.5f, 2.2f, 13), new Vector3(0, -.1f, -1)),
            "near" => (new(-.5f, 1.7f, .1f), new(0, -.12f, 1)),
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
        AddRacer(scene, 8, new(-1.3f, 1, 2.2f), 0, does: runner => runner.Flinch());
        AddRacer(scene, 6, new(.9f, 1, 3.6f), 0, does: runner => runner.Strike());
        AddRacer(scene, 2, new(-2.4f, 1, 6.4f), 4);
        AddRacer(scene, 7, new(2.3f, 1, 7), 4, .55f);
        AddRacer(scene, 3, OnRamp(9, 1, 5), 0);
        AddRacer(scene, 1, OnRamp(-10, -1, 7), 0);
        AddRacer(scene, 0, OnRamp(9, 1, 24, 1.5f), 0);
        AddRacer(scene, 9, new(0, 1, 34), 4, .3f);
        AddRacer(scene, 4, OnRamp(-10, -1, 70), 0);
        AddRacer(scene, 5, new(1, 1, 120), 4, .7f);
    }

    /// <summary>In a full stage of a level, as in a race.</summary>
    static void BuildCost(Scene scene)
    {
        const string level = "levels/2001-bhop-easy-1.jsonc";
        var stage = StageAssembler.Build(level, 0);
        // The same stage is planned a second time, only to find a point on its road for the
        // camera.
        var start = CoursePlanner.Plan(LevelFile.Read(level, hard: false).Stages[0])[0].Road[0].At(.3f, 0, 2).Point;
        stage.All<Stage>().First().Initialize(LevelMode.Simple, initMoneyCases: true, gameplayActivateStage: false);
        scene.Add(new SceneObject("Levels") { Components = { new LevelsHandler() } });
        scene.Add(stage);
        scene.Add(new SceneObject("Camera") { LocalPosition = start, Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } } });
        scene.Add(new SceneObject("Racers") { Components = { new RacersInView(), new Teller() } });
    }

    /// <summary>
    /// Shares its object with RacersInView, which Get relies on. Told is read only after Measure
    /// has run through, because the samples and the percentage are not there before.
    /// </summary>
    sealed class Teller : Component
    {
        protected override void OnStart() => Run(Tell());

        System.Collections.IEnumerator Tell()
        {
            var racers = Get<RacersInView>()!;
            yield return racers.Measure();
            Console.WriteLine($"COST {racers.Told}");
            Application.Quit();
        }
    }

    // Its face looks back to the middle.
    static void AddGround(Scene scene, Vector3 at, float slope, float width)
    {
        // Centres run from -20 to 1380 in steps of 40, the length of a piece, so they join without
        // gaps. The integer division cuts towards zero: -20 and 20 both give mesh 0, 60 gives 1,
        // and the index is never negative.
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

    /// <summary>
    /// A place half a unit off the face of a side strip and another half unit higher; "up" slides
    /// it along the slope. The angle of 50 degrees and the height .6 repeat those given to
    /// AddGround and must change with them. OnRamp(9, 1, 5) gives about (8.62, 1.42, 5); side -1
    /// mirrors the slope for the left strip.
    /// </summary>
    static Vector3 OnRamp(float x, int side, float z, float up = 0)
    {
        var (s, c) = MathF.SinCos(50 * MathF.PI / 180);
        return new Vector3(x, .6f, z) + new Vector3(c * side, s, 0) * up + new Vector3(-s * side, c, 0) * .5f + new Vector3(0, .5f, 0);
    }

    /// <summary>
    /// The colour number also picks knife and gloves through the Dresser. The runner is looked up
    /// only when a deed falls due, not while the scene is built.
    /// </summary>
    static void AddRacer(Scene scene, int colour, Vector3 at, float leap, float late = 0, Action<Runner>? does = null)
    {
        var light = RaceData.Of((NetworkPlayerColor)colour);
        var body = new RunnerBody(RunnerBody.Suit(FigureLook.Suit, light), light);
        Add(scene, at, body, leap, late, () => does?.Invoke(body.Runner));
        scene.Add(new SceneObject { Components = { new Dresser { Body = body, Number = colour } } });
    }

    /// <summary>
    /// The carrier moves and the thing keeps its place below it, so the camera and the racers hold
    /// their distances along the way.
    /// </summary>
    static void Add(Scene scene, Vector3 at, SceneObject thing, float leap = 0, float late = 0, Action? does = null) =>
        scene.Add(new SceneObject { LocalPosition = at, Components = { new Race { Leap = leap, Late = late, Does = does } }, Children = { thing } });

    /// <summary>Moves on, in leaps if it has a height for them.</summary>
    sealed class Race : Component
    {
        /// <summary>
        /// The time of one leap, in which a racer covers 26 * 1.15 = 29.9 units.
        /// </summary>
        const float Seconds = 1.15f;

        public float Leap { get; init; }
        public float Late { get; init; }
        /// <summary>Now and then.</summary>
        public Action? Does { get; init; }

        /// <summary>
        /// Where the carrier stood at the start; each position is worked out from here, so no
        /// rounding adds up from frame to frame.
        /// </summary>
        Vector3 _from;
        int _deeds;

        protected override void OnStart() => _from = Object.Position;

        protected override void OnUpdate()
        {
            // "at" runs from 0 to 1 within a leap, and Late shifts it by a part of one. The curve
            // 4 * at * (1 - at) is 0 at both ends and 1 in the middle: with Leap 4, at = .25 gives
            // a height of 3.
            float time = (float)Clock.Now, at = (time / Seconds + Late) % 1;
            Object.Position = _from + new Vector3(0, Leap * 4 * at * (1 - at), time * Speed);
            // The first deed comes with the first update, the next ones at .83 and 1.67 seconds.
            // At most one is done in an update, so after a long frame the rest follow one by one.
            if (Does == null || time * 1.2f < _deeds) return;
            _deeds++;
            Does();
        }
    }
}
