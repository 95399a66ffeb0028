/*
 * Connects the buttons of the races page and fills it with today's races, their gifts and the
 * levels on which a room can be opened. OnAwake does the wiring; OnEnable refills the page at each
 * visit and runs a clock that refills it when the UTC day changes. A level's public room is
 * entered directly, while named rooms and the quick search go through MultiplayerFastGameSearch.
 * CanPlayMultiplayer stands before all of these ways.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;
using Brelvo.Game.Services;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>Fills the page of the races: what today brings, and every way into a room.</summary>
public sealed class MultiplayerStartScreen : Component, IWindowView
{
    readonly CaseRewardView _mainRewardView = new();
    /// <summary>
    /// The UTC day of the last Refresh, which the clock in OnEnable compares with the present one.
    /// </summary>
    DateTime _shownOn;

    /// <summary>The menu offers races to this player.</summary>
    public static bool IsOffered => RemoteConfigController.MultiplayerEnabled && MenuGrowth.IsThere("Multiplayer");

    RacesPage Page => (RacesPage)Object;

    public void Activate() => ((WindowManager)Page.Parent!).Open(Page.Name);
    public void Disable() => ((WindowManager)Page.Parent!).Back();

    protected override void OnAwake()
    {
        Page.Search.OnClick = () => Object.Get<MultiplayerFastGameSearch>()!.FindFastGame();
        Page.Wishes.OnClick = () => MenuWindowsLoader.Open<FastGameSearchSettings>();
        Page.Enter.OnClick = () => { if (Page.CheckRoom()) CreateRoom(Page.Room.Text, Page.Level); };
        // Goes through the button, so the Enter key gets the same CheckRoom as a click.
        Page.Room.OnSubmit = _ => Page.Enter.Click();
        Page.Turn.Add(LevelSelectSectionsController.Switch(Page.Name));
        Page.Mine.OnClick = () => CreateRoom(SaveManager.USER_PROMO_ID2, Page.Level); // his own: whoever knows its number comes in
        Listen(_mainRewardView.OnTake, MenuEventsManager.TakeMainDailyBonus);
        Listen(MultiplayerEventsManager.OnNeedAuthorization, () => MenuWindowsLoader.Open<MenuAuthorizationWindow>());
        Listen(MultiplayerEventsManager.OnNeedUpdateGame, () => MenuWindowsLoader.Open<NeedUpdateWindow>());
    }

    protected override void OnEnable()
    {
        MenuGrowth.Visit(Page.Name);
        Refresh();
        Run(async life =>
        {
            while (true)
            {
                Page.ShowTimeLeft(AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(DailyRaces.SecondsLeft));
                await MainThread.RealSeconds(1, life);
                if (_shownOn != Clock.Utc.Date) Refresh(); // midnight has passed while he looked
            }
        });
    }

    /// <summary>There is a network, and the publisher's word has come.</summary>
    internal static bool IsConnected
    {
        get
        {
            // The check isn't awaited, so the line below may still answer from the one before; a
            // later read sees the new result.
            _ = AuthorizationCheck.CheckInternetConnection(default); // it may have come or gone just now
            return AuthorizationCheck.isConnectedToInternet && RemoteConfigController.IsFetched;
        }
    }

    /// <summary>The gate of every way into a room.</summary>
    /// <param name="showWarnWindows">A closed one opens the window that says why.</param>
    public static bool CanPlayMultiplayer(bool showWarnWindows)
    {
        // The first closed gate wins: a player who is offline and signed out hears only of the
        // network. The connection has to come first, since it includes IsFetched and the cases
        // after it read the fetched settings.
        Action? explain =
            !IsConnected ? () => MenuWindowsLoader.Open<InternetConnectionFailedWindow>()
            : RemoteConfigController.MultiplayerNeedAuthorization && !AuthorizationCheck.IsAuthorized ? () => MenuWindowsLoader.Open<MenuAuthorizationWindow>()
            : !NeedUpdateWindow.MultiplayerAppVersionIsCorrect() ? () => MenuWindowsLoader.Open<NeedUpdateWindow>()
            : null;
        // With false it only answers, which lets Lookout ask in the background without opening
        // windows.
        if (showWarnWindows) explain?.Invoke();
        return explain == null;
    }

    void Refresh()
    {
        _shownOn = Clock.Utc.Date;
        var levels = DailyRaces.Today;
        // Today's levels come first, even those still blocked, then the open normal ones without
        // repeats: today A, B and open A, C give A, B, C.
        Page.Offer([.. levels.Union(LevelsHandler.Instance!.AllNormalLevelsInfo.Where(IsOpen)).Select(level => new RoomLevel(level, HarderOf(level)))]);
        var gift = RaceData.All.AllThree;
        _mainRewardView.Initialize(
            levels.TrueForAll(DailyRaces.IsRaced), gift.Reward().CaseInfo!, Multiplied(gift.Count), gift.Id, RewardPlace.MultiplayerDaily);
        Page.Show([.. levels.Select(RaceOf)], _mainRewardView);
        Page.Quick.SetActive(MultiplayerFastGameSearch.CanSearch);
    }

    /// <summary>
    /// The gift belongs to the place in today's list and not to the level, so Gifts must have at
    /// least as many entries as there are levels today.
    /// </summary>
    DailyRace RaceOf(LevelInformation level, int place) => new(
        level, DailyRaces.IsRaced(level), LevelsHandler.GetTimeLevelCompletedMultiplayerFloat(level), GiftOf(level, RaceData.All.Gifts[place]),
        () => PlayLevel(level), () => StartCreateRoom(level));

    static bool IsOpen(LevelInformation level) => LevelsHandler.GetLevelState(level) != LevelState.Blocked;
    /// <summary>
    /// Null when this level unlocks no hard one, or when that one is still blocked.
    /// </summary>
    static LevelInformation? HarderOf(LevelInformation level) =>
        LevelsHandler.Instance!.AllHardLevelsInfo.FirstOrDefault(harder => harder.NeedPassLevelToOpenThis == level && IsOpen(harder));

    /// <summary>
    /// Makes a new view at each Refresh, so OnTake gets its handler once per view. The main
    /// reward's view is kept instead, and is therefore wired in OnAwake.
    /// </summary>
    static LikeRewardView GiftOf(LevelInformation level, DailyGift gift)
    {
        var cell = new LikeRewardView();
        cell.Initialize(DailyRaces.IsRaced(level), Multiplied(gift.Likes), gift.Id, RewardPlace.MultiplayerDaily);
        cell.OnTake.Add(MenuEventsManager.TakeDailyBonus);
        return cell;
    }

    /// <summary>
    /// The cast drops the fraction: 5 times 1.5 is 7.5 and gives 7.
    /// </summary>
    static int Multiplied(int value) => (int)(RemoteConfigController.MultiplayerDailyRewardsMultiplier * value);

    /// <summary>The level's public room.</summary>
    static void PlayLevel(LevelInformation level) => Enter(level, MultiplayerProperties.DefaultCodeState);

    void StartCreateRoom(LevelInformation level)
    {
        // The gate is asked before the player types a name, and again in CreateRoom, because the
        // connection may be lost in between.
        if (CanPlayMultiplayer(true)) MenuWindowsLoader.Open<MenuSelectRoomUI>().OpenSelectRoomUI(level, name => CreateRoom(name, level));
    }

    /// <summary>The room that friends know by this name; a new one opens on this level. Without a name it is the level's public one.</summary>
    public void CreateRoom(string name, LevelInformation level)
    {
        if (name == "") PlayLevel(level);
        else if (CanPlayMultiplayer(true)) Object.Get<MultiplayerFastGameSearch>()!.FindRoom(name, level);
    }

    static void Enter(LevelInformation level, string code) { if (CanPlayMultiplayer(true)) LobbyController.Instance!.FindOrCreateLobby(level, code); }
}
