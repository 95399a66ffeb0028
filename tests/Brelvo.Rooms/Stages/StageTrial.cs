/*
 * Keeps one playable stage in step with its level file. OnAwake starts Follow, which looks at the
 * file's write time and calls Show when it has changed. Show plans and builds the stage, replaces
 * the old content and redraws the map, on which OnUpdate moves the player's dot. What the last
 * Show made is held in _content, _course and _map, which are null before the first.
 */
using System.Collections;
using Brelvo.Game.Gameplay.Rocks;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;
using Brelvo.Rooms.Movement;

namespace Brelvo.Rooms.Stages;

/// <summary>Puts a player on a stage, with its map below, and does so anew whenever the level's file is saved.</summary>
sealed class StageTrial : Component
{
    public required string Level { get; init; }
    public required int Number { get; init; }
    public string Version { get; init; } = LevelFile.Normal;
    /// <summary>The surface on which the player starts, counted from 1.</summary>
    public int From { get; init; } = 1;
    /// <summary>How far along that surface.</summary>
    public float Share { get; init; }
    /// <summary>Without the map and the title.</summary>
    public bool Bare { get; init; }

    readonly Label _title = new() { Place = new(Anchor.TopLeft, 20, 16) };
    readonly Image _picture = new();
    readonly Panel _player = new() { Width = 8, Height = 8, Radius = 4, Surface = Brelvo.Engine.Drawing.Color.White };
    SceneObject? _content;
    StageMap? _map;
    Course? _course;

    protected override void OnAwake()
    {
        if (!Bare) Object.Add(new Canvas { Children = { _title, new Layer { Place = new(Anchor.Bottom, 0, -16), Children = { _picture, _player } } } });
        Run(Follow());
    }

    IEnumerator Follow()
    {
        // No saved file has this date, so the first look already shows the stage.
        var shown = default(DateTime);
        while (true)
        {
            yield return Wait.RealSeconds(.25);
            var saved = File.GetLastWriteTimeUtc(DataFile.PathOf(Level));
            if (saved == shown) continue;
            // Noted before Show, so a faulty file is tried once and then again only after another
            // save, not four times a second.
            shown = saved;
            // A faulty file is worth a word; the last good stage stays.
            try { Show(); }
            catch (Exception error) when (error is InvalidDataException or IOException) { _title.Text = error.Message; }
        }
    }

    void Show()
    {
        var level = LevelFile.Read(Level, Version);
        if (Number > level.Stages.Length) throw level.Fault($"there is no stage {Number}");
        var design = level.Stages[Number - 1];
        var plan = CoursePlanner.Plan(design)[0];

        var stage = StageAssembler.Build(Level, Number - 1, Version);
        // Without a chosen place the player gets the plan's own spawn. Otherwise From is cut to
        // the last surface, so 9 on a road of 4 takes index 3, and the share is at least 2 % of
        // the surface.
        var (start, heading) = From == 1 && Share == 0
            ? (plan.Spawn, plan.SpawnHeading)
            : plan.Road[Math.Min(From, plan.Road.Count) - 1].At(MathF.Max(Share, .02f), .15f, 1.5f);
        // The old content goes only after the new stage has been read, planned and assembled; an
        // error up to here leaves it standing.
        _content?.DestroyNow();
        _course = new Course(level.Moves, start, heading);
        _content = Object.Add(new SceneObject("Content") { Children = { stage, new SceneObject("Course") { Components = { _course } }, BulletPool.Build() } });
        var rocks = new LevelParalaxObjectsGenerator { Player = _course.Controller.Object };
        _content.Add(new SceneObject("Rocks") { Components = { rocks } });
        rocks.Initialize();
        // Number counts from 1, so as an index it points at the next stage, whose colour the
        // transitions take. After the last stage there is none, and its own colour is used.
        stage.Get<Stage>()!.ChangeTransitionsColors(level.Stages.ElementAtOrDefault(Number)?.Color ?? design.Color, isFinish: Number == level.Stages.Length);
        stage.Get<Stage>()!.Initialize(LevelMode.Simple, initMoneyCases: true, gameplayActivateStage: false);

        _map = new(plan, StagePalette.Of(design.Color).Glow);
        _picture.Picture = _map.Picture;
        _title.Text = $"{level.Number}/{Number} {design.Name}{(Version == LevelFile.Normal ? "" : $", {Version}")}: {design.Idea}";
    }

    protected override void OnUpdate()
    {
        if (_map == null || _course.OrNone() is not { } course) return;
        var spot = _map.Find(course.Controller.motor.Position);
        // Half the dot's width of 8 is taken off, so that its middle lies on the spot.
        _player.Place = new(Anchor.TopLeft, spot.X - 4, spot.Y - 4);
    }
}
