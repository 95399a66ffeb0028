/*
 * Checks the ghosts that repeat recorded runs: the developer's, which come from the level's
 * Record, and those of lost attempts. Record makes a run of constant speed, so a ghost's z tells
 * which second of the run it shows, and IsAt compares that with the expected time. The last test
 * writes a record into a folder of its own and reads it back.
 */
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using State = Brelvo.Game.Gameplay.Ghosts.GhostPlayer.GhostPlayerTimeState;

namespace Brelvo.Tests;

/// <summary>Recorded runs beside the player.</summary>
public class GhostTests : PlayedLevel
{
    /// <summary>
    /// Record and IsAt both rest on these: 40 units a second for 20 seconds make 800 units a stage.
    /// With ten states a second, state 0 lies at z 4 and state 198 at 796, while state 199, the
    /// last of the first stage, is at 0 again.
    /// </summary>
    const float Speed = 40, StageSeconds = 20;

    /// <summary>Runs along z, so many seconds in each stage.</summary>
    static List<State> Record(int stages) =>
    [
        .. Enumerable.Range(0, (int)(stages * StageSeconds * 10)).Select(i => new State
        {
            timeInterval = .1f, position = new(5, 1, (i + 1) % (StageSeconds * 10) * Speed / 10),
            rotation = Quaternion.Identity, stageNumber = (int)(i / (StageSeconds * 10)),
        }),
    ];

    static TestLevel WithDeveloper(int stages) =>
        new() { LevelName = "Test", LevelNumber = 7, StageReferences = Level(stages).StageReferences, Record = Record(stages) };

    static GhostPlayer[] Ghosts(string kind) => [.. Scenes.Current.All<GhostPlayer>().Where(g => g.Object.Name == $"Ghost {kind}")];

    /// <summary>
    /// The ghost may lag by 6 units, .15 seconds, or lead by 2, .05 seconds. After 2 seconds z must
    /// lie between 74 and 82.
    /// </summary>
    static void IsAt(float seconds, GhostPlayer ghost) => Assert.InRange(ghost.Object.Position.Z, seconds * Speed - 6, seconds * Speed + 2);

    [Fact]
    public void The_designers_run_beside_the_player_on_the_clock_of_the_level()
    {
        Play(WithDeveloper(4));
        var ghost = Ghosts("developer").Single();
        PlayFor(2);
        IsAt(2, ghost);

        // The second spent in the pause must not count: 2 seconds before it and 1 after it make 3.
        GameEventsManager.Pause();
        PlayFor(1);
        GameEventsManager.Resume();
        PlayFor(1);
        IsAt(3, ghost);

        GameEventsManager.Lose(); // in the first stage the clock begins anew
        TryAgain();
        PlayFor(1);
        IsAt(1, ghost);

        Run.SetNewTimePassed(15); // as a return to the checkpoint does
        GameEventsManager.LoadCheckpoint();
        PlayFor(1);
        IsAt(16, ghost);

        // The player is now in the third stage while the ghost's clock stands at about 16 of the
        // first stage's 20 seconds, so it is hidden.
        GameEventsManager.TeleportStageByIndex(2); // it is still in the first stage
        PlayFor(.1f);
        Assert.False(ghost.Object.IsActive);
        GameEventsManager.RestartLevel();
        PlayFor(1);
        Assert.True(ghost.Object.IsActive);
        IsAt(1, ghost);
    }

    [Fact]
    public void A_run_that_goes_on_meets_the_designers_where_they_were_at_that_time()
    {
        // The saved run stands in the second stage at 30 seconds. One second later the clock reads
        // 31, which is 11 seconds into that stage of the record, or z 440.
        SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES["Test"] = 1;
        SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES["Test"] = 30;
        Play(WithDeveloper(3), isContinue: true);
        PlayFor(1);
        IsAt(31 - StageSeconds, Ghosts("developer").Single());
    }

    [Fact]
    public void Lost_attempts_run_again_a_little_ahead_and_the_oldest_makes_room()
    {
        Play(Level(2));
        SaveSettingsValues.LOSE_GHOSTS_COUNT = 2; // in the pause
        var first = new List<GhostPlayer>();
        float lost = 0;
        for (int i = 0; i < 3; i++)
        {
            PlayFor(4);
            lost = Player.Object.Position.Z;
            GameEventsManager.Lose();
            // The highest Id belongs to the ghost made last. If the third loss made a new object,
            // this would find it; finding the second again shows that an existing one was used.
            first.Add(Ghosts("loser").MaxBy(g => g.Object.Id)!);
            TryAgain();
        }
        Assert.Equal(2, Ghosts("loser").Length);
        Assert.Same(first[1], first[2]);
        PlayFor(1);
        float player = Player.Object.Position.Z;
        Assert.All(Ghosts("loser"), g => Assert.InRange(g.Object.Position.Z - player, 30, 45)); // 1.2 seconds
        // Each attempt lasted 4 seconds. The player is now 3.5 seconds into his run and the ghosts
        // are 1.2 ahead, at 4.7, so their recordings are over.
        PlayFor(2.5f); // past their end: they fall where the player fell
        Assert.All(Ghosts("loser"), g => Assert.False(g.Object.IsActive));
        Assert.Contains(Scenes.Current.All<RagdollCharacter>(), r => MathF.Abs(r.Object.Position.Z - lost) < 6);

        PassGate();
        PlayFor(1);
        Assert.All(Ghosts("loser"), g => Assert.False(g.Object.IsActive));

        GameEventsManager.Pause();
        // Only one may stay after the setting is lowered in the pause, and it must be the object
        // made at the first loss.
        SaveSettingsValues.LOSE_GHOSTS_COUNT = 1;
        GameEventsManager.Resume();
        PlayFor(1);
        Assert.Same(first[0], Assert.Single(Ghosts("loser")));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_record_survives_its_file()
    {
        // The folder is static and shared with other tests, so the old one is put back in the
        // finally block even when an assertion fails.
        string old = DataFile.Folder, folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            DataFile.Folder = folder;
            Assert.Empty(GhostRecord.Read("Test"));
            var record = Record(2);
            // A turned, uneven state with a negative and a large coordinate shows how much
            // precision the file keeps; the plain states would hardly show a loss.
            record[3] = record[3] with { rotation = Quaternion.CreateFromYawPitchRoll(2, -.5f, 0), position = new(1.234f, -5, 1000.5f) };
            // These 99 states last 9.9 seconds and are refused, and nothing may be written. The
            // 400 states of the full record last 40 seconds and are accepted.
            Assert.False(DeepLevelInformation.SetNewBestDeveloperRecordData("Test", [.. Enumerable.Repeat(record[0] with { timeInterval = .1f }, 99)]));
            Assert.Empty(GhostRecord.Read("Test"));
            Assert.True(DeepLevelInformation.SetNewBestDeveloperRecordData("Test", record));
            var read = GhostRecord.Read("Test");
            Assert.Equal(record.Select(s => (s.timeInterval, s.stageNumber)), read.Select(s => (s.timeInterval, s.stageNumber)));
            Assert.True(Vector3.Distance(record[3].position, read[3].position) < .01f);
            // A quaternion and its negative mean the same rotation, so only the size of the dot
            // product counts.
            Assert.True(MathF.Abs(Quaternion.Dot(record[3].rotation, read[3].rotation)) > .9999f);
        }
        finally
        {
            DataFile.Folder = old;
            Directory.Delete(folder, true);
        }
    }
}
