namespace Brelvo.Game.App.Settings;

/// <summary>A small picture of the world behind the page, undarkened and as wide as in a run, so that a change is seen at once.</summary>
sealed class WorldView : Image
{
    readonly SceneObject _eye = new("World view");

    public WorldView()
    {
        Add(_eye);
        _eye.Add(new Camera { Order = -1 });
        Add(new Copying(this));
    }

    sealed class Copying(WorldView view) : Component
    {
        /// <summary>It draws only every so many frames: the page behind it moves slowly, and the large picture comes first.</summary>
        const int Every = 6;

        protected override void OnLateUpdate()
        {
            var camera = view._eye.Get<Camera>()!;
            var box = view.PixelBox;
            camera.Enabled = Clock.Frame % Every == 0;
            if (Camera.Main is not { } main || box.Width < 1) return;
            if (camera.Target is not { } target || target.Width != (int)box.Width || target.Height != (int)box.Height)
                view.Picture = camera.Target = new RenderTexture((int)box.Width, (int)box.Height);
            (view._eye.Position, view._eye.Rotation) = (main.Object.Position, main.Object.Rotation);
            (camera.FieldOfView, camera.Far) = (SaveSettingsValues.FOV, SaveSettingsValues.DRAWING_DISTANCE);
            (camera.Layers, camera.Effects) = (main.Layers, main.Effects);
        }
    }
}
