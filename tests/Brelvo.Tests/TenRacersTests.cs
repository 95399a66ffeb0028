/*
 * Builds five lists that number their places and checks that "10" fits on one line in each. Every
 * row of Lists pairs a name with a function, so the theory makes the widget itself, lays it out in
 * a canvas and then measures the labels below it.
 */
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Multiplayer.Windows;

namespace Brelvo.Tests;

/// <summary>As many as may race: only then a place has two digits, and the lists are at their longest.</summary>
public sealed class TenRacersTests : Fresh
{
    static readonly RacerView[] Racers = [.. Enumerable.Range(1, 10).Select(i => new RacerView($"Racer {i}", default, Time: i, Best: i, IsDone: true))];

    public static TheoryData<string, Func<Widget>> Lists => new()
    {
        { "results", () => { var table = new RaceTable("race.result", ("play", "")); table.Show([.. Racers.Select(Result)]); return table; } },
        { "pause", () => { var panel = new RacersPanel(); panel.Show(Racers, 100); return panel; } },
        { "display", () => { var ranking = new RaceRanking(); ranking.Show(Racers, 5); return ranking; } },
        { "best runs", () => { var runs = new Column(); for (int i = 0; i < 10; i++) runs.Add(new RankItem(i, 60_000, false)); return runs; } },
        { "prizes", () => { var prizes = new WinMultiplayerRewardsView(); prizes.UpdateRewardInfo(new int[10], null, 3, [], null, _ => { }); return prizes; } },
    };

    /// <summary>
    /// Select supplies the index, so the first argument runs from "0" to "9" and differs for each
    /// racer.
    /// </summary>
    static RaceResult Result(RacerView racer, int index) => new($"{index}", racer, [], true, true);

    [Theory]
    [MemberData(nameof(Lists))]
    public void The_tenth_place_stands_in_one_line(string where, Func<Widget> build)
    {
        var list = build();
        new Canvas { Children = { list } }.LayOut();
        var tenth = Below(list).OfType<Label>().Where(l => l.Text == "10").ToList();
        // The count comes first because All is true for an empty list, which would let a list
        // without a tenth place pass. A label without a style is measured against the line of
        // Body.
        Assert.True(tenth.Count > 0 && tenth.All(l => l.Wanted.Y <= (l.Style ?? Theme.Type.Body).Line), where);
    }
}
