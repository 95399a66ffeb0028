namespace Brelvo.Game.App.Widgets;

/// <summary>A window with up to two answers whose meaning only its opener knows. It works in the menu and over a run alike.</summary>
public class SimpleWindowGameObject : MenuWindow
{
    public readonly GameEvent OnClickButton1 = new(), OnClickButton2 = new();

    public SimpleWindowGameObject(string title, params object[] values) : base(title, values) => Footer.Add(new Spacer());

    /// <summary>The quiet answer, left of the main one.</summary>
    public string Button2 { init => Footer.Add(new Button(value) { OnClick = OnClickButton2.Raise }); }
    public string Button1 { init => Footer.Add(new Button(value) { Kind = ButtonKind.Primary, OnClick = OnClickButton1.Raise }); }

    /// <summary>As if the player had pressed the cross.</summary>
    public void InvokeButtonBack() => Back();
}
