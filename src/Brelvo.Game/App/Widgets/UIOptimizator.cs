using System.Collections;

namespace Brelvo.Game.App.Widgets;

/// <summary>Moves the light on all buttons that have one, in one place and only where it is seen.</summary>
public sealed class UIOptimizator : MonoSingleton<UIOptimizator>
{
    /// <summary>Who is moved. A button joins by itself when it starts.</summary>
    public static List<GradientButtonAnimation> gradientButtonAnimations = [];

    protected override void Init() => gradientButtonAnimations = [];

    protected override void OnStart() => Run(Animate());

    static IEnumerator Animate()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            for (int i = 0; i < gradientButtonAnimations.Count; i++)
                if (gradientButtonAnimations[i].OrNone() is { Object.ActiveSelf: true } button) button.AnimateOffsetGradient();
        }
    }
}
