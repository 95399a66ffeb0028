/*
 * Covers the screen while a scene loads, with the destination, the progress and a tip. The
 * constructor builds the widgets and the fade once, and the same cover is then shown and hidden
 * again and again. Announce and Percent only fill in texts and the rail; Show and Hide decide
 * whether it is seen.
 */
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;
using Brelvo.Game.Level;

namespace Brelvo.Game.App.Loading;

/// <summary>What the player sees while a scene loads: where he is going, how far it is, and a tip.</summary>
sealed class LoadingCover : Canvas
{
    const float FadeSeconds = 0.2f;

    readonly CoverPicture _picture = new();
    readonly Label _kind = new() { Style = Theme.Type.Title, Tone = Theme.Text.Secondary };
    readonly Label _name = new() { Style = Theme.Type.Display };
    readonly Label _percent = new() { Style = Theme.Type.Cover, Margin = new(Theme.Space.X2, 0, 0, Theme.Space.X4) };
    readonly LoadingRail _rail = new();
    readonly Tween _fadeOut;

    public TipsController Tips { get; } = new();
    public bool IsShown { get; private set; }

    /// <summary>
    /// Takes 0 to 100. The number is rounded but the rail is not: 41.6 reads 42 while the rail
    /// stands at 0.416.
    /// </summary>
    public float Percent
    {
        set
        {
            _percent.Write($"{MathF.Round(value):0}");
            _rail.Share = value / 100;
        }
    }

    public LoadingCover()
    {
        // Above canvases of a lower order, but still below the tooltips at 10,000.
        Order = 1000;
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
        // Runs in real time, so a stopped or slowed game clock can't hold the cover on screen. The
        // object is switched off only at the end.
        _fadeOut = Tweens.Value(1, 0, FadeSeconds, alpha => Fade.Alpha = alpha).InRealTime().WhenDone(() => SetActive(false));
    }

    /// <summary>The level that loads, or nothing for the menu.</summary>
    public void Announce(LevelInformation? level) => _name.Text = level?.LevelName ?? "Brelvo";

    public void Show()
    {
        IsShown = true;
        // A fade still running from Hide would go on lowering the alpha and then switch the cover
        // off during the new load.
        _fadeOut.Stop();
        Fade.Alpha = 1;
        Fade.BlocksPointer = true;
        SetActive(true);
        _picture.Take(Fade, LevelColors.LightBlue);
    }

    /// <summary>Gives way at once, and is gone a moment later.</summary>
    public void Hide()
    {
        IsShown = false;
        Fade.BlocksPointer = false;
        _fadeOut.Play(Fade);
    }
}
