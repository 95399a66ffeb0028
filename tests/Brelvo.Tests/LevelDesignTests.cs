/*
 * Checks the level files and the code that reads and plans them. One test plans each shipped file
 * in both modes and looks for surfaces that meet, while the others write small levels into
 * temporary files and expect either a named fault or the right content for a mode. A fault is an
 * InvalidDataException whose message begins with the file and the line in brackets. The tests
 * assert those line numbers, so the line breaks in Start and in the texts added to it must not
 * change.
 */
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class LevelDesignTests
{
    /// <summary>
    /// Takes the files whose names begin with a digit and sorts them, so the cases come in the same
    /// order on any file system.
    /// </summary>
    public static TheoryData<string> Files =>
        [.. Directory.GetFiles(DataFile.PathOf("levels")).Select(f => Path.GetFileName(f)).Where(f => char.IsDigit(f[0])).Order()];

    [Theory, MemberData(nameof(Files))]
    public void No_two_surfaces_of_a_stage_meet(string file)
    {
        LevelDesign simple = LevelFile.Read($"levels/{file}", hard: false), hard = LevelFile.Read($"levels/{file}", hard: true);
        // Pairs the two versions of a stage by position and plans them together. Zip stops at the
        // shorter list.
        foreach (var (stage, inHardMode) in simple.Stages.Zip(hard.Stages))
            foreach (var plan in CoursePlanner.Plan(stage, inHardMode))
            {
                Assert.True(!Clash.Find(plan).Any(), $"{stage.Place} {stage.Name}: ./bot design says which ones meet");
                // The lowest point of a plan has to lie between Lowest and 10 above it. The
                // hundredth below leaves room for rounding.
                Assert.InRange(plan.Surfaces.Min(s => s.Line.Min(p => p.Y)), CoursePlanner.Lowest - .01f, CoursePlanner.Lowest + 10);
            }
    }

    const string Start = """
        {
          "number": 1, "key": "k", "id": "K", "moves": "surf", "difficulty": "easy",
          "stages": [{
            "name": "A", "idea": "", "color": "Blue",
            "course": [

        """;

    [Theory]
    [InlineData("""{ "deck": 20 }, { "ramp": 100, "wdith": 3 }, { "portal": 20 }""", "wdith")]
    [InlineData("""{ "deck": 20 }, { "rmap": 100 }, { "portal": 20 }""", "rmap")]
    [InlineData("""{ "deck": 20 }, { "ramp": 100, "high": "up" }, { "portal": 20 }""", "Side")]
    [InlineData("""{ "deck": 20 }, { "ramp": 100 "high": "left" }, { "portal": 20 }""", "invalid")]
    [InlineData("""{ "deck": 20 }, { "only": "hrad", "ramp": 100 }, { "portal": 20 }""", "hrad")]
    [InlineData("""{ "shortcut": 1, "ramps": 1 }, { "deck": 20 }, { "portal": 20 }""", "stand on")]
    [InlineData("""{ "deck": 20 }, { "shortcut": 2, "ramps": 1 }, { "ramp": 100 }, { "portal": 20 }""", "skips more")]
    [InlineData("""{ "deck": 20, "on": [{ "strike": "home", "to": "attic" }] }, { "ramp": 100 }, { "portal": 20 }""", "attic")]
    [InlineData("""{ "deck": 20 }, { "ramp": 1e9 }, { "portal": 20 }""", "20000 metres")]
    public void A_fault_is_named_with_its_file_and_line(string course, string what)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, $"{Start}{course}]\n}}]}}");
        var error = Assert.Throws<InvalidDataException>(() => CoursePlanner.Plan(LevelFile.Read(file, false).Stages));
        Assert.StartsWith($"{file}(6): ", error.Message);
        Assert.Contains(what, error.Message);
        File.Delete(file);
    }

    [Theory]
    [InlineData("vault opens", "is not like")]
    [InlineData("bell struck: vualt opens", "called \"vualt\"")]
    [InlineData("big bell struck: vault opens", "called \"big bell\"")]
    [InlineData("bell done: vault opens", "never done")]
    [InlineData("bell rings: vault opens", "struck, taken, entered, done")]
    [InlineData("bell struck: vault moves", "never moves")]
    [InlineData("bell struck: vault explodes", "opens, closes")]
    public void A_sentence_that_nothing_answers_is_a_fault_in_its_line(string sentence, string what)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, $$"""
            {{Start}}{ "deck": 20, "on": [{ "strike": "target", "name": "bell" }, { "shutter": "vault" }] }, { "ramp": 100 }, { "portal": 20 }],
            "when": ["bell struck: vault opens",
                "{{sentence}}"]
            }]}
            """);
        var error = Assert.Throws<InvalidDataException>(() => LevelFile.Read(file, hard: false));
        Assert.StartsWith($"{file}(8): ", error.Message);
        Assert.Contains(what, error.Message);
        File.Delete(file);
    }

    [Fact]
    public void Hard_mode_has_its_own_numbers_and_things()
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, Start + """
            { "deck": 20 }, { "only": "hard", "ramp": 90 },
            { "hard": { "ramp": 70 }, "ramp": 100, "on": [{ "case": "rare", "only": "normal" }] }, { "portal": 20 }]}]}
            """);
        Segment[] simple = LevelFile.Read(file, false).Stages[0].Course, hard = LevelFile.Read(file, true).Stages[0].Course;
        // The simple course skips the segment meant for hard mode. The hard one keeps it and takes
        // 70 from the "hard" block in place of 100.
        Assert.Equal([100f], simple.OfType<Ramp>().Select(r => r.Length));
        Assert.Equal([90f, 70f], hard.OfType<Ramp>().Select(r => r.Length));
        // The same ramp stands at index 1 in the simple course and at index 2 in the hard one,
        // behind the additional ramp. Its case belongs to normal mode only.
        Assert.Equal((1, 0), (simple[1].On.Length, hard[2].On.Length));
        File.Delete(file);
    }
}
