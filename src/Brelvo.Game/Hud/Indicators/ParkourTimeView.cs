using Brelvo.Game.Hub.Zones;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the label that it sits on run along with a timed course of the hub, and shows the result for a while.</summary>
public sealed class ParkourTimeView : Component
{
    const float Stays = 4;

    ZoneParkourChallenge? _course;
    double _over;

    Label Label => (Label)Object;

    protected override void OnEnable()
    {
        Label.Text = "";
        Listen(ZoneParkourChallenge.OnRunChanged, course => (_course, _over) = (course, Clock.Now));
    }

    protected override void OnUpdate()
    {
        if (_course is not { } course) return;
        if (course.ActiveRun || course.GetTime > 0 && Clock.Now < _over + Stays) { AbbrevationUtility.WriteTime(Label, course.GetTime); return; }
        _course = null;
        Label.Text = "";
    }
}
