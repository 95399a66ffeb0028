/*
 * Renders a 3D case into a texture and animates it for 1.1 seconds. Open builds the stand, adds it
 * to the current scene and starts one tween that moves petals, model and widget together. When the
 * tween ends the widget goes inactive, and OnActiveChanged destroys the stand, as it does when the
 * widget is deactivated early.
 */
namespace Brelvo.Game.Cases.Windows;

/// <summary>The case itself, large: it jumps out, its petals spring open, and it dissolves in its light while the reel already runs.</summary>
public sealed class OpeningCase : Image
{
    const float Extent = 380, Seconds = 1.1f, Gape = .75f;
    /// <summary>Open, it is wider.</summary>
    const float Smaller = .75f;

    readonly RenderTexture _picture = new((int)(Extent * CaseReel.Large), (int)(Extent * CaseReel.Large));

    SceneObject? _stand;

    public OpeningCase() => (Place, Width, Height, ActiveSelf, Picture) = (Anchor.Center, Extent, Extent, false, _picture);

    public void Open(CaseInfo caseInfo)
    {
        // If an earlier opening still shows, this destroys its stand before _stand is overwritten.
        SetActive(false);
        _stand = CasePicture.Stand(caseInfo, _picture);
        var model = _stand.Children[0];
        // Each step turns the petal from its stored closed rotation, so the angles don't add up
        // from frame to frame.
        var petals = model.Children.Where(c => c.Name == "Petal").Select(p => (p, p.LocalRotation)).ToList();
        var (rest, size) = (model.LocalRotation, model.LocalScale * Smaller);
        model.LocalPosition *= new Vector3(1, Smaller, 1);
        _stand.SetLayer(StandPicture.Layer);
        Scenes.Current.Add(_stand);
        SetActive(true);
        Tweens.Value(0, 1, Seconds, at =>
        {
            // The two phases overlap: petals move from .15 to .65 of the time, fading runs from
            // .45 to 1.
            float open = Ease.OutBack.Evaluate(at - .15f, .5f), gone = Ease.InQuad.Evaluate(at - .45f, .55f);
            foreach (var (petal, closed) in petals) petal.LocalRotation = closed * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -Gape * open);
            model.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 1.2f * at) * rest;
            model.LocalScale = size * (1 + .25f * gone);
            LocalScale = new(Ease.OutBack.Evaluate(at, .2f));
            Fade.Alpha = 1 - gone;
        }, Ease.Linear).InRealTime().WhenDone(() => SetActive(false)).Play(Fade);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive) _stand.OrNone()?.Destroy();
    }
}
