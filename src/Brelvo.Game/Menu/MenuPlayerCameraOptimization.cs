namespace Brelvo.Game.Menu;

/// <summary>Draws the world behind the menu only as often as it is worth: behind a darkened page few pictures are enough.</summary>
public sealed class MenuPlayerCameraOptimization : Component
{
    const float Seen = 30, Darkened = 10;

    public required Camera Camera { get; init; }

    protected override void OnEnable() => Listen(MenuUIControl.OnUIAction, Follow);
    protected override void OnStart() => Follow();

    void Follow() => Camera.PicturesASecond = Canvases.Front() is Page { Scrim: not null } ? Darkened : Seen;
}
