namespace Brelvo.Game.Menu.Windows;

/// <summary>Base of the menu's large windows, which are built on request: it says to which tab the window belongs.</summary>
public abstract class MainWindowAddressable : Component
{
    /// <summary>What has to lie behind the window instead of in it.</summary>
    public IReadOnlyList<SceneObject> _unparentChilds = [];
    public SwipeMenuSection _swipeMenuSectionInfo;

    public SwipeMenuSection GetWindowInfo() => _swipeMenuSectionInfo;

    /// <summary>Right after loading: the last of the children moved out ends as the first beside the window.</summary>
    public void MoveObjects(SceneObject? parentController)
    {
        if (Object.Parent is { } parent)
            foreach (var child in _unparentChilds)
            {
                Move(child, parent);
                child.SetFirst();
            }
        if (parentController != null) Move(Object, parentController);
    }

    // A widget gets its place from the layout, everything else keeps the one it has in the world.
    static void Move(SceneObject thing, SceneObject parent) => thing.MoveTo(parent, keepWorldPose: thing is not Widget);
}
