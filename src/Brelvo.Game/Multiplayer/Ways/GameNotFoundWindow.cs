/*
 * Offers two ways on after a search that found nobody: a public room on one of today's levels, or
 * the page for running alone. Activate picks the level at each opening, and OpenRoom relies on
 * that pick.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>Nobody waits anywhere: the player may be the first, or run alone.</summary>
sealed class GameNotFoundWindow : MenuWindow
{
    readonly Label _text = new("races.nobody_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary };
    LevelInformation _level = null!;

    public GameNotFoundWindow() : base("races.nobody")
    {
        Content.Add(_text);
        Footer.Add(
        [
            new Button("races.run_alone") { Icon = "play", OnClick = RunAlone }, new Spacer(),
            new Button("races.open_room") { Kind = ButtonKind.Primary, Icon = "plus", OnClick = OpenRoom },
        ]);
    }

    public override void Activate()
    {
        var levels = DailyRaces.Today;
        // The first level not yet raced: of A, B and C with only A raced it is B. With all of them
        // raced it is A again.
        _level = levels.Find(level => !DailyRaces.IsRaced(level)) ?? levels[0];
        _text.Values = [_level.TranslatedName];
        base.Activate();
    }

    void OpenRoom()
    {
        Disable();
        LobbyController.Instance!.FindOrCreateLobby(_level, MultiplayerProperties.DefaultCodeState);
    }

    void RunAlone()
    {
        Disable();
        LevelSelectSectionsController.Instance!.EnableSinglePlayer();
    }
}
