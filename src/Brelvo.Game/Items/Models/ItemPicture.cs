using Brelvo.Game.World;

namespace Brelvo.Game.Items.Models;

/// <summary>
/// Takes the pictures of items for their cells, from the models themselves. They lie side by side in one texture, so that a window
/// full of cells is still one order to the graphics card. Cells ask whenever they are drawn: what nobody draws any more isn't taken,
/// and gives its place away.
/// </summary>
public static class ItemPicture
{
    /// <summary>Twice as large as it is shown, which makes its edges soft.</summary>
    const int Size = 192;
    /// <summary>So many lie in one row, and as many rows. A run shows few items, and the texture is large.</summary>
    const int InMenu = 10, InRun = 5;
    /// <summary>No other camera sees this layer.</summary>
    const int Layer = 28;
    /// <summary>So many are taken in one frame.</summary>
    const int AtOnce = 4;
    const float Apart = 20;
    /// <summary>A cell that wasn't drawn in so many pictures of the window is out of sight.</summary>
    const int OutOfSight = 15;

    sealed class Picture
    {
        public int? Place;
        public bool IsBusy, IsThere, HasFailed;
        /// <summary>Counted as <see cref="Clock.Pictures"/>.</summary>
        public int Drawn;

        public bool IsOutOfSight => Clock.Pictures - Drawn > OutOfSight;
    }

    static Dictionary<int, Picture> _pictures = [];
    static RenderTexture? _all;
    static ShaderValues? _light;
    static int _running, _across = InMenu;

    /// <summary>All pictures.</summary>
    public static RenderTexture All => _all ??= new(Size * _across, Size * _across) { HasSmallSizes = true };

    /// <summary>The pictures of a scene go with it.</summary>
    /// <param name="isRun">Whether a run follows.</param>
    public static void Forget(bool isRun)
    {
        _all?.Free();
        (_all, _pictures, _across) = (null, [], isRun ? InRun : InMenu);
    }

    /// <summary>Where the item's picture lies in <see cref="All"/>; nothing before it is taken. Ask at every drawing.</summary>
    public static Rect? Find(SkinInfo item)
    {
        if (!_pictures.TryGetValue(item.ID, out var picture)) _pictures[item.ID] = picture = new();
        picture.Drawn = Clock.Pictures;
        if (picture is { IsThere: false, IsBusy: false, HasFailed: false }) _ = Take(item, picture);
        return picture is { IsThere: true, Place: { } place } ? new(place % _across * Size, place / _across * Size, Size, Size) : null;
    }

    static async Task Take(SkinInfo item, Picture picture)
    {
        picture.IsBusy = true;
        try
        {
            await MainThread.Until(() => _running < AtOnce || picture.IsOutOfSight);
            if (picture.IsOutOfSight) return;
            picture.Place ??= FreePlace();
            _running++;
            try { await Photograph(item, picture); }
            finally { _running--; }
            picture.IsThere = true;
        }
        catch (Exception error)
        {
            picture.HasFailed = true;
            Log.Unhandled($"the picture of item {item.ID}", error);
        }
        finally { picture.IsBusy = false; }
    }

    static int FreePlace()
    {
        var there = _pictures.Where(p => p.Value.Place != null).ToList();
        if (there.Count < _across * _across) return there.Count;
        var (item, oldest) = there.Where(p => !p.Value.IsBusy).MinBy(p => p.Value.Drawn);
        _pictures.Remove(item);
        return oldest.Place!.Value;
    }

    static async Task Photograph(SkinInfo item, Picture picture)
    {
        SceneObject? stand = null;
        try
        {
            var model = await ItemModel.Build(item);
            await MainThread.Until(() => ItemModel.IsReady(model));
            if (_pictures.GetValueOrDefault(item.ID) != picture) return; // its scene has gone
            await RenderTexture.Take(stand = Stand(model, picture.Place!.Value));
        }
        finally { stand?.DestroyNow(); }
    }

    static SceneObject Stand(SceneObject model, int place)
    {
        var camera = ItemModel.Camera();
        (camera.Target, camera.Part, camera.Layers, camera.Order) =
            (All, (place % _across * Size, place / _across * Size, Size, Size), LayerMask.Only(Layer), -30);
        camera.Values = _light ??= StageSky.Of(SkyLook.All[0], StagePalette.Of(LevelColors.White), 0);
        model.LocalPosition = new(0, 0, ItemModel.Distance);
        var stand = new SceneObject("Item picture")
        {
            LocalPosition = new(place * Apart, 0, 0), LocalRotation = ItemModel.TowardLight,
            Components = { camera },
            Children = { model },
        };
        stand.SetLayer(Layer);
        return stand;
    }
}
