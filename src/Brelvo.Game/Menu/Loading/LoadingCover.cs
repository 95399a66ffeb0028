/*
 * The canvas that LoadingScreenUI lays over a change of scene. Announce stores the texts, colours
 * and sky of the destination, Show brings the cover up with a picture made from them, Percent
 * moves the number and the rail, and Hide fades it all out. Show relies on what Announce stored,
 * so the constructor announces the menu once to have a colour from the start. IsShown turns false
 * when the fade begins, while the object stays active until the fade ends.
 */
using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Game.Menu.Loading;

/// <summary>What the player sees while a scene loads: where he is going, how far it is, and a tip.</summary>
sealed class LoadingCover : Canvas
{
    /// <summary>Before everything else on the screen.</summary>
    public const int InFront = 1000;
    const float FadeSeconds = 0.2f;

    readonly CoverPicture _picture = new();
    readonly Label _kind = new() { Style = Theme.Type.Title, Tone = Theme.Text.Secondary };
    readonly Label _name = new() { Style = Theme.Type.Display };
    readonly Label _percent = new() { Style = Theme.Type.Cover, Margin = new(Theme.Space.X2, 0, 0, Theme.Space.X4) };
    readonly Rail _rail = new() { Height = 12, Gap = 4 };
    readonly Tween _fadeOut;
    IReadOnlyList<LevelColors> _colors = [];
    LevelInformation? _level;
    LevelSky? _sky;

    public TipsController Tips { get; } = new();
    public bool IsShown { get; private set; }

    public float Percent
    {
        set
        {
            // Takes 0 to 100. The text is rounded but the rail isn't: with a Count of 4, 62.5
            // writes 62 and lights 2.5.
            _percent.Write($"{MathF.Round(value):0}");
            _rail.Lit = value / 100 * _rail.Count;
        }
    }

    public LoadingCover()
    {
        Order = InFront;
        CatchesPointer = true;
        Add(_picture);
        Add(new Column { Margin = Theme.Space.X12, Place = Anchor.TopLeft, Children = { _kind, _name } });
        Add(new Column
        {
            Margin = new(Theme.Space.X12, 68),
            Place = Anchor.Bottom,
            AlignX = Align.Stretch,
            Gap = Theme.Space.X6,
            Children =
            {
                new Row
                {
                    Across = Align.End,
                    Children =
                    {
                        _percent,
                        new Label { Text = "%", Style = Theme.Type.NumeralHero, Tone = Theme.Text.Secondary, Margin = new(0, 0, 0, 26) },
                        new Spacer(),
                        Tips,
                    },
                },
                _rail,
            },
        });
        Announce(null);
        // Switches the cover off only once the fade has run out; real time keeps it going when the
        // game's clock stands still.
        _fadeOut = Tweens.Value(1, 0, FadeSeconds, alpha => Fade.Alpha = alpha).InRealTime().WhenDone(() => SetActive(false));
    }

    /// <summary>The level that loads, or nothing for the menu.</summary>
    public void Announce(LevelInformation? level)
    {
        _level = level;
        _kind.SetActive(level != null);
        if (level != null)
        {
            _kind.Key = "loading.kind";
            _kind.Values =
            [
                LocalizationManager.GetLocalization($"levels.base.{level.LevelBase}"),
                LocalizationManager.GetLocalization($"levels.type.{level.Difficulty}"),
            ];
        }
        _name.Text = level?.TranslatedName ?? "Brelvo";
        // Never left empty, since the picture takes the first colour without checking.
        _colors = level?.StageColors is { Count: > 0 } colors ? colors : [LevelColors.LightBlue];
        _rail.Tones = [.. _colors.Select(color => new Tone(StagePalette.Of(color).Accent))];
        // The menu borrows the sky of the last level, a number that is read only once the save is
        // loaded; until then there is no sky to pass on.
        _sky = SaveManager.IsLoaded ? LevelSky.Of(level?.LevelNumber ?? SaveManager.LAST_LEVEL_NUMBER) : null;
        // A cover that is already up may not get another Show, so a new destination has to renew
        // the picture here.
        if (IsShown) _picture.Take(Fade, _colors[0], _sky);
    }

    /// <summary>One that helps where he is going.</summary>
    public void ShowTip() => Tips.InitializeRandomTip(_level);

    public void Show()
    {
        IsShown = true;
        // A fade still running from Hide would otherwise go on lowering the alpha and switch the
        // new cover off at its end.
        _fadeOut.Stop();
        Fade.Alpha = 1;
        Fade.BlocksPointer = true;
        SetActive(true);
        _picture.Take(Fade, _colors[0], _sky);
    }

    /// <summary>Gives way at once, and is gone a moment later.</summary>
    public void Hide()
    {
        // Set before the fade, so that a load starting during it finds the cover not shown and
        // calls Show again.
        IsShown = false;
        // The percentage is only an estimate and may be anywhere when the scene is ready.
        Percent = 100;
        // Lets the pointer through to the scene during the 0.2 seconds of fading.
        Fade.BlocksPointer = false;
        _fadeOut.Play(Fade);
    }
}
