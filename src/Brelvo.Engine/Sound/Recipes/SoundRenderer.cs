using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>Turns recipes into finished sounds.</summary>
static class SoundRenderer
{
    const float Silence = 0.0003f;
    const float Seam = 0.25f;
    const float Inaudible = 20;

    /// <summary>A finished sound effect at the given loudness.</summary>
    public static Take Render(SoundRecipe recipe, string name, int take, float loudness)
    {
        var dice = new Dice(Dice.Seed(name) + (uint)take);
        bool climbs = recipe.Climbs > 0;
        float pitch = Tuning.Ratio(recipe.Transpose + (take == 0 || climbs ? 0 : recipe.Loose * dice.Next()));
        if (recipe.Loop > 0)
            recipe = recipe with { Layers = [.. recipe.Layers.Select(layer => Endless(layer, (recipe.Loop + Seam) / recipe.Stretch))] };
        using var played = Play(recipe, pitch, climbs ? take : 0, Layer.Forever, dice, 0.8f * recipe.Room);
        if (recipe.Space > 0) AddSpace(played, recipe);
        if (recipe.Loop <= 0) return Finish(played, recipe, loudness);
        using var loop = Close(played, Clip.Samples(recipe.Loop));
        return Finish(loop, recipe, loudness);
    }

    /// <summary>In a loop a layer sounds all the time, or throws its strikes over all of it.</summary>
    static Layer Endless(Layer layer, float seconds) =>
        layer.Repeat > 1 ? layer with { Within = seconds } : layer with { Hold = seconds };

    /// <summary>One note of an instrument: recipes are written at middle C, and every note comes out equally loud.</summary>
    public static Take RenderNote(SoundRecipe recipe, int note, float held, float loudness)
    {
        float pitch = Tuning.Ratio(recipe.Transpose + note - Tuning.MiddleC);
        using var clip = Play(recipe, pitch, 0, held, new Dice((uint)note), 0);
        return Finish(clip, recipe, loudness);
    }

    static Take Finish(Clip clip, SoundRecipe recipe, float loudness)
    {
        if (recipe.Loop <= 0) clip.TrimEnd(Silence);
        clip.Scale(Mix.Gain(loudness + recipe.Trim - Loudness.Loudest(clip)));
        clip.Limit();
        return new(clip);
    }

    static Clip Play(SoundRecipe recipe, float pitch, int steps, float held, Dice dice, float tail)
    {
        var parts = recipe.Layers.Select(layer => (layer, strikes: Strikes(layer, recipe.Stretch, pitch, steps, held, ref dice))).ToList();
        float end = parts.SelectMany(part => part.strikes.Select(strike => strike.At + part.layer.Duration(held) * recipe.Stretch)).Max();
        var clip = new Clip(Clip.Samples(end + (recipe.Space > 0 ? tail : 0)) + 1);

        foreach (var (layer, strikes) in parts)
        {
            float first = strikes.Min(strike => strike.At);
            float last = strikes.Max(strike => strike.At) + layer.Duration(held) * recipe.Stretch;
            using var own = new Clip(Clip.Samples(last - first) + 2);
            foreach (var strike in strikes) (strike with { At = strike.At - first }).Play(layer, own);

            // Layers are balanced by how loud they are heard, not by what their source happens to put out.
            float gain = Mix.Gain(layer.Gain - Loudness.Loudest(own));
            int start = Clip.Samples(first);
            Mix.Add(clip.Left[start..], own.Left, gain);
            Mix.Add(clip.Right[start..], own.Right, gain);
        }
        // What is too low to be heard only pushes the speakers out of their middle.
        new Filter(Pass.High).Run(clip.Left, Inaudible);
        new Filter(Pass.High).Run(clip.Right, Inaudible);
        return clip;
    }

    static List<Strike> Strikes(Layer layer, float stretch, float pitch, int steps, float held, ref Dice dice)
    {
        int[] notes =
            layer.Notes?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(note => Tuning.Climb(Tuning.Note(note), steps)).ToArray()
            ?? [Tuning.MiddleC];
        var strikes = new List<Strike>();
        for (int i = 0; i < notes.Length * layer.Repeat; i++)
        {
            bool thrown = layer.Repeat > 1 && i >= notes.Length;
            float at = layer.At + i % notes.Length * layer.Step + (thrown ? layer.Within * dice.Unit() : 0);
            float ratio = Tuning.Ratio(notes[i % notes.Length] - Tuning.MiddleC + layer.Scatter * (thrown ? dice.Next() : 0));
            strikes.Add(new Strike(at * stretch, pitch * ratio, stretch, held, (uint)(dice.Unit() * 1e9f)));
        }
        return strikes;
    }

    static void AddSpace(Clip clip, SoundRecipe recipe)
    {
        using var hall = new Clip(clip.Length);
        hall.Add(clip, 1);
        new Reverb(recipe.Room).Run(hall.Left, hall.Right);
        clip.Add(hall, recipe.Space);
    }

    /// <summary>Blends what follows the loop's end into its beginning, so that it can go round for ever.</summary>
    static Clip Close(Clip clip, int length)
    {
        var loop = new Clip(length);
        int seam = Clip.Samples(Seam);
        for (int i = 0; i < length; i++)
        {
            float part = Math.Min(1, (float)i / seam);
            float old = part < 1 ? MathF.Sqrt(1 - part) : 0, fresh = MathF.Sqrt(part);
            loop.Left[i] = clip.Left[i] * fresh + (part < 1 ? clip.Left[length + i] * old : 0);
            loop.Right[i] = clip.Right[i] * fresh + (part < 1 ? clip.Right[length + i] * old : 0);
        }
        return loop;
    }
}
