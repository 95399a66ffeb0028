namespace Brelvo.Engine.UI.Controls;

/// <summary>One of a few options, by number. What segments, selectors and tab strips share.</summary>
public abstract class Choice : Control, IPointerClick
{
    int _index;

    /// <summary>Called when the player changes it, never when the program does.</summary>
    public Action<int>? OnChange { get; set; }

    public int Index { get => _index; set { if (_index == value) return; _index = value; OnIndexChanged(); } }

    /// <summary>So many can be chosen, from the first on; the others are still closed.</summary>
    public int Open { get; set; } = int.MaxValue;

    protected abstract int Count { get; }
    protected virtual void OnIndexChanged() { }

    /// <summary>As if the player had chosen it.</summary>
    public void Choose(int index)
    {
        if (!IsUsable || index == Index || index < 0 || index >= Math.Min(Count, Open)) return;
        Index = index;
        OnChange?.Invoke(index);
        OnUsed.Raise();
    }

    public override bool Step(Vector2 direction)
    {
        if (direction.X == 0) return false;
        Choose(Index + MathF.Sign(direction.X));
        return true;
    }

    public abstract void OnPointerClick(PointerEvent pointer);
}
