using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Loading;

/// <summary>A plate with one tip, picked by chance from those that fit.</summary>
public sealed class TipsController : Panel
{
    /// <param name="Level">Helps only in levels with this in their name; where there are such tips, no others are shown.</param>
    public sealed record TextTip(
        string LocalizationId, bool DisableIfModeration, bool IncludeOnlyIfPurchasesEnabled,
        bool GameplayTip, LevelInformation.LevelBaseType? Moves = null, string? Level = null);

    readonly Label _textTipNumberValue = new("tips.title") { Style = Theme.Type.Label, Tone = Theme.Accent.Base };
    readonly Label _textTip = new() { Style = Theme.Type.Lead };
    readonly Row _head;

    public IReadOnlyList<TextTip> _tipsLocalizations { get => field ??= DataFile.Read<TextTip[]>("ui/tips.jsonc"); set; }
    /// <summary>For the lose window, where only playing matters.</summary>
    public bool _includeOnlyGameplayTips;

    public TipsController()
    {
        Width = 484;
        Padding = new(20, Theme.Space.X4);
        _head = new Row { Gap = Theme.Space.X2, Children = { new Icon("info") { IsSmall = true, Tone = Theme.Accent.Base }, _textTipNumberValue } };
        Add(new Column { Gap = Theme.Space.X2, Children = { _head, _textTip } });
    }

    /// <summary>Without a plate of its own and with nothing but the tip, for a window.</summary>
    public bool IsLine
    {
        init
        {
            if (!value) return;
            (Surface, Border, Padding, Width) = (Color.Clear, Color.Clear, 0, null);
            (_textTip.Style, _textTip.Grow, _head.Gap) = (Theme.Type.Body, 1, Theme.Space.X3);
            _textTipNumberValue.SetActive(false);
            _head.Add(_textTip);
        }
    }

    public void SetActiveTips(bool active) => SetActive(active);

    /// <param name="level">Where the player needs help; anywhere unless said.</param>
    public void InitializeRandomTip(LevelInformation? level = null)
    {
        bool moderation = Clock.Local < DebugParameters.FixModerationDateEnd, purchases = DebugParameters.PurchasesIsAvailable();
        var fitting = _tipsLocalizations.Where(tip =>
            !(tip.DisableIfModeration && moderation) && (purchases || !tip.IncludeOnlyIfPurchasesEnabled) && (tip.GameplayTip || !_includeOnlyGameplayTips)
            && (level == null || (tip.Moves ?? level.LevelBase) == level.LevelBase)).ToLookup(tip => tip.Level != null);
        var tips = fitting[true].Where(tip => level?.LevelName.Contains(tip.Level!) == true).ToList();
        if (tips.Count == 0) tips = [.. fitting[false]];
        SetActiveTips(tips.Count > 0);
        if (tips.Count == 0) return;
        int index = Chance.Range(0, tips.Count);
        _textTipNumberValue.Values = [index + 1];
        _textTip.Key = tips[index].LocalizationId;
    }
}
