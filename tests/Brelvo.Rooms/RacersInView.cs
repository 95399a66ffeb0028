using System.Collections;
using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.Items;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Rooms;

/// <summary>Ten others who run before the camera, wherever it looks, as far away as one meets them in a race: what they add to the work for a frame.</summary>
public sealed class RacersInView : Component
{
    const int Unseen = 9, Frames = 6, Rounds = 24;
    const float Speed = 26;

    static readonly float[] Away = [6, 13, 22, 33, 46, 60, 76, 95, 118, 145];

    readonly List<double> _with = [], _without = [];

    /// <summary>Percent of the frame without them.</summary>
    public double More { get; private set; }
    public string Told => $"{Bare:F1} ms of work a frame without racers, {Least(_with):F1} ms with {Away.Length}: {More:F0} % more";
    double Bare => Least(_without);

    protected override void OnAwake()
    {
        for (int i = 0; i < Away.Length; i++)
        {
            var light = RaceData.Of((NetworkPlayerColor)i);
            var body = new RunnerBody(RunnerBody.Suit(FigureLook.Suit, light), light);
            Object.Add(new SceneObject
            {
                Components = { new Lap { Away = Away[i], Side = i % 3 * 2 - 2 } },
                Children = { body, new SceneObject { Components = { new Dresser { Body = body, Number = i } } } },
            });
        }
    }

    protected override void OnUpdate()
    {
        if (Camera.Main?.View is { } view) (Object.Position, Object.Rotation) = (view.Eye, Compass.Look(view.Forward));
    }

    /// <summary>Frames with them and without them in turn, so that a slow machine is slow for both. Work done counts, not time passed.</summary>
    public IEnumerator Measure()
    {
        Application.FrameLimit = 0;
        yield return Wait.RealSeconds(6); // they have grown, and the compiler is done
        for (int round = 0; round < Rounds * 2; round++)
        {
            foreach (var racer in Object.Children) racer.SetActive(round % 2 == 0);
            for (int i = 0; i < Unseen; i++) yield return null; // their trails grow
            var before = Environment.CpuUsage.TotalTime;
            for (int i = 0; i < Frames; i++) yield return null;
            (round % 2 == 0 ? _with : _without).Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames);
        }
        More = (Least(_with) / Bare - 1) * 100;
    }

    static double Least(List<double> times) => times.Order().ElementAt(Rounds / 8); // little disturbed by others

    /// <summary>Away from the camera and back again, in each round from the same place.</summary>
    sealed class Lap : Component
    {
        const float Length = 12, Frame = .04f;

        int _frames;

        public float Away { get; init; }
        public float Side { get; init; }

        protected override void OnEnable() => _frames = 0;

        protected override void OnUpdate()
        {
            var (sin, cos) = MathF.SinCos(_frames++ * Frame * Speed / Length + Away);
            Object.LocalPosition = new(Side + cos, -.5f, Away + sin * Length);
        }
    }
}

/// <summary>Gives a racer a knife and gloves; each number has others.</summary>
public sealed class Dresser : Component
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
