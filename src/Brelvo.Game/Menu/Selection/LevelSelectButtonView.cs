namespace Brelvo.Game.Menu.Selection;

/// <summary>A tab that opens only after the first gameplay tutorial.</summary>
public sealed class LevelSelectButtonView : Component
{
    public bool _blockInStartGame;
    public required TabStrip _button;
    public required int _tab;

    public void Initialize() => InitializeBlockState();
    public void InitializeBlockState() => _button.Bar(_tab, _blockInStartGame && !SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED);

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
