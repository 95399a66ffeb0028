namespace Brelvo.Game.Cases;

/// <summary>
/// Pictures of cases and patterns, taken from their models, a few at a time. The texture is there at once and is filled a little
/// later.
/// </summary>
static class StandPicture
{
    /// <summary>No other camera sees this layer.</summary>
    public const int Layer = 27;

    const int AtOnce = 4;
    /// <summary>Further than a case's camera sees; a pattern fills the whole of its picture.</summary>
    const float Apart = 100;

    static Dictionary<string, RenderTexture> _taken = [];
    /// <summary>The latest at each place.</summary>
    static Task[] _last = [.. Enumerable.Repeat(Task.CompletedTask, AtOnce)];

    /// <param name="build">What is to be seen, with a camera that looks at it.</param>
    public static Texture Of(string name, int width, int height, Func<RenderTexture, SceneObject> build)
    {
        if (_taken.TryGetValue(name, out var picture)) return picture;
        _taken[name] = picture = new(width, height) { HasSmallSizes = true };
        int place = _taken.Count % AtOnce;
        _last[place] = Take(() => build(picture), _last[place], Vector3.UnitX * Apart * (place + 1)); // in the middle a case may be opening
        return picture;
    }

    /// <summary>A picture goes when the last cell that shows it has gone; later ones are taken anew.</summary>
    public static void Forget() => _taken = [];

    static async Task Take(Func<SceneObject> build, Task before, Vector3 place)
    {
        await Task.WhenAny(before); // whether it went well or not
        await MainThread.NextFrame();
        var stand = build();
        stand.LocalPosition = place;
        stand.SetLayer(Layer);
        await RenderTexture.Take(stand);
        stand.DestroyNow();
    }
}
