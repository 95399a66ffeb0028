/*
 * Builds what stands on a stage's surfaces and connects it. AddMachines adds a mode's things to
 * one site, lets them join each other, then adds turning pad rows and lava and binds the "when"
 * sentences. Cases go to a site of their own, and the gate is placed apart from both. Surfaces
 * must already stand under the root when a switcher is added, because it finds its rows there by
 * name. Sites draw their seeds from the counter that the surfaces use too, so the order of
 * building decides which seed each gets.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Gameplay.Zones;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Design;

/// <summary>What stands on the surfaces and beside them, and what it sets off.</summary>
public sealed partial class StageAssembler
{
    BuildingSite Site(SceneObject under) => new(under, () => ++_seed);

    /// <summary>Things that may need each other. Each mode has its own, complete.</summary>
    void AddMachines((StageDesign Design, StagePlan Plan) mode, SceneObject under)
    {
        // Every thing is added before the first one joins, so that Join can find a partner that
        // comes later in the plan. Cases are left to AddCases, and things that stand alone are
        // passed over.
        var site = Site(under);
        foreach (var thing in mode.Plan.Things) if (thing.What is not CaseDesign && !thing.What.StandsAlone) site.Add(thing);
        foreach (var thing in site.Things) thing.What.Join(thing.Object, site);
        foreach (var rows in mode.Plan.SideRoads.Where(r => r.IsTwin)) AddSwitcher(mode.Plan, rows, under);
        if (mode.Design.Lava > 0) AddLava(mode, under);
        // Bound last, since a sentence names things by what they are called and needs them built
        // in this site.
        foreach (string sentence in mode.Design.When) Bind(WhenSentence.Read(sentence, site.Things.Select(t => t.What)), site);
    }

    void AddCases(StagePlan plan, MoneyCaseLevelMode mode)
    {
        // Cases stand under their own parent and get the mode they belong to through the site.
        var site = new BuildingSite(_cases, () => ++_seed) { Mode = mode };
        foreach (var thing in plan.Things) if (thing.What is CaseDesign) site.Add(thing);
    }

    void AddGate((Portal? What, Vector3 Position, float Heading) gate, SceneObject under)
    {
        // The gate needs a portal here, though its type allows null. Its one size scales all three
        // axes.
        var built = gate.What!.Back ? under.Add(WayBack.Build(_design.Color)) : StageTemplates.Config.TransitionPrefab!.Instantiate(under).Object;
        (built.LocalPosition, built.LocalRotation, built.LocalScale) = (gate.Position, Compass.Look(Compass.Ahead(gate.Heading)), new(gate.What!.Size));
    }

    /// <summary>Two rows of pads that take turns, and the shadows of both.</summary>
    void AddSwitcher(StagePlan plan, SideRoad second, SceneObject under)
    {
        // The first row is the stretch of road that the second runs beside: After 3 and Skips 5
        // take the surfaces at index 3 to 7.
        Surface[][] rows = [[.. plan.Road.Skip(second.After).Take(second.Skips)], second.Surfaces];
        // One copy of the material for each row, so that changing one row's shadow leaves the
        // other's alone.
        Material[] lights = [.. rows.Select(_ => StageMaterials.Shadow(_design.Color).Copy())];
        var switcher = under.Add(new SceneObject("Turns")
        {
            Components =
            {
                new GameObjectsSwitcher
                {
                    // Row objects lie two levels below the root, in the group that Add names after
                    // the surface's Row. All modes are searched, not just the one under this
                    // parent.
                    SwitchDelay = second.Seconds, Ghosts = lights,
                    SwitchObjects = [.. rows.Select(row => _root.Children.SelectMany(mode => mode.Children).Where(c => c.Name == row[0].Row).ToArray())],
                },
            },
        });
        for (int i = 0; i < rows.Length; i++)
            switcher.Add(Skin("Shadow", MeshBuilder.Build(m => { foreach (var pad in rows[i]) AddShadow(m, pad); }), lights[i]));
    }

    /// <summary>The outline of a pad, a little smaller, so that the pad hides it.</summary>
    static void AddShadow(MeshBuilder m, Surface pad)
    {
        const float bar = .35f;
        var light = Paint.Object(Engine.Drawing.Color.White, 0, 0, Paint.Glow);
        var slab = pad.Pieces[^1];
        // Half the size would reach the edge; .44 stays inside. A pad 10 wide has its outer bars
        // at 4.4 to each side and the inner ones at about 1.47.
        Vector3 half = slab.Size * .44f;
        m.Within(Matrix4x4.CreateFromQuaternion(slab.Rotation) * Matrix4x4.CreateTranslation(slab.Position), a =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                a.Box(new(side * half.X, 0, 0), new(bar, bar, half.Z * 2), .05f, light);
                a.Box(new(0, 0, side * half.Z), new(half.X * 2, bar, bar), .05f, light);
                a.Box(new(side * half.X / 3, 0, 0), new(bar / 2, bar / 2, half.Z * 2), .05f, light);
            }
        });
    }

    static void AddLava((StageDesign Design, StagePlan Plan) mode, SceneObject under)
    {
        const float around = 500;
        Vector3[] all = [.. mode.Plan.Surfaces.SelectMany(s => s.Line)];
        // The floor covers the box around all lines plus 500 metres on each side: a course 100
        // wide gets 1100. Its height counts from the lowest point of any line, so a deeper course
        // takes the lava down with it.
        Vector3 least = all.Aggregate(Vector3.Min), most = all.Aggregate(Vector3.Max), size = most - least;
        var lava = under.Add(LavaFloor.Build(size.X + around * 2, size.Z + around * 2, mode.Design.Lava));
        lava.LocalPosition = ((least + most) / 2) with { Y = least.Y - mode.Design.Under };
    }

    static void Bind(WhenSentence sentence, BuildingSite site)
    {
        BuildingSite.Standing[] Called(string name) => [.. site.Things.Where(t => t.What.Called == name)];
        // Several things may share one actor, which must be listed only once.
        static SceneObject[] Actors(BuildingSite.Standing[] things) => [.. things.Select(t => t.What.Actor(t.Object)).Distinct()];

        var who = Called(sentence.Who);
        foreach (var thing in who) thing.What.Await(sentence.Deed, thing.Object);
        var effects = Actors(who);
        // What appears is wrapped first, and the binding then acts on the holder instead of the
        // thing.
        if (sentence.Deed == Deed.Appears) effects = [.. effects.Select(HoldBack)];
        site.Under.Add(new SceneObject("When")
        {
            Components = { new Binding { Causes = Actors(Called(sentence.Cause)), Effects = effects, Deed = sentence.Deed } },
        });
    }

    static SceneObject HoldBack(SceneObject thing)
    {
        // The parent is read before the thing moves into its holder, which then takes its place
        // there.
        var parent = thing.Parent!;
        var holder = new SceneObject($"{thing.Name} later") { Components = { new Apparition { Thing = thing } } };
        holder.Add(thing);
        return parent.Add(holder);
    }
}
