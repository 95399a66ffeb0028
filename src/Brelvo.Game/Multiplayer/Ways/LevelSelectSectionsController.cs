namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>Choosing a level has two sides: to run alone, and to race. A switch on both leads to the other one.</summary>
public sealed class LevelSelectSectionsController : MonoSingleton<LevelSelectSectionsController>
{
    /// <summary>The pages of both.</summary>
    public const string Singleplayer = "Canvas Levels select type", Multiplayer = "Multiplayer";

    const float SwitchWidth = 260;

    public required WindowManager _swipeMenu;

    bool _sectionInitialized;

    protected override void OnEnable() => Listen(WindowManager.OnOpenPanel, InitializeSection);

    public void EnableMultiplayer() => _swipeMenu.Replace(Multiplayer);
    public void EnableSinglePlayer() => _swipeMenu.Replace(Singleplayer);

    // Whoever chooses a level for the first time while others wait is shown to them. Later only the switch turns.
    void InitializeSection(string panelName)
    {
        if (panelName != Singleplayer || _sectionInitialized) return;
        _sectionInitialized = true;
        if (MultiplayerStartScreen.IsOffered && Lookout.SomebodyWaits) EnableMultiplayer();
    }

    /// <param name="section">Where it stands.</param>
    public static Segments Switch(string section)
    {
        int own = section == Multiplayer ? 1 : 0;
        var turn = new Segments("races.alone", "races.together") { Index = own, Width = SwitchWidth };
        turn.OnChange = index =>
        {
            turn.Index = own; // the next time it is seen it stands right
            if (index == 1) Instance!.EnableMultiplayer(); else Instance!.EnableSinglePlayer();
        };
        return turn;
    }
}
