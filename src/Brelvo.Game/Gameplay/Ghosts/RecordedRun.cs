using State = Brelvo.Game.Gameplay.Ghosts.GhostPlayer.GhostPlayerTimeState;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>A recorded way, to be gone again through the runner's eyes.</summary>
public sealed class RecordedRun(IReadOnlyList<State> way)
{
    /// <summary>Metres between two samples that nobody runs, and how near to a stage's beginning he is who has to begin there again.</summary>
    const float Leap = 10, Start = 8;

    int _at;
    float _time;

    public int Stage => way[_at].stageNumber;
    /// <summary>Seconds since he came into it.</summary>
    public float InStage { get; private set; }
    public Vector3 Place { get; private set; } = way[0].position;
    public Quaternion Look { get; private set; } = way[0].rotation;
    public bool IsOver => _at == way.Count - 1;

    public void Restart() => (_at, _time, InStage, Place, Look) = (0, 0, 0, way[0].position, way[0].rotation);

    public void Go(float seconds)
    {
        InStage += seconds;
        for (_time += seconds; !IsOver && _time >= way[_at + 1].timeInterval; _at++)
        {
            _time -= way[_at + 1].timeInterval;
            if (way[_at + 1].stageNumber != Stage) InStage = _time;
        }
        var (from, to) = (way[_at], way[Math.Min(_at + 1, way.Count - 1)]);
        if (IsOver || !Follows(from, to)) { (Place, Look) = (from.position, from.rotation); return; }
        float part = _time / to.timeInterval;
        var (before, after) = (way[Math.Max(_at - 1, 0)], way[Math.Min(_at + 2, way.Count - 1)]);
        Place = Between(
            Follows(before, from) ? before.position : from.position, from.position,
            to.position, Follows(to, after) ? after.position : to.position, part);
        Look = Quaternion.Slerp(from.rotation, to.rotation, part);
    }

    // Stages lie in the same place: nobody runs from one into the other.
    static bool Follows(State one, State next) => one.stageNumber == next.stageNumber && Vector3.Distance(one.position, next.position) < Leap;

    // A smooth way through all four, from the second to the third.
    static Vector3 Between(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float part) =>
        b + .5f * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));

    /// <summary>The last run of a record that may hold several, without the tries that were lost.</summary>
    public static List<State> LastOf(IReadOnlyList<State> record)
    {
        int begin = Math.Max(record.Count - 1, 0);
        while (begin > 0 && record[begin - 1].stageNumber <= record[begin].stageNumber) begin--;
        var run = new List<State>();
        int stage = 0; // where the current one begins
        for (int i = begin; i < record.Count; i++)
        {
            if (run.Count == 0 || run[^1].stageNumber != record[i].stageNumber) stage = run.Count;
            else if (Vector3.Distance(run[^1].position, record[i].position) > Leap
                && Vector3.Distance(run[stage].position, record[i].position) < Start)
                run.RemoveRange(stage, run.Count - stage);
            run.Add(record[i]);
        }
        return run;
    }
}
