/*
 * Creates one light for each entry of the data file and ties game events to them by the entry's
 * name. Some events only flash a light, pairs of events keep one lit from beginning to end, and
 * the combo and energy lights are worked out anew from the state of the run whenever their events
 * arrive.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud;

/// <summary>Lights at the edges of the screen tell what happens to the player. Their looks stand in data/ui/screen-lights.jsonc.</summary>
public sealed class HUDEffectsController : Component
{
    readonly Dictionary<string, ScreenLight> _lights =
        DataFile.Read<Dictionary<string, ScreenLight.Look>>("ui/screen-lights.jsonc")
            .ToDictionary(l => l.Key, l => new ScreenLight(l.Value) { Place = Anchor.Fill });

    protected override void OnAwake() { foreach (var light in _lights.Values) Object.Add(light); }

    protected override void OnEnable()
    {
        // The light is looked up while listening begins, so a name missing from the data file
        // throws here; the lambdas further down look theirs up only when their event comes.
        foreach (var (happening, light) in new[]
        {
            (GameEventsManager.OnLose, "lose"), (GameEventsManager.OnBeforeNextStageInitialized, "stage"), (GameEventsManager.OnRestart, "stage"),
            (GameEventsManager.OnCollectTeleportToSpawn, "teleport"),
            (GameEventsManager.OnTeleportToCheckpoint, "checkpoint"),
            (GameEventsManager.OnCreatedCheckpoint, "checkpoint"),
        })
            Listen(happening, _lights[light].Flash);
        Listen(GameEventsManager.OnCollectTeleportToCustomPoint, _ => _lights["teleport"].Flash());

        Listen(MultiplayerEventsManager.OnPlayerStruck, (striker, struck) =>
        {
            // Compared with the racer being seen, so while watching somebody the strikes on him
            // are felt.
            if (struck == MultiplayerController.Race?.SeenPlayer) FeelStrike(striker.GetPlayerColor());
        });

        foreach (var (begin, end, light) in new[]
        {
            (GameEventsManager.OnStartTemporaryAntigravity, GameEventsManager.OnCompleteTemporaryAntigravity, "antigravity"),
            (GameEventsManager.OnFreezePlayer, GameEventsManager.OnCompleteFreezePlayer, "freeze"),
            (GameEventsManager.OnStopObstacles, GameEventsManager.OnCompleteStopObstacles, "stopObstacles"),
        })
        {
            Listen(begin, () => _lights[light].SetActive(true));
            Listen(end, () => _lights[light].SetActive(false));
        }
        Listen(GameEventsManager.OnUpdateComboTricksScore, _ => _lights["fullCombo"].SetActive(IsComboFull));
        Listen(GameEventsManager.OnEnableNoEnergy, _ => ShowEnergy());
        Listen(GameEventsManager.OnDisableNoEnergy, ShowEnergy);
    }

    // In the colour of who it was.
    void FeelStrike(Color striker)
    {
        _lights["struck"].Flash(striker);
        Sounds.Play("Racer struck");
    }

    /// <summary>
    /// A maximum of 1 never counts as full: at a maximum of 5, a multiplier of 5 lights up and 4
    /// doesn't.
    /// </summary>
    static bool IsComboFull => Play.Run is { MaxComboMultiplier: > 1 } run && run.CurrentComboMultiplier >= run.MaxComboMultiplier;

    // The playing gate hears of it first and knows the level.
    void ShowEnergy()
    {
        // Level 2 lights only noEnergy2; level 0, also taken when there is no gate, puts out all
        // three.
        int level = GameProcess.InstanceOrNone?.NoEnergyLevel ?? 0;
        for (int i = 1; i <= 3; i++) _lights[$"noEnergy{i}"].SetActive(i == level);
    }
}
