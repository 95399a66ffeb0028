/*
 * Passes its button's click on as the index given to Initialize, so that one listener can tell
 * several buttons apart.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>One of several numbered buttons.</summary>
public sealed class IndexButton : Component
{
    public readonly GameEvent<int> OnClick = new();

    public required Button _button;
    public required Label _indexText;

    int _index;

    protected override void OnAwake() => _button.OnClick += ButtonClick;

    public void Initialize(int index, bool interactable)
    {
        _index = index;
        // Counted from 0 but shown from 1: index 0 reads "1", and a click still raises 0.
        _indexText.Text = (index + 1).ToString();
        _button.Interactable = interactable;
    }

    public void ButtonClick() => OnClick.Raise(_index);

    protected override void OnDestroy() => OnClick.Clear();
}
