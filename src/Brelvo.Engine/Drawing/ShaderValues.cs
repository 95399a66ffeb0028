namespace Brelvo.Engine.Drawing;

/// <summary>Values that shaders read, by the names they have there. Numbers and colours are kept as four numbers each.</summary>
public class ShaderValues
{
    /// <summary>What every shader sees unless its material says otherwise.</summary>
    public static ShaderValues Global { get; private set; } = new();

    readonly Dictionary<string, Vector4> _numbers = [];
    readonly Dictionary<string, Vector4[]> _lists = [];
    readonly Dictionary<string, Texture?> _textures = [];

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));
    public void Set(string name, Vector2 value) => Set(name, new Vector4(value, 0, 0));
    public void Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));
    public void Set(string name, Color value) => Set(name, value.ToVector());
    public void Set(string name, Vector4 value) => _numbers[name] = value;
    /// <summary>The list itself is kept, so it may be changed in place.</summary>
    public void Set(string name, Vector4[] values) => _lists[name] = values;
    public void Set(string name, Texture? texture) => _textures[name] = texture;

    public bool Has(string name) => _numbers.ContainsKey(name) || _textures.ContainsKey(name) || _lists.ContainsKey(name);
    public float GetNumber(string name) => GetVector(name).X;
    public Vector4 GetVector(string name) => _numbers.GetValueOrDefault(name);
    public Vector4[]? GetList(string name) => _lists.GetValueOrDefault(name);
    public Texture? GetTexture(string name) => _textures.GetValueOrDefault(name);
    internal Dictionary<string, Texture?>.ValueCollection Textures => _textures.Values;

    /// <summary>Takes over what the other one holds and gives it the own values in return. Done twice, all is as before.</summary>
    internal void Exchange(ShaderValues other)
    {
        foreach (string name in other._numbers.Keys) (_numbers[name], other._numbers[name]) = (other._numbers[name], _numbers.GetValueOrDefault(name));
        foreach (string name in other._textures.Keys) (_textures[name], other._textures[name]) = (other._textures[name], _textures.GetValueOrDefault(name));
    }

    internal bool TryGet(string name, out Vector4 value) => _numbers.TryGetValue(name, out value);

    private protected void CopyTo(ShaderValues other)
    {
        foreach (var (name, value) in _numbers) other._numbers[name] = value;
        foreach (var (name, value) in _lists) other._lists[name] = (Vector4[])value.Clone();
        foreach (var (name, value) in _textures) other._textures[name] = value;
    }
}
