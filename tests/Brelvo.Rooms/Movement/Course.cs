using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Player;

namespace Brelvo.Rooms.Movement;

/// <summary>A player on a course, without the rest of a level. Whoever loses or reaches the end begins again at once.</summary>
public sealed class Course(LevelInformation.LevelBaseType moves, Vector3 start, float heading = 0) : Component
{
    readonly SceneObject _player = PlayerTemplate.Build();
    bool _again;

    public Player Player => _player.Get<Player>()!;
    public PlayerController Controller => _player.Get<PlayerController>()!;
    public CharacterMotor Motor => Controller.motor;

    /// <summary>What is ridden, in order, when the course is a level's stage.</summary>
    public IReadOnlyList<Surface> Road { get; private init; } = [];
    public int Losses { get; private set; }
    public int Finishes { get; private set; }

    /// <summary>A real stage, as the simple mode plays it.</summary>
    public static Course Of(string level, int index)
    {
        var design = LevelFile.Read(level, hard: false);
        var plan = CoursePlanner.Plan(design.Stages[index])[0];
        var built = StageAssembler.Build(level, index);
        var moves = level.Contains("bhop") ? LevelInformation.LevelBaseType.Bhop : LevelInformation.LevelBaseType.Surf;
        return new Course(moves, plan.Spawn, plan.SpawnHeading) { Road = plan.Road, _stage = built };
    }

    SceneObject? _stage;
    /// <summary>A built stage to play on.</summary>
    public SceneObject? Stage { init => _stage = value; }

    protected override void OnStart()
    {
        Play.IsFree = true;
        SaveSettingsValues.CONTROL_TYPE = (int)ControlType.Default;
        Object.Add(_player);
        Player.Initialize();
        BuildStage();
        Controller.SetPlayerMovementValues(LevelPlayerSettings.Read(moves).MovementValues, recoveryJump: true);
        Player.Enable();
        ToStart();
        Player.StartPlaying();
        Listen(GameEventsManager.OnLose, () => { Losses++; _again = true; });
        Listen(GameEventsManager.OnTransition, () => { Finishes++; _again = true; });
    }

    void BuildStage()
    {
        var stage = _stage?.Get<Brelvo.Game.Level.Stages.Stage>() ?? new Brelvo.Game.Level.Stages.Stage { StageBuildingConfig = StageTemplates.Config };
        if (_stage != null)
        {
            stage.PreInitialize(LevelMode.Simple);
            Object.Add(_stage);
            stage.Initialize(LevelMode.Simple, initMoneyCases: false, gameplayActivateStage: true);
            _stage.SetActive(true);
        }
        GameEventsManager.StageInstantiate(stage);
    }

    protected override void OnUpdate()
    {
        if (!_again) return;
        _again = false;
        GameEventsManager.TryAgain();
        ToStart();
    }

    void ToStart() => Player.TeleportToSpawn(start, Compass.Look(Compass.Ahead(heading)));

    /// <summary>One piece that carries the player; its size is that of the whole.</summary>
    public static SceneObject Piece(PieceKind kind, Vector3 middle, Vector3 size)
    {
        var piece = new SceneObject { LocalPosition = middle };
        StageTemplates.Of(kind)(piece).Object.LocalScale = size;
        return piece;
    }
}
