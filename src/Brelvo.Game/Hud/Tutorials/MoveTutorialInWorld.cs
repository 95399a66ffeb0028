/*
 * Times how long the player has moved or stood still. Each frame adds to one timer and clears the
 * other, so only an unbroken stretch counts: by default half a second of moving hides the clue,
 * and more than 2.5 seconds of standing show it.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>Shows a clue to who stands still for long, until he moves.</summary>
public sealed class MoveTutorialInWorld : Component
{
    const float Moving = 5;

    public required SceneObject _clueGameObject { get; init; }
    /// <summary>Seconds.</summary>
    public float _moveThresoldToDisable = .5f, _noMoveTimeToShow = 2.5f;

    float _moveTimer, _noMoveTime;

    protected override void OnEnable() => _clueGameObject.SetActive(false);

    protected override void OnUpdate()
    {
        if (!Play.IsOn) return;
        var velocity = LevelController.Instance!.GetPlayerController().GetPlayerMovementValues().lastActiveVelocity;
        // Height is left out: who falls or jumps on the spot stands still, as does who moves at
        // exactly 5.
        bool moves = new Vector2(velocity.X, velocity.Z).Length() > Moving;
        (_moveTimer, _noMoveTime) = moves ? (_moveTimer + Clock.Delta, 0f) : (0f, _noMoveTime + Clock.Delta);
        if (_moveTimer >= _moveThresoldToDisable) _clueGameObject.SetActive(false);
        if (_noMoveTime > _noMoveTimeToShow) _clueGameObject.SetActive(true);
    }
}
