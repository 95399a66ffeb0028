using Brelvo.Game.Level;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>The sounds that movements call at their moments.</summary>
public sealed partial class PlayerAnimationsController
{
    /// <summary>A camera that sees no farther shows an item and not the game.</summary>
    const float LeastView = 10;

    /// <summary>What a movement writes, and the sound it means. The number at its end goes to the sound.</summary>
    static readonly (string Call, string Sound, bool IsQuietInIntro)[] Hooks =
    [
        ("PlayOpenStab", "Knife stab ", true), ("PlayKnifeSharpen", "Knife sharpen 1", true), ("PlayOpenKnife", "Open knife ", true),
        ("PlayHitKnifeTogether", "Knife hitting together ", true), ("PlayKnifeWoosh", "Knife woosh ", true), ("PlayGloves", "gloves ", false),
    ];

    /// <summary>"PlayKnifeWoosh3" plays "Knife woosh 3".</summary>
    public void PlayHook(string call)
    {
        foreach (var (name, sound, isQuiet) in Hooks)
            if (call.StartsWith(name, StringComparison.Ordinal))
            {
                if (isQuiet) PlaySound(sound + call[name.Length..]); else Sounds.Play(sound + call[name.Length..]);
                return;
            }
        Log.Error($"A movement calls {call}, which nobody knows.");
    }

    public void PlaySound(string soundName)
    {
        bool isIntro = GameProcess.HasInstance && GameProcess.Instance!.IsIntro;
        if (!Play.IsLoading && !isIntro && Camera.Main is not { Far: < LeastView }) Sounds.Play(soundName);
    }
}
