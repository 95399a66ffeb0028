using System.Collections;
using Brelvo.Game.World;

namespace Brelvo.Game.Menu.Loading;

/// <summary>
/// The world behind the cover's texts, darkened towards the left and below. It is drawn while nothing else happens yet,
/// and then stands still, so that it costs the loading scene nothing.
/// </summary>
sealed class CoverPicture : Widget
{
    static readonly Texture Shade = Darken(32, 18);

    RenderTexture? _picture;
    SceneObject? _world;

    /// <summary>Shows the world in this colour under a level's sky; the sky everywhere follows it, and so is ready when the scene comes.</summary>
    public void Take(Component owner, LevelColors color, LevelSky? sky)
    {
        if (Clock.Frame == 0) { owner.Run(NextFrame); return; } // the program's first picture comes without the world, and sooner
        if (GlobalShaderValues.HasInstance) GlobalShaderValues.Instance!.SetGlowColor(color);
        _world?.Destroy();
        if (_picture?.Width != Screen.Width || _picture.Height != Screen.Height) _picture = new(Screen.Width, Screen.Height);
        _world = Scenes.Lasting.Add(CoverWorld.Build(_picture, color, sky));
        owner.Run(Stop(_world));

        async Task NextFrame(CancellationToken life)
        {
            await MainThread.NextFrame(life);
            Take(owner, color, sky);
        }
    }

    static IEnumerator Stop(SceneObject world)
    {
        yield return Wait.RealSeconds(0.4);
        world.Destroy();
    }

    protected override void Paint(Painter painter)
    {
        if (_picture != null)
        {
            // The window may have changed its shape since.
            float scale = MathF.Max(Size.X / _picture.Width, Size.Y / _picture.Height);
            var size = new Vector2(_picture.Width, _picture.Height) * scale;
            painter.Picture(_picture, new((Size - size) / 2, size), Color.White);
        }
        painter.Picture(Shade, new(default, Size), Color.White);
    }

    static Texture Darken(int width, int height)
    {
        Color ink = Theme.Surface.Page;
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < width * height; i++)
        {
            float right = i % width / (width - 1f), down = i / width / (height - 1f);
            float light = float.Lerp(0.14f, 0.62f, MathF.Min(right * 1.8f, 1)) * float.Lerp(1, 0.35f, Math.Clamp((down - 0.5f) * 2, 0, 1));
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = (ink.R, ink.G, ink.B, (byte)(255 * (1 - light)));
        }
        return new(width, height) { Pixels = pixels };
    }
}
