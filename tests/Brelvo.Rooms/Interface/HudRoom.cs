/*
 * Shows the play display without a running level, filled with fixed values. Build adds texts,
 * settings, backdrop, game process and keys before the display itself, and adds Filling last.
 * Filling's OnStart sets language, theme and control type, initialises each HudElement, and only
 * then writes values into the elements or raises game events. The choice is mostly searched for
 * parts of words, so "surf ru" gives the surf hints in Russian.
 */
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface;

public sealed class HudRoom : Room
{
    public override string About =>
        "the display during play; hud:surf and hud:bhop show the hints, hud:0 to hud:2 the lessons, "
        + "hud:bench0 to hud:bench8 those of the first challenge, hud:endless an endless run, hud:touch the buttons for fingers; "
        + "an added ru the Russian texts";

    public override void Build(Scene scene)
    {
        scene.Add(new SceneObject("Texts") { Components = { new LocalizationManager() } });
        scene.Add(new SceneObject("Settings") { Components = { new SettingsController() } });
        scene.Add(CoverWorld.Build(null, LevelColors.Blue));
        // Any choice other than none or exactly "ru" switches the tutorial flag on, so "touch" and
        // "endless" do so as well.
        scene.Add(new SceneObject("Gate") { Components = { new GameProcess { TutorialIsActive = Choice != "" && Choice != "ru" } } });
        var keys = new KeysController();
        scene.Add(new SceneObject("Keys") { Components = { keys } });
        SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = true;
        var hud = HudTemplate.Build();
        scene.Add(hud);
        scene.Add(new SceneObject { Components = { new Filling(hud, keys, Choice) } });
    }

    // A moment in the third of six stages.
    sealed class Filling(SceneObject hud, KeysController keys, string choice) : Component
    {
        /// <summary>
        /// Language, theme and control type come before the loop, so that Initialize already meets
        /// them. The values come after it, so that initialising can't overwrite them.
        /// </summary>
        protected override void OnStart()
        {
            if (choice.Contains("ru")) LocalizationManager.SetLanguage(LocalizationManager.Russian);
            GameTheme.FollowStage(LevelColors.Blue);
            if (choice.Contains("touch")) SaveSettingsValues.CONTROL_TYPE = (int)ControlType.Joystick;
            var level = new LevelInformation { Mode = choice.Contains("endless") ? LevelMode.Endless : LevelMode.Simple };
            foreach (var element in hud.All<HudElement>())
            {
                // Turns the platform lists round for touch: null stays null, a list that begins
                // with Mobile becomes null, and any other becomes Mobile alone. Only the first
                // entry is looked at, so a list that isn't null must have one. It happens before
                // Initialize, which then works with the changed list.
                if (choice.Contains("touch"))
                    element._platformTypes = element._platformTypes == null ? null
                        : element._platformTypes[0] == BuildPlatformType.Mobile ? null
                        : [BuildPlatformType.Mobile];
                element.Initialize(level);
                element.UpdateState(false);
            }

            var display = hud.Get<HudController>()!;
            display._textLevelName.Text = "Glass Canyon";
            (display._textStage.Key, display._textStage.Values) = ("hud.stage_of", [3, 6]);
            // 83.48 seconds are one minute and 23.48 seconds.
            hud.Find<TimeLeftText>()!.UpdateTimePassedText(83.48f);
            hud.Find<HudView>()!._textSpeed.Text = "48.3";
            hud.Find<HudView>()!._textMaxSpeed.Text = "62.0";
            // Zip stops at the shorter side: labels after the third keep their text, and with
            // fewer labels the spare numbers are dropped.
            foreach (var (label, worth) in hud.Find<CasesProgressUI>()!._textCasesProgress.Zip([240, 120, 350])) label.Text = $"{worth}";
            // Skipped when there is no bar or its object is not a StageRail. Now counts stages
            // from zero, so 2.4 is two stages passed and 40 percent of the third, in step with "3
            // of 6" above.
            if (hud.Find<LevelProgressBar>()?.Object is StageRail rail)
                (rail.Marks, rail.Now) = (
                    [
                        .. new[]
                        {
                            LevelColors.Green, LevelColors.LightBlue, LevelColors.Blue,
                            LevelColors.Orange, LevelColors.Red, LevelColors.MidBlueViolet,
                        }.Select(c => new Engine.UI.Tone(StagePalette.Of(c).Accent)),
                    ],
                    2.4f);
            EndlessLevelController.OnLivesCountUpdate.Raise(3);
            var run = new LevelGameData();
            run.SetLevelInformation(level);
            // Single throws unless the display holds exactly one such view. The view is filled in
            // both level modes.
            hud.All<HudElement>().Select(e => e.Object).OfType<EndlessModePlayerStateView>().Single()
                .UpdateView(run, LevelPlayerSettings.Read(LevelInformation.LevelBaseType.Surf).MovementValues, new() { _rewardForStageComplete = 150 });
            GameEventsManager.JumpDisabled();
            keys.Initialize(3);
            GameEventsManager.CollectKey();
            GameEventsManager.UpdateWeaponBonusInventory(
                [.. Enum.GetValues<WeaponBonusType>().Select(WeaponBonusInformation.Of)],
                WeaponBonusInformation.Of(WeaponBonusType.ForwardImpulse), 1);
            GameEventsManager.JumpProgressUpdate(.78f, false);

            // The first word of the choice is compared with the start of the type's name, ignoring
            // case, so "surf" finds SurfTutorial. The length check keeps out the empty choice,
            // which every name would start with, and the single digits handled below. All hints of
            // a match show at once.
            foreach (var tutorial in hud.All<GameplayTutorial>())
                if (tutorial.GetType().Name.StartsWith(choice.Split(' ')[0], StringComparison.OrdinalIgnoreCase) && choice.Length > 1)
                {
                    tutorial._tutorialCanvas.SetActive(true);
                    foreach (var hint in tutorial._gameTutorialStepObjects) hint.SetActive(true);
                }
            if (choice.StartsWith("bench"))
            {
                var bench = hud.Find<ChallengeTutorialPause>(inactiveToo: true)!;
                bench._tutorialCanvas.SetActive(true);
                // "bench" has five letters, so index 5 is the digit after it: "bench3" gives '3' -
                // '0' = 3. The digit must be there and must name an existing step.
                bench._allTutorialSteps[choice[5] - '0'].StepObject.SetActive(true);
            }
            // "2 ru" gives lesson 2; a first word that is no number leaves this out.
            if (int.TryParse(choice.Split(' ')[0], out int lesson)) hud.Find<SurfTutorial>()!._allTutorialSteps[lesson].StepObject.SetActive(true);
        }
    }
}
