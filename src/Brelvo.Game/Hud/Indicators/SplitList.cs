/*
 * Holds one row for each stage, with the time of this run and the record. A row remembers both
 * numbers, because the tone of the time depends on their comparison and either can change alone.
 * Show replaces all rows, and callers then reach them through Stages by an index from 0.
 */
namespace Brelvo.Game.Hud.Indicators;

/// <summary>The stages of the level with the times of this run, and beside them the best ones so far.</summary>
public sealed class SplitList : Column
{
    /// <summary>One stage.</summary>
    public sealed class SpeedrunStageView : Row
    {
        readonly Label
            _time = new() { Style = Theme.Type.CaptionStrong, HasShadow = true, Width = 68 },
            _record = new() { Style = Theme.Type.Caption, HasShadow = true, Tone = Theme.Text.Secondary };
        float _currentTime, _recordTime;

        /// <param name="stage">Counted from 0.</param>
        public SpeedrunStageView(int stage)
        {
            Gap = Theme.Space.X2;
            Children.Add(
            [
                new Label
                {
                    Text = $"[{stage + 1}]",
                    Style = Theme.Type.Caption, HasShadow = true, Width = 18, Tone = Theme.Text.Secondary,
                },
                _time,
                _record,
            ]);
            // Writes the placeholder for the record and, through UpdateCurrentTimer, hides the
            // time that is still 0.
            UpdateRecord(0);
        }

        /// <param name="record">Seconds; 0 for none.</param>
        public void UpdateRecord(float record)
        {
            _recordTime = record;
            if (record > 0) AbbrevationUtility.WriteTime(_record, record); else _record.Text = "-:-:-";
            // A new record can change the tone of a time that stands still, so the time is judged
            // again.
            UpdateCurrentTimer(_currentTime);
        }

        public void UpdateCurrentTimer(float time)
        {
            _currentTime = time;
            AbbrevationUtility.WriteTime(_time, time);
            // An equal time counts as good, so one that has just become the record stays marked.
            // Without a record the comparison is with 0, and any time above that gets the plain
            // tone.
            _time.Tone = _recordTime >= time ? Theme.Status.Success : Theme.Text.Primary;
            _time.Fade.Alpha = time > 0 ? 1 : 0;
        }
    }

    public SplitList() => Gap = 2;

    public IReadOnlyList<SpeedrunStageView> Stages { get; private set; } = [];

    /// <summary>
    /// The rows are made once and used for both, so Stages holds the very rows that are on display.
    /// </summary>
    public void Show(int stages) => this.Refill(Stages = [.. Enumerable.Range(0, stages).Select(i => new SpeedrunStageView(i))]);
}
