namespace Brelvo.Game.Services.Adverts;

/// <summary>Stands in for the banners of a network, which do not exist here. Nothing lies behind it, so no click goes there.</summary>
public sealed class TestBanner : Canvas
{
    public TestBanner()
    {
        (Order, ActiveSelf) = (TestAd.InFront - 2, false);
        Add(new Panel
        {
            Place = new(Anchor.Bottom, 0, -Theme.Space.X1), Width = Theme.Page.Columns(4), Height = Theme.Size.Button,
            Surface = Theme.Surface.Card, CatchesPointer = false,
            Children =
            {
                new Row
                {
                    Gap = Theme.Space.X3, Pack = Align.Center,
                    Children =
                    {
                        new Icon("advert") { Tone = Theme.Text.Secondary }, new Label("ads.banner") { Style = Theme.Type.Label, Tone = Theme.Text.Secondary },
                    },
                },
            },
        });
    }
}
