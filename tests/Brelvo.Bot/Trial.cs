using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Bot;

/// <summary>How an attempt at a stage ended.</summary>
/// <param name="Surface">The last one that carried the player, counted from 0.</param>
/// <param name="End">Where he was lost, or passed the gate, and how fast he was there.</param>
sealed record Outcome(bool Passed, float Seconds, int Surface, Vector3 End, float Speed)
{
    /// <summary>Which things came within reach of the knife.</summary>
    public IReadOnlySet<int> Taken { get; init; } = new HashSet<int>();
    public Vector3[] Path { get; init; } = [];
    /// <summary>Seconds by which each curtain on the way was open before the player.</summary>
    public (CurtainDesign Curtain, float Margin)[] Curtains { get; init; } = [];
    public IReadOnlyDictionary<int, float> Times { get; init; } = new Dictionary<int, float>();
    public int Shots { get; init; }
    public bool IsShot { get; init; }
    public bool IsShut { get; init; }
    /// <summary>Metres between the player and the lava where they were nearest.</summary>
    public float Heat { get; init; }
}

/// <summary>One stage in the real game scene, without a window, to be tried as often as needed.</summary>
sealed class Trial
{
    const float LongestTry = 90;

    bool _lost, _passed, _tested;

    static PlayerController Player => (PlayerController)LevelController.Instance!.GetPlayerController();

    readonly Witness _witness;
    readonly LavaFloor? _lava;

    /// <param name="things">What stands there and is worth a look.</param>
    public Trial(LevelInformation level, int stage, IReadOnlyList<Placed>? things = null)
    {
        // The stage twice: so its gate leads on, and the level is never won.
        RealGame.Open(new()
        {
            LevelName = "Trial", LevelNumber = -1, Mode = level.Mode, LevelBase = level.LevelBase, LevelMusicPlaylist = level.LevelMusicPlaylist,
            StageReferences = [level.StageReferences[stage], level.StageReferences[stage]], MenuLevelReward = level.MenuLevelReward,
        });
        GameEventsManager.OnLose.Add(() => _lost = true);
        GameEventsManager.OnTransition.Add(() => _passed = true);
        GameEventsManager.OnCollectTeleportToSpawn.Add(() => _passed = true); // a gate that leads round again
        var built = LevelController.Instance!.GetGameData().GetCurrentStage()!.Object;
        _witness = new(things ?? [], Player, built);
        _lava = built.All<LavaFloor>().FirstOrDefault(l => l.Object.IsActive);
    }

    /// <summary>Changes how the player moves, as an endless run does.</summary>
    public Action<PlayerController>? Grow { get; set; }
    /// <summary>A push to try at the end of the first ramp.</summary>
    public string? Test { get; set; }

    /// <param name="speed">With which the player comes into the stage.</param>
    public Outcome Run(Plan plan, float speed, Hand hand = default)
    {
        RealGame.Restart();
        Grow?.Invoke(Player);
        Player.SetCurrentSpeed((int)speed);
        (_lost, _passed, _tested) = (false, false, false);

        _witness.Begin();
        var path = new List<Vector3>();
        var pilot = new Pilot(plan, hand, _witness);
        var place = Player.motor.Position;
        float seconds = 0, fastest = speed, heat = 999;
        for (; seconds < LongestTry && !_lost && !_passed; seconds += Clock.FixedStep)
        {
            (place, fastest) = (Player.motor.Position, Player.movementValues.currentSpeed);
            path.Add(place);
            pilot.Steer(Player);
            _witness.Step();
            if (_lava != null) heat = MathF.Min(heat, place.Y - _lava.Object.Position.Y);
            if (Test != null && MathF.Max(place.X, place.Z) > 180.5f && !_tested) { _tested = true; Player.AddMovementElement(Boosts.Get(Test)); }
            RealGame.Frame();
        }
        pilot.LetGo();
        return new(_passed, seconds, pilot.Surface, place, fastest)
        {
            Taken = _witness.Times.Keys.ToHashSet(), Path = [.. path],
            Curtains = [.. _witness.Curtains()], Times = new Dictionary<int, float>(_witness.Times),
            Shots = _witness.Shots, IsShot = _witness.IsShot, IsShut = _witness.IsShut, Heat = heat,
        };
    }
}
