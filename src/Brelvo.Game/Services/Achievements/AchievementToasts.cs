using Brelvo.Game.Level;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services.Achievements;

/// <summary>
/// Tells of achievements, one after the other, in the menu and during a run. Only who has seen it has it for good: what
/// a crash swallows comes once more.
/// </summary>
sealed class AchievementToasts : Canvas
{
    /// <summary>So many are told one by one. A longer list, as an old save brings, is told in one go.</summary>
    const int MostSingle = 3;

    /// <summary>Units: from the top to below the tricks, and beside what stands in the corner of a race's result.</summary>
    const float BelowTricks = 240, BesideCorner = 278;

    readonly List<Achievement> _waiting = [];
    Toast? _toast;

    /// <summary>Where nobody reads: the middle holds lessons during a run, and the figures of its result.</summary>
    static Place Spot =>
        !Play.IsGameScene ? new(Anchor.Top, 0, Theme.Size.TopBar + Theme.Space.X3)
            : Play.IsOver ? new(Anchor.TopRight, Play.Race == null ? -Theme.Space.X12 : -BesideCorner / Canvases.InterfaceSize, Theme.Space.X12)
            : new(Anchor.TopRight, -Theme.Space.X8, BelowTricks);

    public AchievementToasts()
    {
        (Order, FollowsInterfaceSize) = (TestAd.InFront - 1, true);
        Add(new Teller(this));
    }

    public void Add(Achievement achievement) => _waiting.Add(achievement);
    public bool Holds(Achievement achievement) => _waiting.Contains(achievement);

    void ShowNext()
    {
        int count = _waiting.Count > MostSingle ? _waiting.Count : 1;
        var first = _waiting[0];
        var text = count == 1 ? new Label(first.Name) : new Label("achievements.many", count);
        Add(_toast = new Toast(count == 1 ? first.Icon : "medal", Theme.Accent.Bright, text, new Label("achievements.unlocked")) { Place = Spot });
        Sounds.Play("complete quest step");
        SaveManager.ACHIEVEMENTS_COMPLETED_ID_LIST.AddRange(_waiting.Take(count).Select(a => a.Key));
        _waiting.RemoveRange(0, count);
        SaveManager.SaveAllDatas();
    }

    sealed class Teller(AchievementToasts all) : Component
    {
        protected override void OnUpdate()
        {
            if (all._waiting.Count == 0 || all._toast.OrNone() != null || AdsManager.AdsOpened || Play.IsLoading) return;
            all.ShowNext();
        }
    }
}
