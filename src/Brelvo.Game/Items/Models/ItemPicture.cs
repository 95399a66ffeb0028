using Brelvo.Game.World;

namespace Brelvo.Game.Items.Models;

/// <summary>
/// Takes the pictures of items for their cells, from the models themselves. They lie side by side in one texture, so that a window
/// full of cells is still one order to the graphics card. Whoever shows an item asks again: the one that was longest not asked for gives its place away.
/// </summary>
public static class ItemPicture
{
    /// <summary>Twice as large as it is shown, which makes its edges soft.</summary>
    const int Size = 192;
    const int Across = 10;
    /// <summary>No other camera sees this layer.</summary>
    const int Layer = 28;
    /// <summary>So many are taken in one frame.</summary>
    const int AtOnce = 4;
    const float Apart = 20;

    sealed record Taken(int Place, Task Done) { public long Asked; }

    static Dictionary<int, Taken> _taken = [];
    static RenderTexture? _all;
    static ShaderValues? _light;
    static long _asked;
    static int _running;

    /// <summary>All pictures.</summary>
    public static RenderTexture All => _all ??= new(Size * Across, Size * Across);

    /// <summary>Where the item's picture lies in <see cref="All"/>, as soon as it is there.</summary>
    public static async Task<Rect> Of(SkinInfo item)
    {
        if (!_taken.TryGetValue(item.ID, out var taken) || taken.Done.IsFaulted)
        {
            int place = taken?.Place ?? FreePlace();
            _taken[item.ID] = taken = new(place, Take(item, place));
        }
        taken.Asked = ++_asked;
        await taken.Done;
        return new(taken.Place % Across * Size, taken.Place / Across * Size, Size, Size);
    }

    static int FreePlace()
    {
        if (_taken.Count < Across * Across) return _taken.Count;
        var (item, oldest) = _taken.Where(t => t.Value.Done.IsCompleted).MinBy(t => t.Value.Asked);
        _taken.Remove(item);
        return oldest.Place;
    }

    static async Task Take(SkinInfo item, int place)
    {
        await MainThread.Until(() => _running < AtOnce);
        _running++;
        SceneObject? stand = null;
        try
        {
            var model = await ItemModel.Build(item);
            await MainThread.Until(() => ItemModel.IsReady(model));
            stand = Stand(model, place);
            Scenes.Lasting.Add(stand);
            await MainThread.NextFrame();
            if (FinishPattern.IsBeingPainted)
            {
                await MainThread.Until(() => !FinishPattern.IsBeingPainted);
                await MainThread.NextFrame();
            }
        }
        finally
        {
            _running--;
            stand?.DestroyNow();
        }
    }

    static SceneObject Stand(SceneObject model, int place)
    {
        var camera = ItemModel.Camera();
        (camera.Target, camera.Part, camera.Layers, camera.Order) = (All, (place % Across * Size, place / Across * Size, Size, Size), LayerMask.Only(Layer), -30);
        camera.Values = _light ??= StageSky.Of(SkyLook.All[0], StagePalette.Of(LevelColors.White), 0);
        model.LocalPosition = new(0, 0, ItemModel.Distance);
        var stand = new SceneObject("Item picture") { LocalPosition = new(place * Apart, 0, 0), LocalRotation = ItemModel.TowardLight, Components = { camera }, Children = { model } };
        stand.SetLayer(Layer);
        return stand;
    }
}
