using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Level;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services.Achievements;

/// <summary>
/// Tells of achievements, one after the other, in the menu and during a run. Until the player has seen a message the save keeps it, so
/// none is lost when the program ends.
/// </summary>
sealed class AchievementToasts : Canvas
{
    /// <summary>So many are told one by one. A longer list, as an old save brings, is told in one go.</summary>
    const int MostSingle = 3;

    /// <summary>Units: from the top to below the tricks, and beside what stands in the corner of a race's result.</summary>
    const float BelowTricks = 240, BesideCorner = 278;

    Toast? _toast;

    static List<string> Waiting => SaveManager.ACHIEVEMENTS_UNTOLD;

    /// <summary>Where nobody reads: the middle holds lessons during a run, and the figures of its result.</summary>
    static Place Spot =>
        !Play.IsGameScene ? new(Anchor.Top, 0, Theme.Size.TopBar + Theme.Space.X3)
            : Play.IsOver || GameProcess.InstanceOrNone is { IsWin: true }
                ? new(Anchor.TopRight, Play.Race == null ? -Theme.Space.X12 : -BesideCorner / Canvases.InterfaceSize, Theme.Space.X12)
            : new(Anchor.TopRight, -Theme.Space.X8, BelowTricks);

    public AchievementToasts()
    {
        (Order, FollowsInterfaceSize) = (TestAd.InFront - 1, true);
        Add(new Teller(this));
    }

    void ShowNext()
    {
        int count = Waiting.Count > MostSingle ? Waiting.Count : 1;
        var one = count == 1 ? Achievement.Hundred.FirstOrDefault(a => a.Key == Waiting[0]) : null;
        var text = one != null ? new Label(one.Name) : new Label("achievements.many", count);
        Add(_toast = new Toast(one?.Icon ?? "medal", Theme.Accent.Bright, text, new Label("achievements.unlocked")) { Place = Spot });
        Sounds.Play("complete quest step");
        SaveManager.ACHIEVEMENTS_COMPLETED_ID_LIST.AddRange(Waiting[..count]);
        Waiting.RemoveRange(0, count);
        SaveManager.SaveAllDatas();
    }

    sealed class Teller(AchievementToasts all) : Component
    {
        protected override void OnUpdate()
        {
            if (Waiting.Count == 0 || all._toast.OrNone() != null || AdsManager.AdsOpened || Play.IsLoading || SceneLoader.IsCovered) return;
            if (Canvases.Front() is MultipleCaseOpener) return; // nobody tells what lies on covered cards
            all.ShowNext();
        }
    }
}
