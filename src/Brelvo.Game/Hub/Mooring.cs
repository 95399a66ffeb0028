using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub;

/// <summary>
/// The harbour has edges and much to read, and players run by themselves. So whoever was set down there, has closed a window or
/// pulls back stands and looks about until he goes on.
/// </summary>
public sealed class Mooring : Component
{
    readonly PlayerActions _input = new();
    readonly Canvas _hint = new()
    {
        ActiveSelf = false, FollowsInterfaceSize = true,
        Children =
        {
            new Row
            {
                Gap = Theme.Space.X2, Place = new(Anchor.Bottom, 0, -132),
                Children = { new KeyCaps(Key.W, Key.PadSouth), new Label("hub.run") { Style = Theme.Type.Label, HasShadow = true } },
            },
        },
    };
    bool _holds;
    PolygonUpgradeZone? _new;

    static PlayerController? Player => LevelController.InstanceOrNone?.GetPlayerController() as PlayerController;

    protected override void OnAwake() => Object.Add(_hint);

    protected override void OnEnable()
    {
        _input.Move.Enable(Life);
        Listen(
            [
                GameEventsManager.OnStageInstantiated,
                GameEventsManager.OnRestart,
                GameEventsManager.OnCollectTeleportToSpawn,
                GameEventsManager.OnDisablePermanentPause,
            ],
            Hold, Turn.Service);
        Listen(GameEventsManager.OnCollectTeleportToCustomPoint, _ => Hold(), Turn.Service);
        Listen(GameEventsManager.OnStartPolygonRunChallenge, () => _holds = false); // the gate of a course sets him down to run
        Listen(Polygon.OnBoughtUpgrade, upgrade => { StepBack(upgrade.Object.Position, upgrade.Info.IsOrnament ? 7 : 12); _new = upgrade; });
        Listen(GameEventsManager.OnDisablePermanentPause, LookAtNew, Turn.Service);
        Listen(PlayerInput.OnJump, LetGo);
    }

    void Hold() => _holds = true;

    /// <summary>Whoever has bought something sees the whole of it.</summary>
    static void StepBack(Vector3 thing, float away)
    {
        if (Player is not { } player) return;
        var place = player.motor.Position;
        place += (place - thing).Flat() * (away - Vector3.Distance(place, thing));
        if (!HubPlan.Islands.Any(i => i.Carries(place))) return;
        player.motor.SetPosition(place);
        player.ResetLastPosition(); // or it would be his fastest run ever
    }

    /// <summary>A sky hangs where the eclipse stands; all else stands in its ring, or the ornaments say where.</summary>
    void LookAtNew()
    {
        if (_new is { Info.IsOrnament: false } upgrade && Player is { } player)
            LookAt(
                upgrade.Info.Is == "sky"
                    ? player.camera.Object.Position + StageSky.Direction
                    : upgrade.Object.Position + Vector3.UnitY * 2.4f);
        _new = null;
    }

    /// <summary>Turns the player's view there.</summary>
    internal static void LookAt(Vector3 place)
    {
        if (Player is { } player) player.camera.SetRotation(Compass.Look(place - player.camera.Object.Position));
    }

    void LetGo()
    {
        if (!_holds) return;
        _holds = false;
        Player?.SetStartSpeed();
    }

    /// <summary>Whoever steers by keys stops without it.</summary>
    bool PullsBack => _input.Move.Value.Y < -.5f && PlayerControlSettingsManager.GetCurrentControlType() == ControlType.Default;

    protected override void OnFixedStep()
    {
        if (!Play.IsOn || Player is not { } player) return;
        if (PullsBack && HubPlan.Islands.Any(i => i.Carries(player.motor.Position))) Hold();
        if (!_holds) return;
        if (_input.Move.Value != default && !PullsBack) { LetGo(); return; }
        player.ResetMovementElements();
        player.SetCurrentSpeed(0);
    }

    protected override void OnUpdate() => _hint.ActiveSelf = _holds && Play.IsOn;
}
