/*
 * Checks scenery that follows the player's place, speed and settings, and the landmarks in the
 * level skies. The rocks are made by Rocks(), which puts the player into the scene before the
 * generator is initialized; Flying then reads the rocks from the generator's active children.
 * Changes reach the components through static settings and events, so a test sets a value first
 * and raises the event after it.
 */
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Gameplay.Rocks;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Tests;

/// <summary>What answers the player without carrying him: drifting rocks, platforms that darken with speed.</summary>
public class SceneryTests : Fresh
{
    readonly SceneObject _player = new("Player");

    LevelParalaxObjectsGenerator Rocks(RockSky? sky = null)
    {
        Scenes.Current.Add(_player);
        // Without a sky of its own a test runs on the game's data file, which is why the expected
        // amounts are read from rocks.Sky and not written down here.
        var rocks = Live(new LevelParalaxObjectsGenerator { Player = _player, Sky = sky ?? DataFile.Read<RockSky>("look/rocks.jsonc") });
        rocks.Initialize();
        return rocks;
    }

    static List<ParallaxObject> Flying(Component rocks) =>
        [.. rocks.Object.Children.Where(c => c.ActiveSelf).Select(c => c.Get<ParallaxObject>()).OfType<ParallaxObject>()];

    [Fact]
    public void As_many_rocks_drift_above_the_player_as_the_setting_says_wherever_he_is()
    {
        // The setting is an index into the amounts: 1 asks for amounts[1] rocks, 2 for amounts[2].
        SaveSettingsValues.NUMBER_OF_ASTEROIDS = 1;
        var rocks = Rocks();
        int[] amounts = [.. rocks.Sky.Amounts.Select(a => a.MaxObjects)];
        Seconds(3);
        Assert.Equal(amounts[1], Flying(rocks).Count);

        SaveSettingsValues.NUMBER_OF_ASTEROIDS = 2;
        SettingsSetup.OnUpdateNumberOfAsteroids.Raise();
        // The jump leaves every rock far behind. Within the eight seconds they have to start anew
        // around the player, nearer than TooFar.
        _player.Position = new(5000, 30, 0);
        Seconds(8);
        Assert.InRange(Flying(rocks).Count, amounts[2] - 2, amounts[2]); // one may be about to start anew
        Assert.All(Flying(rocks), r => Assert.True(
            r.Object.Position.Y > _player.Position.Y && Vector3.Distance(r.Object.Position, _player.Position) < rocks.Sky.TooFar));

        SaveSettingsValues.NUMBER_OF_ASTEROIDS = 0;
        SettingsSetup.OnUpdateNumberOfAsteroids.Raise();
        Assert.NotEmpty(Flying(rocks)); // none vanishes in flight
        GameEventsManager.OnNextStageInitialized.Raise();
        Assert.Empty(Flying(rocks));
    }

    [Fact]
    public void A_struck_rock_breaks_unless_it_is_out_of_sight()
    {
        var rocks = Rocks();
        Seconds(1);
        var rock = Flying(rocks)[0];
        // One less than the rock's distance puts it just out of sight, and adding 2 puts it just
        // within: for a rock 40 away that is 39, then 41.
        SaveSettingsValues.DRAWING_DISTANCE = Vector3.Distance(rock.Object.Position, _player.Position) - 1;
        GameEventsManager.ParallaxObjectHit(rock);
        Assert.True(rock.Object.ActiveSelf);
        SaveSettingsValues.DRAWING_DISTANCE += 2;
        GameEventsManager.ParallaxObjectHit(rock);
        Assert.False(rock.Object.ActiveSelf);
    }

    /// <summary>
    /// The cases fit 1 - speed / 60, held between .2 and 1: 30 gives .5, and 90 would give -.5 and
    /// so stops at .2.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(30, .5f)]
    [InlineData(90, .2f)]
    public void Platforms_are_darker_the_faster_the_player_is(float speed, float brightness)
    {
        var material = new Material(new("surface"));
        Live(new PlatformShaderAnimation { MinBrightness = .2f, MaxBrightness = 1 }).Object.Add(new MeshRenderer { Material = material });
        GameEventsManager.PlayerMovementValuesChanged(new PlayerMovementValues { metersPerSecond = speed, currentMaxSpeed = 60 });
        Assert.Equal(brightness, material.GetNumber("_AnimatedTexBrightness"), 3);

        // The tuned value becomes a factor: at speed 30 the result is .5 * .4 = .2. The event
        // comes twice because the value the component wrote itself mustn't be taken for another
        // tuning.
        material.Set("_AnimatedTexBrightness", .4f); // the player tunes it in a pause
        for (int i = 0; i < 2; i++) GameEventsManager.PlayerMovementValuesChanged(new PlayerMovementValues { metersPerSecond = speed, currentMaxSpeed = 60 });
        Assert.Equal(brightness * .4f, material.GetNumber("_AnimatedTexBrightness"), 3);
    }

    [Fact]
    public void No_landmark_hides_the_eclipse()
    {
        const float disc = .1192f; // as sky.fs draws it
        Assert.All(LevelSky.All, level =>
        {
            Assert.Contains(SkyLook.All, s => s.Key == level.Sky);
            Assert.All(level.Landmarks, one =>
            {
                // Each landmark gets a mesh of its own, so a failure can name the one that is in
                // the way.
                var mesh = Live(new Landmarks { All = [one] }).Object.Get<MeshRenderer>()!.Mesh!;
                Assert.True(
                    mesh.Vertices.All(v => Vector3.Distance(Vector3.Normalize(v.Position), StageSky.Direction) > disc),
                    $"{one.What} {one.Turn} of level {level.Level} stands before it: data/look/level-skies.jsonc");
            });
        });
    }
}
