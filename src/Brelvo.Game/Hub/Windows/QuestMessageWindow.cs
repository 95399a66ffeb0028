/*
 * Shows pages of text that are typed out letter by letter, with one button to go on. Nothing
 * counts the letters: Turn notes when a page began, and Paint works out from the clock how much of
 * it is visible. Next either completes the page, turns it or, after the last one, calls OnRead.
 * Removing the layer is left to whoever set OnRead.
 */
namespace Brelvo.Game.Hub.Windows;

/// <summary>
/// Somebody speaks to the player: the text comes letter by letter at the foot of the view, so that the place itself stays seen.
/// The first press shows the page whole, the next one turns it.
/// </summary>
public sealed class QuestMessageWindow : Layer, IFocusHolder
{
    /// <summary>
    /// At .02 seconds a letter a page of 150 letters takes three seconds.
    /// </summary>
    const float TextCharAppearanceDuration = .02f, TextHeight = 148;
    const int LettersPerSound = 3;

    readonly string[] _pages;
    readonly bool _isFarewell;
    readonly Label _text = new() { Style = Theme.Type.Lead, ReadsTags = true };
    readonly Rail _rail;
    readonly Button _next;
    int _page;
    /// <summary>
    /// Real time at which the page began; 0 marks a page that is shown whole.
    /// </summary>
    double _since;
    int _heard;

    /// <param name="isFarewell">Nothing is left to do after it.</param>
    public QuestMessageWindow(string quest, bool isFarewell, params string[] pages)
    {
        (CatchesPointer, Place, _pages, _isFarewell) = (true, Anchor.Fill, pages, isFarewell);
        _rail = new(pages.Length) { Width = 16 * pages.Length };
        _next = new Button("quest.next") { Kind = ButtonKind.Primary, MinWidth = 148, OnClick = Next };
        var plate = new Panel
        {
            Place = new(Anchor.Bottom, 0, -Theme.Space.X6), Width = Theme.Page.Columns(8),
            Padding = Theme.Space.X6, Shadow = Theme.Shadow.Popup, Border = Theme.Line.Normal,
            Children =
            {
                new Column
                {
                    Gap = Theme.Space.X3, MinHeight = TextHeight,
                    Children =
                    {
                        new Row
                        {
                            Gap = Theme.Space.X2,
                            Children =
                            {
                                new Icon("quest") { IsSmall = true, Tone = Theme.Accent.Bright },
                                new Label { Text = quest, Style = Theme.Type.Label, Tone = Theme.Accent.Bright },
                            },
                        },
                        _text,
                        new Spacer(),
                        new Row { Children = { _rail, new Spacer(), _next } },
                    },
                },
            },
        };
        Add(plate);
        Add(new Appearing { Moves = plate });
        // Comes last because it writes to the rail and the button made above. There must be at
        // least one page, since painting reads the current one.
        Turn(0);
    }

    public Action? OnRead { get; set; }
    public Control? FirstFocus => _next;
    public Control? LastFocus { get; set; }

    bool IsTyping => _since > 0 && Written < _pages[_page].Length;
    /// <summary>
    /// Goes on growing after the page is full, so Paint limits it to the length of the text.
    /// </summary>
    int Written => (int)((Clock.RealNow - _since) / TextCharAppearanceDuration);

    void Turn(int page)
    {
        (_page, _since, _heard, _rail.Lit) = (page, Clock.RealNow, 0, page + 1);
        // With three pages the first two say "next"; the last says "end" for a farewell and
        // "begin" otherwise.
        _next.Label!.Key = page + 1 < _pages.Length ? "quest.next" : _isFarewell ? "quest.end" : "quest.begin";
    }

    void Next()
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick2();
        if (IsTyping) _since = 0;
        else if (_page + 1 < _pages.Length) Turn(_page + 1);
        else OnRead?.Invoke();
    }

    // A tag comes as one piece, and the lines break as they will in the end.
    protected override void Paint(Painter painter)
    {
        string text = _pages[_page];
        int end = _since > 0 ? Math.Min(Written, text.Length) : text.Length;
        // Looks for the last tag opened within the visible part. In "Go <b>up</b>" with 4 letters
        // due, the tag opens at 3 and closes at 5, so the end moves to 6 and no half tag is shown.
        // A '<' without '>' changes nothing.
        int open = text.LastIndexOf('<', Math.Max(end - 1, 0)), close = open < 0 ? -1 : text.IndexOf('>', open);
        if (open >= 0 && close >= end) end = close + 1;
        _text.Text = text[..end];
        // Sounds once when the count enters another group of three. A slow frame that skips
        // several groups still plays one sound.
        if (IsTyping && end / LettersPerSound != _heard) Sounds.Play("Type character");
        _heard = end / LettersPerSound;
        painter.Box(new(0, Size.Y - 300, Size.X, 300), Theme.Surface.Well.Fade(0), Theme.Surface.Well.Fade(.7f));
    }
}
