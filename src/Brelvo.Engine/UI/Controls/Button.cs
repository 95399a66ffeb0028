using Brelvo.Engine.Objects;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Primary: the one thing to do here. Ghost: seen only under the pointer. Danger: destroys something.</summary>
public enum ButtonKind { Secondary, Primary, Ghost, Danger }

public enum ButtonFormat { Normal, Small, Large }

/// <summary>A button with an icon, a text, or anything else in a row.</summary>
public partial class Button : Control, IPointerClick
{
    protected readonly Row Line = new();

    public Button() => Add(Line);

    /// <summary>A text by its key, see <see cref="Label"/>.</summary>
    public Button(string key, params object[] values) : this() => Line.Add(Label = new Label(key, values) { MostLines = 1 });

    public ButtonKind Kind { get; set => Change(ref field, value); }
    public ButtonFormat Format { get; set => Change(ref field, value); }

    /// <summary>Called by a click, by Enter, and by A on a gamepad.</summary>
    public Action? OnClick { get; set; }

    public Label? Label { get; }

    /// <summary>An icon before the text.</summary>
    public string Icon
    {
        set
        {
            if (Picture == null) Line.Add(Picture = new Icon(value)).SetFirst(); else Picture.Show(value);
        }
    }

    public Icon? Picture { get; private set; }

    /// <summary>More to stand in the button, after the text.</summary>
    public PartList<SceneObject> Content => Line.Children;

    /// <summary>As if the player had clicked.</summary>
    public virtual void Click()
    {
        if (!IsUsable || OnClick == null) return;
        OnClick();
        OnUsed.Raise();
    }

    public override void Submit() => Click();
    public virtual void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Click(); }
}
