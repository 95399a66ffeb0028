using Brelvo.Game.Services;

namespace Brelvo.Game.Menu.Pages;

/// <summary>Small ways to the game's pages elsewhere: those that there are, once the player has learned to play.</summary>
sealed class SocialPanel : Row
{
    /// <summary>With the name that reports give to each.</summary>
    static readonly (string Name, string Icon, string Hint, Func<string> Link)[] Pages =
    [
        ("vk", "users", "menu.our_page", () => SocialButton.VK), ("youtube", "play", "menu.our_videos", () => SocialButton.YouTube),
        ("telegram", "send", "menu.our_channel", () => SocialButton.Telegram), ("tgchat", "chat", "menu.our_chat", () => SocialButton.TelegramChat),
    ];

    public SocialPanel() => Add(new WhileActive(life => SaveManager.WhenLoaded(life, Refresh)));

    void Refresh() => this.Refill(Pages.Where(page => SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED && page.Link() != "").Select(page => new Button
    {
        Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = page.Icon, Hint = page.Hint, OnClick = () => SocialButton.Open(page.Link(), page.Name),
    }));
}
