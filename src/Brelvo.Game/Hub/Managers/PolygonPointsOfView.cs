/*
 * Plays an endless camera tour of the views from the unlocked spyglasses that have shots.
 * PlayPointsOfView sorts them by distance from the player, settles the index and starts the Tour
 * routine, which raises the camera's priority; CloseView stops it and lowers the priority again.
 * The index outlives closing, so the next play resumes at the same place in a freshly sorted list.
 */
using System.Collections;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Managers;

/// <summary>The camera tour: it shows what can be seen from the spyglasses that the player owns, the nearest first, each again and again.</summary>
public sealed class PolygonPointsOfView : Component, IHubManager
{
    const int Showing = 14, Resting = 1;

    readonly VirtualCamera _virtualCamera = new() { Priority = Resting };
    List<ZonePointOfView> _pointOfViews = [], _sortedByDistancePointOfViews = [];
    int _currentPointOfViewIndex;
    Routine? _tour;

    public void Initialize(Polygon polygon)
    {
        _pointOfViews = [.. polygon.Zones<ZonePointOfView>()];
        Object.Add(new SceneObject("Tour") { Components = { _virtualCamera } });
    }

    public bool HasView => Unlocked.Any();
    /// <summary>
    /// A view without shots must stay out: Tour would loop over it without ever yielding.
    /// </summary>
    IEnumerable<ZonePointOfView> Unlocked => _pointOfViews.Where(z => z.IsUnlocked && z.View.Shots.Length > 0);

    public int Count => _sortedByDistancePointOfViews.Count;
    public int CurrentIndex => _currentPointOfViewIndex;
    public ZonePointOfView GetCurrentPointOfView() => _sortedByDistancePointOfViews[_currentPointOfViewIndex];

    /// <summary>False when there is nothing to show yet.</summary>
    public bool PlayPointsOfView()
    {
        var player = LevelController.Instance!.GetPlayerController().GetTransform().Position;
        _sortedByDistancePointOfViews = [.. Unlocked.OrderBy(z => Vector3.Distance(z.Object.Position, player))];
        if (Count == 0) return false;
        // Keeps a remembered index inside the new list: index 4 with 3 views becomes 2.
        _currentPointOfViewIndex = Math.Min(_currentPointOfViewIndex, Count - 1);
        _tour?.Stop();
        _tour = Run(Tour(GetCurrentPointOfView().View));
        return true;
    }

    public void CloseView()
    {
        _tour?.Stop();
        Tween.Stop(this);
        _virtualCamera.Priority = Resting;
    }

    public void NextPointOfView(int step)
    {
        // Adding Count lets a step of -1 wrap round: from 0 of 3 views, (0 - 1 + 3) % 3 = 2. Needs
        // a filled list, so play first.
        _currentPointOfViewIndex = (_currentPointOfViewIndex + step + Count) % Count;
        CloseView();
        PlayPointsOfView();
    }

    IEnumerator Tour(HubZones.View view)
    {
        _virtualCamera.Priority = Showing;
        float step = view.Seconds / view.Shots.Length;
        while (true)
            foreach (var shot in view.Shots)
            {
                _virtualCamera.Object.Position = HubPlan.FromQuay(shot.From);
                // The camera stands still at From while its gaze glides from Look to To. Twelve
                // seconds over three shots give each four.
                Tweens.Value(HubPlan.FromQuay(shot.Look), HubPlan.FromQuay(shot.To), step, _virtualCamera.Object.LookAt).For(this).Play(this);
                yield return Wait.Seconds(step);
            }
    }
}
