/*
 * Shows the latest tricks as lines that fade with age, and two scores that count up. Trick events
 * reorder the lines, and score events only set new goals. OnUpdate then ages the lines, works out
 * their alpha, moves both counters a step and hands it all to the panel in every frame.
 */
using Brelvo.Game.Gameplay.Tricks;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the panel that it sits on show what the player does, and his points count up.</summary>
public sealed class TricksView : Component
{
    const float ShowTime = 3, HideTime = .4f, ComboHideTime = .5f;

    /// <summary>
    /// Time is the age in seconds. A line and its title share an index, so the two arrays must be
    /// moved and cleared together.
    /// </summary>
    readonly (Trick? Trick, float Time)[] _lines = new (Trick?, float)[TricksPanel.Lines];
    readonly TrickTitle[] _titles = new TrickTitle[TricksPanel.Lines];
    /// <summary>
    /// Counter is a struct that changes itself. Were these fields readonly, its methods would work
    /// on copies and the numbers would stand still.
    /// </summary>
    Counter _total, _combo;

    TricksPanel Panel => (TricksPanel)Object;

    protected override void OnAwake()
    {
        Listen(GameEventsManager.OnTrickComplete, HandleTrickComplete);
        Listen(GameEventsManager.OnTrickContinueComplete, HandleTrickComplete);
        Listen(GameEventsManager.OnUpdateComboTricksScore, score => _combo.Count(score));
        Listen(GameEventsManager.OnUpdateTricksScore, score => _total.Count(score));
        Listen(GameEventsManager.OnRestart, () => { Array.Clear(_lines); Array.Clear(_titles); });
        // The score so far is there at once instead of counting up from 0.
        _total.Jump(Play.Run?.GetScore() ?? 0);
        Panel.ComboAlpha = 0;
    }

    /// <summary>It goes to the top. A new one pushes all others down, and they are read once more.</summary>
    void HandleTrickComplete(Trick trick)
    {
        // A trick already listed moves up from its place, and the other lines keep their age.
        int from = Array.FindIndex(_lines, line => line.Trick == trick);
        if (from < 0)
        {
            from = _lines.Length - 1;
            for (int i = 0; i < _lines.Length; i++) _lines[i].Time = 0;
        }
        for (int i = from; i > 0; i--) (_lines[i], _titles[i]) = (_lines[i - 1], _titles[i - 1]);
        _lines[0] = (trick, 0);
        _titles[0] = new(trick.GetTranslateName(), trick.CurrentComboPoints, trick.IsMegaCombo);
        Panel.Push();
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < _lines.Length; i++)
        {
            if (_lines[i].Trick == null) continue;
            _lines[i].Time += Clock.Delta;
            // Full until an age of 3 seconds, half at 3.2 and gone at 3.4.
            _titles[i].Alpha = Math.Clamp((ShowTime + HideTime - _lines[i].Time) / HideTime, 0, 1);
        }
        Panel.ComboAlpha = _combo.Goal > 0 ? 1 : MathF.Max(Panel.ComboAlpha - Clock.Delta / ComboHideTime, 0);
        var run = Play.Run;
        Panel.Show(_total.Step(), _combo.Step(), run?.CurrentComboMultiplier ?? 1, run?.MaxComboMultiplier ?? 1, run?.CurrentComboCount ?? 0, _titles);
    }

    /// <summary>A number that takes a moment to reach what it should be.</summary>
    struct Counter
    {
        const float Seconds = .5f;

        int _from, _shown;
        float _time;

        public int Goal { get; private set; }

        public void Jump(int to) => (_from, _shown, Goal) = (to, to, to);
        /// <summary>
        /// Starts from the number on display, so a goal that changes midway causes no jump. The
        /// same goal again does not restart the count.
        /// </summary>
        public void Count(int to) { if (to != Goal) (_from, Goal, _time) = (_shown, to, 0); }

        public int Step()
        {
            _time = MathF.Min(_time + Clock.Delta, Seconds);
            // From 100 to 200, a quarter of a second gives 150. As the time is capped, the goal is
            // then held exactly.
            return _shown = (int)MathF.Round(float.Lerp(_from, Goal, _time / Seconds));
        }
    }
}
