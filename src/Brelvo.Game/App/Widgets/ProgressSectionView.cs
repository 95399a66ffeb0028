/*
 * Shows one of three sets of objects according to the state, and passes progress to a gauge if
 * there is one.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>
/// The order matters: SetState uses the number of a state as its place in the array of lists.
/// </summary>
public enum ProgressSectionState { defaultState, canInteractState, completedState }

/// <summary>A part of some progress: under way, ready to be used, or complete.</summary>
public sealed class ProgressSectionView : Component
{
    public List<SceneObject> _defaultState = [], _canInteractState = [], _completedState = [];
    public IGauge? _collectionProgressBtSlider;

    public void SetProgress(float value) { if (_collectionProgressBtSlider != null) _collectionProgressBtSlider.Value = value; }
    public void SetSliderMaxValue(float value) { if (_collectionProgressBtSlider != null) _collectionProgressBtSlider.Max = value; }

    public void SetState(ProgressSectionState state)
    {
        List<SceneObject>[] all = [_defaultState, _canInteractState, _completedState];
        // An undefined state throws before anything is switched, so the old look stays.
        if (!Enum.IsDefined(state)) throw new ArgumentOutOfRangeException(nameof(state), state, null);
        // Everything goes off first, so an object that is in several lists still ends up on if the
        // chosen one holds it.
        foreach (var list in all) foreach (var thing in list) thing.SetActive(false);
        foreach (var thing in all[(int)state]) thing.SetActive(true);
    }
}
