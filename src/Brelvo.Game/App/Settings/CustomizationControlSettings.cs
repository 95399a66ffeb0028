/*
 * Builds one draggable handle for each part of the layout, and a panel with a scale slider and the
 * buttons. Open loads the stored places into the handles; dragging, arrow keys and the slider then
 * change only the handles. A handle reports a choice through its DragUI's OnSelect, which leads to
 * SelectTransform, and this decides what the slider scales. SaveSettings writes places and scales
 * to the store; Close alone does not, and the next Open loads the stored ones again.
 */
namespace Brelvo.Game.App.Settings;

/// <summary>The layout editor: the player drags the parts of the heads-up display to where he wants them, and scales the chosen one.</summary>
public sealed class CustomizationControlSettings : Layer, IFocusHolder, IClosesFirst, IShortcuts
{
    /// <summary>
    /// One for each part, in the order of HudLayout.Parts, which is also the order in which Hear
    /// steps through them.
    /// </summary>
    public readonly List<DragUI> _dragUiElements = [];

    /// <summary>Called with true when the world should be seen behind the parts, with false afterwards.</summary>
    public Action<bool>? OnUncover { get; set; }

    readonly Display _display = new();
    readonly Slider _sliderScale;
    readonly Panel _panel;
    /// <summary>
    /// Null until the first choice; the slider is hidden until then, so UpdateScale may count on
    /// it.
    /// </summary>
    DragUI? _targetTransform;
    Control? _opener;
    bool _isInitialized;

    public Control? FirstFocus { get; }
    public Control? LastFocus { get; set; }

    public CustomizationControlSettings()
    {
        CatchesPointer = true;
        ActiveSelf = false;
        Add(_display);
        foreach (var part in HudLayout.Parts) AddHandle(part);
        _sliderScale = new Slider { OnChange = UpdateScale, Describe = v => $"{v * 100:0} %", Unit = .05f };
        Add(_panel = new()
        {
            Place = Anchor.Center, Width = Theme.Size.WindowSmall, Padding = Theme.Space.X6, Shadow = Theme.Shadow.Window,
            Children =
            {
                new Column
                {
                    Gap = Theme.Space.X4,
                    Children =
                    {
                        new Label("settings.layout") { Style = Theme.Type.Title },
                        new Label("settings.layout_help") { Tone = Theme.Text.Secondary },
                        _sliderScale,
                        new Row
                        {
                            Gap = Theme.Space.X3,
                            Children =
                            {
                                new Button("settings.reset") { OnClick = SetDefault },
                                new Spacer(),
                                new Button("settings.layout_leave") { OnClick = Close },
                                new Button("settings.layout_save") { Kind = ButtonKind.Primary, OnClick = () => { SaveSettings(); Close(); } },
                            },
                        },
                        new Row
                        {
                            Gap = Theme.Space.X6,
                            Children =
                            {
                                new KeyHint("settings.layout_next", Key.Q, Key.E, Key.PadLeftShoulder, Key.PadRightShoulder),
                                new KeyHint("settings.layout_done", Key.Enter, Key.PadSouth),
                            },
                        },
                    },
                },
            },
        });
        // Close looks this up without a null check, so it must stay.
        Add(new Appearing());
    }

    void AddHandle(HudLayout.Part part)
    {
        var drag = new DragUI { _id = part.Id };
        _display.Add(new Handle(part, drag) { OnDone = () => Focus.Set(Canvases.Controls(_panel).First()), Components = { drag } });
        _dragUiElements.Add(drag);
    }

    /// <summary>
    /// Listeners are attached only the first time, but the stored values are loaded each time,
    /// which drops changes left unsaved at the last Close.
    /// </summary>
    public void Open()
    {
        Initialize();
        LoadSaveValues();
        // The same size with which HudLayout.Apply keeps moved parts within the screen; a new zoom
        // needs a new layout.
        _display.Zoom = Canvases.InterfaceSize;
        _display.Relayout();
        OnUncover?.Invoke(true);
        SetActive(false); // it may still be fading away
        SetActive(true);
        SetLast();
        // Must be read before Enter moves the focus, as Close gives it back.
        _opener = Focus.Current;
        Focus.Enter(this);
    }

    public void Close()
    {
        OnUncover?.Invoke(false);
        Get<Appearing>()!.Leave();
        Focus.Set(_opener.OrNone(), Focus.IsShown);
    }

    public bool TryClose() { Close(); return true; }

    /// <summary>
    /// A second pass would add SelectTransform to each handle again, and one choice would then run
    /// it twice.
    /// </summary>
    public void Initialize()
    {
        if (_isInitialized) return;
        LoadSaveValues();
        foreach (var handle in _dragUiElements) handle.OnSelect.Add(SelectTransform);
        _sliderScale.SetActive(false);
        _isInitialized = true;
    }

    public void LoadSaveValues()
    {
        foreach (var handle in _dragUiElements) HudLayout.Apply((Widget)handle.Object, handle.ID);
    }

