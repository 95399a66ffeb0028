namespace Brelvo.Engine.UI.Controls;

/// <summary>What a text field does with keys that write nothing.</summary>
public enum EditKey { Left, Right, Home, End, Back, Delete }

/// <summary>One line for the player to write in.</summary>
public partial class TextField : Control
{
    readonly List<char> _text = [];
    int _caret;

    /// <summary>A text by its key that says what to write; it goes with the first letter.</summary>
    public TextField(string placeholder = "") => Add(_placeholder = new Label(placeholder) { MostLines = 1 });

    public int MostCharacters { get; set; } = 100;

    /// <summary>Which characters it takes; all when unset.</summary>
    public Func<char, bool>? Takes { get; set; }

    /// <summary>Called when the player changes the text, never when the program does.</summary>
    public Action<string>? OnChange { get; set; }
    /// <summary>Called by Enter.</summary>
    public Action<string>? OnSubmit { get; set; }

    public string Text
    {
        get => new([.. _text]);
        set
        {
            _text.Clear();
            _text.AddRange(value);
            _caret = _text.Count;
            Changed();
        }
    }

    public override void Submit() { if (IsUsable) OnSubmit?.Invoke(Text); }

    public bool Type(char character)
    {
        if (!IsUsable || char.IsControl(character)) return false;
        if (_text.Count >= MostCharacters || Takes?.Invoke(character) == false) return true;
        _text.Insert(_caret++, character);
        Changed();
        OnChange?.Invoke(Text);
        return true;
    }

    public void Edit(EditKey key)
    {
        int before = _text.Count;
        switch (key)
        {
            case EditKey.Left: _caret = Math.Max(_caret - 1, 0); break;
            case EditKey.Right: _caret = Math.Min(_caret + 1, _text.Count); break;
            case EditKey.Home: _caret = 0; break;
            case EditKey.End: _caret = _text.Count; break;
            case EditKey.Back when _caret > 0: _text.RemoveAt(--_caret); break;
            case EditKey.Delete when _caret < _text.Count: _text.RemoveAt(_caret); break;
        }
        Changed();
        if (_text.Count != before) OnChange?.Invoke(Text);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsPressed) return;
        _caret = At(pointer.On(this).X);
        Changed();
    }
}
