namespace Brelvo.Game.Hud.Results;

/// <summary>What is seen inside a gate: threads of its light around a dark middle, and in it the time at which the run ended.</summary>
sealed class GateLight : Layer
{
    const int Across = 256, Down = 144;
    /// <summary>Half the breadth of the gate in halves of the picture's height.</summary>
    const float Rim = 1.72f;

    static readonly Texture Threads = Draw();

    public Label Time { get; } = new() { Style = Theme.Type.NumeralResult, Place = Anchor.Center };

    public GateLight()
    {
        Place = Anchor.Fill;
        Add(Time);
    }

    protected override void Paint(Painter painter)
    {
        var all = new Rect(default, Size);
        painter.Box(all, Theme.Surface.Page);
        painter.Picture(Threads, all, Theme.Accent.Base);
    }

    static Texture Draw()
    {
        var pixels = new byte[Across * Down * 4];
        pixels.AsSpan().Fill(255);
        for (int i = 0; i < Across * Down; i++)
        {
            var place = new Vector2(i % Across + .5f - Across / 2, i / Across + .5f - Down / 2) / (Down / 2);
            float away = place.Length() / Rim, inner = Math.Clamp((away - .4f) / .6f, 0, 1);
            // They are drawn inwards, as in the gate itself.
            float turn = MathF.Atan2(place.Y, place.X) + 5.5f * (1 - away) * (1 - away);
            float thread = (1 + MathF.Sin(turn * 9 + 2 * MathF.Sin(turn * 5))) * (1 + MathF.Sin(turn * 23 + 1.7f)) / 4;
            float rim = Math.Clamp((away - .9f) / .1f, 0, 1);
            pixels[i * 4 + 3] = (byte)(255 * MathF.Min(inner * inner * (.12f + .8f * thread) + rim * rim * .45f, 1));
        }
        return new(Across, Down) { Pixels = pixels };
    }
}
