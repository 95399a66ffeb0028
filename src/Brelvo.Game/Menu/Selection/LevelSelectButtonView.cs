namespace Brelvo.Game.Menu.Selection;

/// <summary>A tab that comes when it makes sense to the player: after the first gameplay tutorial, and once it has something for him.</summary>
public sealed class LevelSelectButtonView : Component
{
    public bool _blockInStartGame;
    public required TabStrip _button;
    public required int _tab;
    public Func<bool> _isThere = () => true;

    public void Initialize() => InitializeBlockState();
    public void InitializeBlockState() =>
        _button.Hide(_tab, _tab != _button.Index && (_blockInStartGame && !SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED || !_isThere()));

    public void SetBlockInStartGame(bool block)
    {
        _blockInStartGame = block;
        InitializeBlockState();
    }
}

/// <summary>Looks after such tabs when their panel is first opened.</summary>
public sealed class LevelSelectButtonsWindow : Component
{
    public IReadOnlyList<LevelSelectButtonView> _levelSelectButtonViews = [];
    bool _wasInitialized;

    protected override void OnEnable() => Listen(WindowManager.OnOpenPanel, panel => { if (panel == LevelSelectorController.Panel) Initialize(); });

    public void Initialize()
    {
        if (_wasInitialized) return;
        _wasInitialized = true;
        foreach (var view in _levelSelectButtonViews) view.InitializeBlockState();
    }
}
