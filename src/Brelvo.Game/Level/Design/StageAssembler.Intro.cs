/*
 * Builds the camera flight shown before play: it joins the lines of the road's surfaces into one,
 * takes four shots along it and hands them to the stage with their camera.
 */
using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Level.Design;

/// <summary>The flight over the course, worked out from the line that players ride.</summary>
public sealed partial class StageAssembler
{
    const int Shots = 4;
    const float CameraAside = 16, CameraAbove = 9;

    void AddIntro(StagePlan plan)
    {
        Vector3[] line = [.. plan.Road.SelectMany(surface => surface.Line)];
        Vector3 On(float share)
        {
            // A share counts points, not metres: with 9 points, .3 gives 2.4, so 40% of the way
            // from point 2 to 3.
            float at = Math.Clamp(share, 0, 1) * (line.Length - 1);
            // Keeps i + 1 inside the line at share 1.
            int i = Math.Min((int)at, line.Length - 2);
            return Vector3.Lerp(line[i], line[i + 1], at - i);
        }

        var shots = new List<StageIntro.Shot>();
        for (int i = 0; i < Shots; i++)
        {
            float at = (float)i / Shots;
            // Shots start at 0, .25, .5 and .75, right and left in turn.
            float side = i % 2 == 0 ? CameraAside : -CameraAside;
            var from = On(at) + Compass.Right(Compass.Of(On(at + .05f) - On(at))) * side + Vector3.UnitY * CameraAbove;
            shots.Add(new(from, On(at + .08f), i == Shots - 1 ? plan.Gate.Position : On(at + .22f)));
        }
        var camera = new VirtualCamera { Priority = 1, FieldOfView = 78 };
        _stage.StageIntro = new() { VirtualCamera = camera, IntroDuration = _design.Intro, Path = shots };
        _stage.PlayIntro = true;
        _root.Add(new SceneObject("Intro") { Components = { _stage.StageIntro }, Children = { new SceneObject("Camera") { Components = { camera } } } });
    }
}
