/*
 * Shows quests as a column of rows, each built from one QuestState. Show replaces the rows as a
 * whole, so nothing of an earlier call has to be updated, and the caller calls it again when a
 * quest changes.
 */
namespace Brelvo.Game.Hub.Windows;

/// <param name="Progress">Such as "2 / 5"; nothing where a step has nothing to count.</param>
public sealed record QuestState(string Title, string Step, string? Progress, float Part, bool IsDone);

/// <summary>The quests that were begun, those still open first.</summary>
public sealed class QuestList : Column
{
    public QuestList() => Gap = Theme.Space.X1;

    /// <summary>
    /// Rows keep the order in which the quests come, as nothing is sorted here. An open quest with
    /// "2 / 5" and .4 shows step, count and bar; with a null Progress the count is empty and the
    /// bar hidden. A finished one loses step and bar but keeps its count.
    /// </summary>
    public void Show(IEnumerable<QuestState> quests) => this.Refill(quests.Select(q => new Row
    {
        Gap = Theme.Space.X3, Padding = new(Theme.Space.X3, Theme.Space.X2), Across = Align.Start,
        Children =
        {
            new Icon(q.IsDone ? "check" : "quest") { Tone = q.IsDone ? Theme.Status.Success : Theme.Accent.Base },
            new Column
            {
                Grow = 1, Gap = 2,
                Children =
                {
                    new Row
                    {
                        Children =
                        {
                            new Label
                            {
                                // The title takes the free width and one line at most, which
                                // leaves the count its place at the right.
                                Text = q.Title, Style = Theme.Type.Label,
                                Tone = q.IsDone ? Theme.Text.Secondary : null, Grow = 1, MostLines = 1,
                            },
                            new Label { Text = q.Progress ?? "", Style = Theme.Type.Label },
                        },
                    },
                    new Label { Text = q.Step, IsNote = true, ActiveSelf = !q.IsDone },
                    new ProgressBar
                    {
                        IsThin = true, Value = q.Part,
                        ActiveSelf = q is { IsDone: false, Progress: not null },
                        Margin = new(0, 4, 0, 0),
                    },
                },
            },
        },
    }));
}
