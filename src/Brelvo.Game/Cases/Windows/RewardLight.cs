/*
 * Paints a burst of light whose size and number of parts grow with rarity. Shine picks the look
 * and plays the one tween, which only moves _at from 0 to 1 in 1.8 seconds. Paint derives the
 * whole picture from _at and the look, so no ray or spark has state of its own.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Cases.Windows;

/// <summary>
/// The light that breaks out behind something won: a flash, then rays, a ring and sparks, more of them the rarer it is. It lies in the
/// middle of what it shines on.
/// </summary>
public sealed class RewardLight : Widget
{
    const float Seconds = 1.8f, Turn = .35f;

    static readonly Ease Fading = Ease.InQuad, Flying = Ease.OutCubic;

    readonly Tween _shine;
    GameTheme.RarityLook _look = GameTheme.Of(SkinItemRarity.Common);
    /// <summary>
    /// 1 means finished, so nothing is painted before the first Shine.
    /// </summary>
    float _at = 1;

    public RewardLight()
    {
        Place = Anchor.Center;
        _shine = Tweens.Value(0, 1, Seconds, at => _at = at, Ease.Linear).InRealTime();
    }

    public void Shine(SkinItemRarity rarity)
    {
        _look = GameTheme.Of(rarity);
        _shine.Play(Fade);
    }

    int Rank => (int)_look.Rarity;

    protected override void Paint(Painter painter)
    {
        if (_at >= 1 || Theme.Effects < Effects.Glow) return;
        // left falls from 1 to 0 and dims the light, while way rises and drives it outwards. Reach
        // is 150 at rank 0 and 246 at rank 3.
        float left = 1 - Fading.Evaluate(_at), reach = 150 + 32 * Rank, way = Flying.Evaluate(_at);
        var middle = Size / 2;
        painter.Shadow(
            new Rect(middle, default).Grow(20 + 8 * Rank),
            new Shadow(0, 90 + 20 * Rank, _look.Base.Fade((.25f + .07f * Rank) * left)), 20 + 8 * Rank);
        if (_look.Rarity >= SkinItemRarity.Rare) PaintRays(painter, middle, reach * way, left);
        painter.Arc(middle, reach * 1.3f * way, 1 + 5 * (1 - way), 0, 1, _look.Bright.Fade(.5f * (1 - way)));
        PaintSparks(painter, middle, reach * 1.5f * way, left);
    }

    void PaintRays(Painter painter, Vector2 middle, float reach, float left)
    {
        // Rank 2 gives 9 rays, a ninth of a circle apart at first; each has turned .35 radians by
        // the end.
        int count = 5 + 2 * Rank;
        for (int i = 0; i < count; i++)
        {
            // Every second one is shorter and turns the other way.
            float way = i * MathF.Tau / count + (i % 2 == 0 ? Turn : -Turn) * _at;
            painter.Beam(middle, middle + Toward(way) * reach * (i % 2 == 0 ? 1.5f : 1), 4, 46, (i % 2 == 0 ? _look.Bright : _look.Base).Fade(.34f * left));
        }
    }

    void PaintSparks(Painter painter, Vector2 middle, float reach, float left)
    {
        int count = 4 + 5 * Rank;
        for (int i = 0; i < count; i++)
        {
            // Direction and distance follow from the index, so a spark keeps its path from frame
            // to frame and yet looks scattered. Spark 1 flies at .618 of a circle to about .66 of
            // the reach, spark 2 at .236 to about .87.
            float chance = i * .618034f % 1, far = .45f + .55f * (i * .381966f % 1);
            var at = middle + Toward(chance * MathF.Tau) * reach * far + new Vector2(0, 60 * _at * _at); // they sink
            painter.Disc(at, 1 + 2.2f * left * far, Color.Lerp(_look.Base, _look.Bright, far).Fade(left));
        }
    }

    static Vector2 Toward(float way) => new(MathF.Cos(way), MathF.Sin(way));
}
