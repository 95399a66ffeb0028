using Brelvo.Game.App.Settings;
using Brelvo.Game.Core;
using Brelvo.Game.Core.Saves;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Rooms.Movement;

/// <summary>A player on a course, without the rest of a level. Whoever loses begins again at once.</summary>
public sealed class Course : Component
{
    readonly SceneObject _player = PlayerTemplate.Build();
    readonly Vector3 _start;
    readonly float _heading;
    readonly LevelInformation.LevelBaseType _moves;

    public Player Player => _player.Get<Player>()!;
    public PlayerController Controller => _player.Get<PlayerController>()!;

    /// <param name="heading">Degrees to the right of z.</param>
    public Course(LevelInformation.LevelBaseType moves, Vector3 start, float heading = 0) => (_moves, _start, _heading) = (moves, start, heading);

    protected override void OnStart()
    {
        Play.IsFree = true;
        SaveSettingsValues.CONTROL_TYPE = (int)ControlType.Default;
        Object.Add(_player);
        Player.Initialize();
        Controller.SetPlayerMovementValues(LevelPlayerSettings.Read(_moves).MovementValues, recoveryJump: true);
        GameEventsManager.StageInstantiate(new Stage { StageBuildingConfig = StageTemplates.Config });
        Player.Enable();
        Player.TeleportToSpawn(_start, Quaternion.CreateFromYawPitchRoll(_heading * MathF.PI / 180, 0, 0));
        Player.StartPlaying();
        Listen(GameEventsManager.OnLose, () => _again = true);
        Listen(GameEventsManager.OnTransition, () => _again = true);
    }

    bool _again;

    protected override void OnUpdate()
    {
        if (!_again) return;
        _again = false;
        GameEventsManager.TryAgain();
        Player.TeleportToSpawn(_start, Quaternion.CreateFromYawPitchRoll(_heading * MathF.PI / 180, 0, 0));
    }

    /// <summary>One piece that carries the player; its size is that of the whole.</summary>
    public static SceneObject Piece(PieceKind kind, Vector3 middle, Vector3 size, Quaternion rotation)
    {
        var piece = new SceneObject { LocalPosition = middle, LocalRotation = rotation };
        StageTemplates.Of(kind)(piece).Object.LocalScale = size;
        return piece;
    }
}
