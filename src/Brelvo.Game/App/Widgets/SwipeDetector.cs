/*
 * Follows the touches frame by frame and raises one of four events once a finger has gone far
 * enough from where it began. OnUpdate keeps the positions and the phase, CheckSwipe measures and
 * decides. Nothing is followed while the panel is unseen.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>Hears one swipe in each gesture of a finger, while its panel is seen.</summary>
public sealed class SwipeDetector : CanvasGroupVisibilityChecker
{
    public readonly GameEvent OnRightSwipe = new(), OnLeftSwipe = new(), OnUpSwipe = new(), OnDownSwipe = new();

    /// <summary>Pixels.</summary>
    public float _swipeThresold = 215;

    /// <summary>
    /// _fingerUp holds where the gesture began, _fingerDown the latest position.
    /// </summary>
    Vector2 _fingerDown, _fingerUp;
    bool _isSwiped;

    protected override void OnEnable() => Touches.IsTracked = true;

    protected override void OnUpdate()
    {
        if (Touches.Active.Length == 0 || !IsVisible()) return;
        foreach (var touch in Touches.Active)
        {
            _fingerDown = touch.Position;
            if (touch.Phase == TouchPhase.Began) _fingerUp = _fingerDown;
            if (touch.Phase is TouchPhase.Moved or TouchPhase.Ended) CheckSwipe();
            // Only after the check, so that the end of a gesture that has already swiped can't
            // raise a second one.
            if (touch.Phase == TouchPhase.Ended) _isSwiped = false;
        }
    }

    void CheckSwipe()
    {
        var way = _fingerDown - _fingerUp;
        float dx = MathF.Abs(way.X), dy = MathF.Abs(way.Y);
        // An exact diagonal has no direction. At 215, a way of (230, 50) is a right swipe, (200,
        // 50) none yet.
        if (_isSwiped || dx == dy || MathF.Max(dx, dy) <= _swipeThresold) return;
        var (swipe, name) = dy > dx ? way.Y < 0 ? (OnUpSwipe, "UP") : (OnDownSwipe, "Down") : way.X > 0 ? (OnRightSwipe, "Right") : (OnLeftSwipe, "Left");
        _isSwiped = true;
        DebugLog.Write("Swipe " + name);
        swipe.Raise();
        _fingerUp = _fingerDown;
    }

    protected override void OnDisable()
    {
        foreach (var swipe in (GameEvent[])[OnRightSwipe, OnLeftSwipe, OnUpSwipe, OnDownSwipe]) swipe.Clear();
    }
}
