using System.Collections;

namespace Brelvo.Game.App.Widgets;

/// <summary>Base of panels that show changing values: they refresh only while the player can see them.</summary>
public class CanvasGroupVisibilityChecker : Component
{
    /// <summary>A group fainter than this counts as hidden.</summary>
    const float LeastAlpha = .25f;
    const float SecondsBetweenLooks = 1;

    /// <summary>The fade groups above the panel, nearest first. They are collected once.</summary>
    readonly List<FadeGroup> _parentCanvasGroupsList = [];
    bool _firstCheckForceTrue, _visibilityInitialized;

    /// <param name="firstCheckForceTrue">For a panel that draws its first values before it has faded in: the first question is answered with yes.</param>
    public void InitializeCanvasGroupVisibilityChecker(bool firstCheckForceTrue)
    {
        if (_visibilityInitialized) return;
        _firstCheckForceTrue = firstCheckForceTrue;
        for (var above = Object.Parent; above != null; above = above.Parent)
            if (above.TryGet<FadeGroup>(out var group)) _parentCanvasGroupsList.Add(group);
        _visibilityInitialized = true;
    }

    public bool IsVisible()
    {
        InitializeCanvasGroupVisibilityChecker(false);
        if (_firstCheckForceTrue) { _firstCheckForceTrue = false; return true; }
        if (!Object.IsActive) return false;
        foreach (var group in _parentCanvasGroupsList) if (!group.Object.IsActive || group.Alpha < LeastAlpha) return false;
        return true;
    }

    /// <summary>
    /// Calls back when the panel comes into sight: each time, or only once and then at once if it is seen already. Start it each time the
    /// panel is enabled.
    /// </summary>
    public void CacheVisible(Action callback, bool isInfinityCheck) => Run(CheckVisibleRoutine(callback, isInfinityCheck));

    public IEnumerator CheckVisibleRoutine(Action callback, bool isInfinityCheck)
    {
        bool lastVisible = IsVisible();
        while (isInfinityCheck || !lastVisible)
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            bool visible = IsVisible();
            if (isInfinityCheck && visible && !lastVisible) callback();
            lastVisible = visible;
        }
        callback();
    }
}
