using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards;

/// <summary>How every window shows what a reward gives.</summary>
static class RewardContent
{
    public const float Picture = 48, SmallPicture = 28;
    const float LargeIcon = 40;

    /// <summary>In a cell, with as little as says it: an amount, or a picture and how many.</summary>
    /// <param name="isShort">There is no room for many digits.</param>
    public static Widget[] Small(RewardValue reward, float picture = Picture, bool isShort = false) => reward.TypeReward switch
    {
        RewardType.Currency => [new Amount(CurrencyType.SurfCoin, reward.Currency) { IsReward = true, IsShort = isShort }],
        RewardType.Likes => [new Amount(CurrencyType.Likes, reward.Likes) { IsReward = true, IsShort = isShort }],
        RewardType.Item when reward.Skin != null => [OnlySeen(reward.Skin, picture)],
        RewardType.Case when reward.CaseInfo != null => Pictured(CasePicture.Of(reward.CaseInfo), reward.CasesCount, picture),
        RewardType.Pattern when reward.Pattern != null => Pictured(PatternPicture.Of(reward.Pattern), 1, picture),
        RewardType.Recipe when reward.RecipeArtifact != null => [new Icon(reward.RecipeArtifact.Icon) { Tone = Theme.Accent.Bright }],
        _ => [],
    };

    /// <summary>Alone on a plate.</summary>
    public static Widget[] Large(RewardValue reward, float picture = Picture)
    {
        if (reward.TypeReward is RewardType.Currency or RewardType.Likes)
        {
            var (look, amount) = reward.TypeReward == RewardType.Likes
                ? (GameTheme.Of(CurrencyType.Likes), reward.Likes)
                : (GameTheme.Of(CurrencyType.SurfCoin), reward.Currency);
            var number = new Label { Style = Theme.Type.NumeralLarge };
            number.Add(new WhileActive(_ => number.Text = $"+{amount:N0}")); // the language may have changed meanwhile
            return [new Icon(look.Icon) { Width = LargeIcon, Height = LargeIcon, Tone = look.Tone }, number];
        }
        var name = new Column { Grow = 1, Children = { new Label(NameOf(reward) ?? "") { Style = Theme.Type.LeadStrong } } };
        if (reward.Skin != null) name.Add(reward.Skin.RarityName());
        return [.. Small(reward, picture), name];
    }

    /// <summary>The key of what it is called; nothing for an amount, which says it all.</summary>
    public static string? NameOf(RewardValue reward) =>
        reward.Skin?.TextNameTranlation
            ?? (reward.CaseInfo is { } kind ? $"case.{kind.Key}"
                : reward.Pattern != null ? reward.Pattern.TextNameTranlation
                : reward.RecipeArtifact?.LocalizationId);

    public static SkinItemRarity? Rarity(RewardValue reward) => reward.Skin?.SkinItemRarity ?? reward.CaseInfo?.CaseRarity ?? reward.Pattern?.SkinItemRarity;

    /// <summary>Shows it in a cell. An item that can't be taken yet can be looked at from all sides.</summary>
    public static void ShowReward(this RewardCell cell, RewardValue reward, float picture = Picture, bool isShort = false)
    {
        cell.Fill(NameOf(reward), Small(reward, picture, isShort));
        cell.OnLook = reward.Skin is { } item ? () => MenuEventsManager.ViewItem(item) : null;
    }

    static ItemFrame OnlySeen(SkinInfo item, float size)
    {
        var cell = item.Cell(ItemFormat.Small);
        (cell.TakesFocus, cell.Fade.BlocksPointer) = (false, false);
        if (size != Picture) cell.Width = cell.Height = size;
        return cell;
    }

    // Around the thing itself there is air, in which texts may stand.
    static Widget[] Pictured(Texture picture, int count, float size)
    {
        var image = new Image { Picture = picture, Width = size, Height = size, Margin = new(0, -size / 7) };
        return count > 1 ? [image, new Label { Text = $"X{count}", Style = Theme.Type.Label }] : [image];
    }
}
