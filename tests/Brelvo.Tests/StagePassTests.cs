/*
 * Lets the bot of Brelvo.Bot ride single stages through Examination.Take, which returns a written
 * report and whether the stage was passed. The stages come from the level catalogue, from level
 * files registered as templates, or from a temporary file with a gap that is too wide. The inline
 * data count stages from 1, while Take and StageAssembler count from 0.
 */
using Brelvo.Bot;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

/// <summary>The designers' bot rides a few stages, each for what only it has. Brelvo.Bot rides them all.</summary>
public class StagePassTests : Fresh
{
    [Theory]
    [InlineData("Tutorial", 1)]
    [InlineData("Bhop Tutorial", 1)]
    [InlineData("Surf Easy 3", 1)] // speed lanes
    [InlineData("Surf Hard 2 Hard", 1)] // beams that swing
    [InlineData("Surf Hard 3 Hard", 1)] // walls
    [InlineData("Bhop Easy 4 Hard", 4)]
    public void A_stage_can_be_passed(string name, int stage)
    {
        var level = LevelCatalogue.All.Levels.Single(l => l.LevelName == name);
        var (report, passed) = Examination.Take(level, LevelCatalogue.All.FileOf(level), stage - 1);
        // The report is the failure message, so a failed run says where the bot was lost.
        Assert.True(passed, report);
    }

    [Theory]
    [InlineData("3006-challenge-6", 1)] // a door on power lines
    [InlineData("3010-challenge-7", 1)] // rows that take turns
    [InlineData("3011-challenge-8", 1)] // sparks for a barrier
    public void Whoever_takes_what_hangs_on_the_way_gets_through(string file, int stage)
    {
        file = $"levels/{file}.jsonc";
        // A level refers to its stages by template name, so the file's stage is registered under a
        // name first. The template builds a new stage whenever it is asked for one.
        AssetCatalogue.All.AddTemplate("Challenge", () => StageAssembler.Build(file, stage - 1));
        var level = new Game.Level.LevelInformation
        {
            LevelName = "C", LevelBase = Game.Level.LevelInformation.LevelBaseType.Challenge,
            StageReferences = [.. Enumerable.Repeat("Challenge", stage)],
        };
        var (report, passed) = Examination.Take(level, file, stage - 1);
        Assert.True(passed, report);
    }

    [Fact]
    public void A_gap_that_nobody_can_jump_is_named_with_its_place()
    {
        string file = Path.GetTempFileName();
        File.WriteAllText(file, """
            { "number": 1, "key": "k", "id": "K", "moves": "surf", "difficulty": "easy", "stages": [{ "name": "Too Far", "idea": "", "color": "Blue",
              "course": [{ "deck": 20 }, { "ramp": 150, "gap": 8, "fall": 3 }, { "ramp": 100, "gap": 400 }, { "portal": 20 }] }] }
            """);
        AssetCatalogue.All.AddTemplate("Too Far", () => StageAssembler.Build(file, 0));
        // Five tries are enough here, because no number of them gets across a gap of 400; the
        // limit keeps the test short.
        var (report, passed) = Examination.Take(new() { LevelName = "K", StageReferences = ["Too Far"] }, file, 0, mostTries: 5);
        Assert.False(passed);
        // The deck and the first ramp are surfaces 1 and 2, and the gap of 400 follows them, so
        // the report has to name surface 2.
        Assert.Matches("""K, stage 1 "Too Far":\s+CAN'T BE PASSED: road slow, lost behind surface 2 at <""", report);
        // Deleted only after the ride, since the template reads the file each time it builds the
        // stage.
        File.Delete(file);
    }
}