    public void SelectTransform(DragUI targetDragUI)
    {
        // Set before the slider, so that a change it reports meanwhile already goes to the new
        // part.
        _targetTransform = targetDragUI;
        (_sliderScale.Min, _sliderScale.Max, _sliderScale.Value) = (targetDragUI.MinScale, targetDragUI.MaxScale, targetDragUI.Scale);
        _sliderScale.SetActive(targetDragUI.CanChangeScale);
        foreach (var handle in _dragUiElements) ((Handle)handle.Object).IsSelected = handle == targetDragUI;
    }

    void UpdateScale(float scale)
    {
        _targetTransform!.Scale = scale;
        _targetTransform.MoveTo(_targetTransform.AnchoredPosition); // grown at an edge it would leave the screen
    }

    public void SaveSettings()
    {
        foreach (var handle in _dragUiElements)
        {
            // Untouched parts are written too, so their designed values become stored ones, which
            // HudLayout.Apply then prefers to the design.
            SaveSettingsValues.CUSTOMIZE_CONTROL_POSITIONS[handle.ID] = handle.AnchoredPosition;
            // The scale fills a vector, of which HudLayout.Apply reads X.
            SaveSettingsValues.CUSTOMIZE_CONTROL_SCALES[handle.ID] = new(handle.Scale);
        }
        SaveManager.SaveAllDatas();
    }

    /// <summary>Back to the designed layout; it counts only once it is saved.</summary>
    public void SetDefault()
    {
        foreach (var part in HudLayout.Parts)
            if (_dragUiElements.Find(h => h.ID == part.Id) is { } handle) (handle.AnchoredPosition, handle.Scale) = (new(part.Place.X, part.Place.Y), 1);
        // The slider would still show the scale from before.
        _sliderScale.SetActive(false);
    }

    public bool Hear(Shortcut shortcut)
    {
        int turn = shortcut == Shortcut.NextTab ? 1 : shortcut == Shortcut.PreviousTab ? -1 : 0;
        if (turn == 0) return false;
        // The count is added so that going back from 0 stays in range: with 5 parts, (0 - 1 + 5) %
        // 5 = 4, the last. With none chosen FindIndex gives -1, and going forward begins at 0.
        int next = (_dragUiElements.FindIndex(h => h == _targetTransform) + turn + _dragUiElements.Count) % _dragUiElements.Count;
        SelectTransform(_dragUiElements[next]);
        // With the focus on the handle, arrow keys move the chosen part at once.
        Focus.Set((Control)_targetTransform!.Object);
        return true;
    }

    /// <summary>As large as the display during play: the player may have enlarged it.</summary>
    sealed class Display : Layer
    {
        public Display() => Place = Anchor.TopLeft;

        /// <summary>
        /// Takes less room the larger the zoom: 1920 offered at a zoom of 1.25 gives 1536, which
        /// enlarged is 1920 again.
        /// </summary>
        protected override Vector2 MeasureContent(Vector2 offered) => offered / Zoom;
    }

    /// <summary>Stands for a part of the display. Arrow keys move it by small steps, so another key leads away from it.</summary>
    sealed class Handle : Control
    {
        const float KeyStep = 8;
        readonly DragUI _drag;

        public bool IsSelected;
        public required Action OnDone { get; init; }

        public Handle(HudLayout.Part part, DragUI drag)
        {
            _drag = drag;
            (Place, Width, Height) = (part.Place, part.Width, MathF.Max(part.Height, Theme.Size.KeyCap));
            Add(new Label(part.Name) { Style = Theme.Type.CaptionStrong, TextAlign = Align.Center, MostLines = 1 });
        }

        /// <summary>
        /// Chooses the part first, so that the slider follows it. The answer is true in every case,
        /// so the arrow key is used up here.
        /// </summary>
        public override bool Step(Vector2 direction)
        {
            _drag.OnSelect.Raise(_drag);
            _drag.MoveTo(_drag.AnchoredPosition + direction * KeyStep);
            return true;
        }

        public override void Submit()
        {
            _drag.OnSelect.Raise(_drag);
            OnDone();
        }

        public override void OnPointerDown(PointerEvent pointer)
        {
            base.OnPointerDown(pointer);
            // IsPressed is read after the base has handled the press; one that leaves it false
            // chooses nothing.
            if (IsPressed) _drag.OnSelect.Raise(_drag);
        }

        protected override void Paint(Painter painter)
        {
            painter.Box(new(default, Size), Color.Lerp(Theme.Surface.HudPlate, Theme.Surface.ControlHover, Light), Theme.Radius.Small);
            painter.Outline(
                new(default, Size), IsSelected ? Theme.Accent.Base : Theme.Line.Strong,
                IsSelected ? Theme.Stroke.Normal : Theme.Stroke.Hair, Theme.Radius.Small);
        }
    }
}
