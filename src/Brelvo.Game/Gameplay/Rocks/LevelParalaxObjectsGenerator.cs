/*
 * Fills a pool of rocks up to the limit of the chosen setting and restarts resting ones.
 * Initialize starts two endless coroutines: Spawn builds and restarts rocks, Check puts away or
 * breaks those out of bounds. An inactive object marks a rock as free, whether its flight ended or
 * Check ended it. The setting is read anew at each step, so a change takes hold while the loops
 * run.
 */
using System.Collections;

namespace Brelvo.Game.Gameplay.Rocks;

/// <summary>
/// Keeps rocks drifting above the player, as many as the setting wants: they give the sky its depth. Rocks are used again, never thrown
/// away.
/// </summary>
public class LevelParalaxObjectsGenerator : Component
{
    readonly List<ParallaxObject> _pooledObjects = [];
    ParallaxAsteroidSettingsVariant _currentAsteroidSettings;

    public required SceneObject Player { get; init; }
    public RockSky Sky { get; init; } = DataFile.Read<RockSky>("look/rocks.jsonc");

    protected override void OnAwake()
    {
        // A rock that starts below TooLow would be broken by the next Check.
        if (Sky.Nearest.Y < Sky.TooLow) Log.Error("distance to player permanent destroy objects!");
    }

    public void Initialize()
    {
        // UpdateSettings picks an entry by a number from 0 to 3, so with fewer than four nothing
        // is started.
        if (Sky.Amounts.Count < 4)
        {
            Log.Error("settings is not set!");
            Object.ActiveSelf = false;
            return;
        }
        // Comes before the coroutines, because the default setting has no rocks and no delays.
        UpdateSettings();
        Run(Spawn());
        Run(Check());
        Listen(GameEventsManager.OnParallaxObjectHit, ParallaxObjectHit);
        Listen(GameEventsManager.OnNextStageInitialized, Scatter);
        Listen(SettingsSetup.OnUpdateNumberOfAsteroids, UpdateSettings);
    }

    void UpdateSettings()
    {
        int wished = SaveSettingsValues.NUMBER_OF_ASTEROIDS;
        bool isValid = wished is >= 0 and < 4;
        if (!isValid) Log.Error("number of asteroid settings are invalid!");
        _currentAsteroidSettings = Sky.Amounts[isValid ? wished : 0];
    }

    IEnumerator Spawn()
    {
        while (true)
        {
            while (_pooledObjects.Count < _currentAsteroidSettings.MaxObjects)
            {
                var rock = Object.Add(ParallaxObject.Build(Sky.Splinters)).Get<ParallaxObject>()!;
                _pooledObjects.Add(rock);
                // A new rock joins in mid-flight, already grown, while a restarted one below
                // begins at size zero.
                Start(rock, isUnderWay: true);
                yield return Wait.Seconds(_currentAsteroidSettings.SpawnObjectsDelay);
            }
            // Stops at the limit too: if it drops from 30 to 20, rocks 20 to 29 finish their
            // flight and stay away.
            for (int i = 0; i < _pooledObjects.Count && i < _currentAsteroidSettings.MaxObjects; i++)
            {
                if (_pooledObjects[i].Object.ActiveSelf) continue;
                Start(_pooledObjects[i], isUnderWay: false);
                yield return Wait.Seconds(_currentAsteroidSettings.SpawnObjectsDelay);
            }
            yield return Wait.Seconds(_currentAsteroidSettings.ParallaxCheckStateDelay);
        }
    }

    /// <summary>Puts away the rocks that the player has left behind, and breaks those that he has climbed up to.</summary>
    IEnumerator Check()
    {
        while (true)
        {
            // There must be no yield inside this loop, since Spawn could then add to the list and
            // break the enumeration.
            foreach (var rock in _pooledObjects)
            {
                if (!rock.Object.ActiveSelf) continue;
                var away = rock.Object.Position - Player.Position;
                if (away.Length() > Sky.TooFar) rock.Object.ActiveSelf = false;
                else if (away.Y < Sky.TooLow) rock.DestroyParallaxObject(playSound: false);
            }
            yield return Wait.Seconds(_currentAsteroidSettings.ParallaxCheckStateDelay);
        }
    }

    /// <summary>Behind a gate the player is somewhere else, under a sky that was always there.</summary>
    void Scatter()
    {
        for (int i = 0; i < _pooledObjects.Count; i++)
            if (i >= _currentAsteroidSettings.MaxObjects) _pooledObjects[i].Object.ActiveSelf = false; // the player wants fewer now
            else if (_pooledObjects[i].Object.ActiveSelf) Start(_pooledObjects[i], isUnderWay: true);
    }

    void Start(ParallaxObject rock, bool isUnderWay)
    {
        Vector3 Between(Vector3 a, Vector3 b) => new(Chance.Range(a.X, b.X), Chance.Range(a.Y, b.Y), Chance.Range(a.Z, b.Z));
        float Any(FromTo range) => Chance.Range(range.From, range.To);

        var spin = Vector3.Normalize(Between(new(-1), new(1))) * Any(Sky.Turn);
        // One factor for the whole rock, then one for each axis: a size of 2 gives sides from 1.4
        // to 2.6.
        var size = Any(Sky.Size) * Between(new(.7f), new(1.3f));
        rock.Fly(Player.Position + Between(Sky.Nearest, Sky.Farthest), new(-Any(Sky.Drift), 0, 0), spin, size, Any(Sky.Seconds), isUnderWay);
    }

    void ParallaxObjectHit(ParallaxObject rock)
    {
        // A hit beyond the drawing distance leaves the rock flying.
        if (Vector3.Distance(rock.Object.Position, Player.Position) <= SaveSettingsValues.DRAWING_DISTANCE) rock.DestroyParallaxObject(playSound: true);
    }
}
