using System.Collections;
using Brelvo.Engine.Storage;

namespace Brelvo.Game.Menu.Loading;

/// <summary>Tells the player, without stopping him, that his progress isn't being kept, and tries again until it is.</summary>
public sealed class SaveTrouble : Component
{
    const float Stays = 12, BetweenTries = 10;
    /// <summary>Units from the top: below the tabs of the menu and the hints of a run.</summary>
    const float BelowHints = 116;

    readonly Canvas _canvas = new() { Order = LoadingCover.InFront + 1, FollowsInterfaceSize = true };

    protected override void OnAwake()
    {
        Object.KeepAcrossScenes();
        Object.Add(_canvas);
        // All that is played in a second game is lost, so each scene says it.
        if (!UserFolder.IsOurs) Listen(SceneLoader.OnUILoadingSceneDisabled, () => Say("save.second_game", "save.second_game_help"));
        SaveManager.WhenLoaded(this, () => { if (SaveManager.IsLost) Say("save.lost", "save.lost_help"); });
        Run(Watch());
    }

    IEnumerator Watch()
    {
        while (!SafeFile.HasFailed) yield return Wait.RealSeconds(1);
        Say("save.failed", "save.failed_help");
        while (true)
        {
            yield return Wait.RealSeconds(BetweenTries);
            if (SafeFile.HasFailed) SaveManager.SaveAllDatas();
        }
    }

    void Say(string heading, string text)
    {
        var toast = new Toast("warning", Theme.Status.Warning, new(text), new(heading))
        {
            Place = new(Anchor.Top, 0, BelowHints), Padding = new(0, Theme.Space.X2),
        };
        toast.Get<Appearing>()!.Stays = Stays;
        _canvas.Add(toast);
    }
}
