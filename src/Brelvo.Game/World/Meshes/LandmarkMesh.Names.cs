namespace Brelvo.Game.World.Meshes;

/// <summary>What levels are named after, each as large as a mountain.</summary>
public static partial class LandmarkMesh
{
    static readonly Paint
        Lit = Paint.Object(new(0xFF, 0xE6, 0xC8), .5f, 0, 1), // like the eclipse
        Fire = Paint.Object(new(0xFF, 0x96, 0x4A), .5f, 0, 1),
        Paper = Paint.Object(new(0xC8, 0xC0, 0xCC), 0);

    /// <summary>Two bells: one still hangs in its frame, one has fallen.</summary>
    static void AddBell(MeshBuilder mesh, Random random)
    {
        static void Bell(MeshBuilder m)
        {
            AddTurned(m, default, 10, 1, [(.33f, 0), (.34f, .04f), (.25f, .16f), (.20f, .34f), (.17f, .50f), (.11f, .60f), (.03f, .63f)]);
            AddTurned(m, default, 6, 1, [(.03f, -.10f), (.05f, -.05f), (.03f, .02f)]);
        }
        foreach (int side in (int[])[-1, 1])
        {
            AddBeam(mesh, new(side * .50f, -.3f, 0), new(side * .42f, .96f, 0), .055f, .045f);
            AddBeam(mesh, new(side * .72f, -.3f, 0), new(side * .43f, .62f, 0), .04f, .035f);
        }
        mesh.Box(new(0, .95f, 0), new(1.12f, .09f, .12f), .015f, RockMesh.Stone);
        mesh.Within(Matrix4x4.CreateTranslation(0, .28f, 0), Bell);
        mesh.Within(Matrix4x4.CreateScale(.8f) * Matrix4x4.CreateRotationZ(1.1f) * Matrix4x4.CreateTranslation(1.22f, .02f, .1f), Bell);
    }

    /// <summary>Knives that somebody thrust into the clouds, and never fetched.</summary>
    static void AddBlades(MeshBuilder mesh, Random random)
    {
        foreach (var (x, size, lean) in ((float, float, float)[])[(0, 1, .07f), (-.42f, .74f, -.20f), (.44f, .62f, .26f), (.80f, .46f, .10f)])
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(-lean) * Matrix4x4.CreateTranslation(x, 0, 0), m =>
            {
                AddTurned(m, default, 4, .3f, [(.085f, -.5f), (.10f, .55f), (.07f, .61f)]);
                m.Box(new(0, .635f, 0), new(.40f, .05f, .09f), .012f, RockMesh.Stone);
                AddTurned(m, default, 6, .8f, [(.030f, .66f), (.040f, .76f), (.028f, .90f)]);
                AddTurned(m, default, 6, .8f, [(.03f, .90f), (.058f, .94f), (.02f, 1)]);
            });
    }

    /// <summary>A door without a house. It stands ajar, and there is light behind it.</summary>
    static void AddDoor(MeshBuilder mesh, Random random)
    {
        foreach (int side in (int[])[-1, 1]) mesh.Box(new(side * .33f, .33f, 0), new(.11f, 1.26f, .16f), .015f, RockMesh.Stone);
        mesh.Box(new(0, .93f, 0), new(.90f, .10f, .20f), .015f, RockMesh.Stone);
        AddSlab(mesh, .07f, [new(-.36f, .98f), new(.36f, .98f), new(0, 1.12f)]);
        mesh.Box(new(-.19f, .44f, .05f), new(.19f, .90f, .01f), .002f, Lit);
        mesh.Within(Matrix4x4.CreateRotationY(.22f) * Matrix4x4.CreateTranslation(.28f, 0, -.02f), m =>
        {
            m.Box(new(-.19f, .30f, 0), new(.38f, 1.18f, .05f), .01f, RockMesh.Stone);
            foreach (float y in (float[])[.24f, .66f]) m.Box(new(-.19f, y, -.03f), new(.26f, .32f, .03f), .012f, RockMesh.Stone);
        });
        for (int i = 0; i < 4; i++) mesh.Box(new(0, -.02f - i * .05f, -.05f * i), new(.95f + i * .16f, .05f, .3f + i * .1f), .008f, RockMesh.Stone);
    }

    /// <summary>A watchman of stone on what is left of his wall.</summary>
    static void AddWatchman(MeshBuilder mesh, Random random)
    {
        for (int i = -5; i <= 5; i++)
        {
            float top = i is -4 or 3 ? .06f : .17f + .05f * (i & 1);
            mesh.Box(new(i * .20f, top / 2 - .15f, .06f), new(.19f, top + .3f, .20f), .01f, RockMesh.Stone);
        }
        AddTurned(mesh, default, 7, .75f, [(.20f, .1f), (.15f, .30f), (.11f, .52f), (.155f, .68f), (.13f, .75f), (.04f, .79f)]);
        AddTurned(mesh, default, 6, 1, [(.05f, .77f), (.075f, .81f), (.070f, .88f), (.02f, .98f)]);
        AddBeam(mesh, new(.13f, .70f, -.03f), new(.25f, .50f, -.09f), .04f, .03f);
        AddBeam(mesh, new(.27f, -.1f, -.10f), new(.25f, 1.12f, -.10f), .014f, .012f);
        AddTurned(mesh, new(.25f, 1.10f, -.10f), 4, .4f, [(.012f, 0), (.045f, .06f), (.002f, .22f)]);
        AddBeam(mesh, new(-.13f, .70f, -.03f), new(-.27f, .56f, -.10f), .04f, .03f);
        AddBeam(mesh, new(-.27f, .58f, -.10f), new(-.27f, .48f, -.10f), .008f, .008f);
        AddTurned(mesh, new(-.27f, 0, -.10f), 6, 1, [(.03f, .37f), (.05f, .39f), (.05f, .46f), (.03f, .48f)], Fire);
    }

    /// <summary>Trees of iron in a row. What hangs from them is round.</summary>
    static void AddOrchard(MeshBuilder mesh, Random random)
    {
        for (int tree = -2; tree <= 2; tree++)
            mesh.Within(Matrix4x4.CreateScale(1 - .11f * MathF.Abs(tree - .5f)) * Matrix4x4.CreateTranslation(tree * .62f, 0, .1f * (tree & 1)), m =>
            {
                AddBeam(m, new(0, -.3f, 0), new(0, .52f, 0), .055f, .035f);
                for (int i = 0; i < 7; i++)
                {
                    var (sin, cos) = MathF.SinCos((i - 3) * .46f);
                    Vector3 fork = new(0, .40f + .04f * (i % 3), 0), end = fork + new Vector3(sin * .36f, cos * .46f, (i % 2 - .5f) * .16f);
                    AddBeam(m, fork, end, .022f, .010f);
                    if (i % 3 == 1) continue;
                    AddBeam(m, end, end - Vector3.UnitY * .13f, .005f, .005f);
                    AddTurned(m, end - Vector3.UnitY * .20f, 6, 1, [(.02f, -.045f), (.05f, -.015f), (.05f, .025f), (.02f, .05f)]);
                }
            });
    }

    /// <summary>Masts that carry a current from nowhere to nowhere.</summary>
    static void AddMasts(MeshBuilder mesh, Random random)
    {
        (float X, float Size)[] masts = [(-1.15f, .62f), (-.45f, .80f), (.42f, 1), (1.5f, 1.22f)];
        (float Out, float Up)[] arms = [(.30f, .64f), (.22f, .84f)];
        for (int i = 0; i < masts.Length; i++)
        {
            var (x, size) = masts[i];
            foreach (int side in (int[])[-1, 1])
            {
                AddBeam(mesh, new(x + side * .15f * size, -.3f, 0), new(x + side * .02f * size, size, 0), .018f * size, .010f * size);
                static float Wide(float y) => .118f - .1f * y;
                for (float y = 0; y < .75f; y += .2f)
                    AddBeam(mesh, new(x - side * Wide(y) * size, y * size, 0), new(x + side * Wide(y + .2f) * size, (y + .2f) * size, 0), .008f * size, .008f * size);
            }
            foreach (var (far, up) in arms)
            {
                AddBeam(mesh, new(x - far * size, up * size, 0), new(x + far * size, up * size, 0), .015f * size, .015f * size);
                foreach (int side in (int[])[-1, 1])
                {
                    AddBeam(mesh, new(x + side * far * size, up * size, 0), new(x, (up + .1f) * size, 0), .008f * size, .008f * size);
                    if (i + 1 == masts.Length) continue;
                    Vector3 a = new(x + side * far * size, (up - .02f) * size, 0), b = new(masts[i + 1].X + side * far * masts[i + 1].Size, (up - .02f) * masts[i + 1].Size, 0);
                    const int pieces = 5;
                    Vector3 Cable(int k) => Vector3.Lerp(a, b, k / (float)pieces) - Vector3.UnitY * (.5f * k * (pieces - k) / (pieces * pieces));
                    for (int k = 0; k < pieces; k++) AddBeam(mesh, Cable(k), Cable(k + 1), .005f, .005f);
                }
            }
        }
    }

    /// <summary>A mountain that is still warm inside.</summary>
    static void AddVolcano(MeshBuilder mesh, Random random)
    {
        (float Radius, float Y)[] slope = [(1.05f, -.3f), (.72f, .08f), (.46f, .38f), (.27f, .68f), (.19f, .92f)];
        for (int i = 1; i < slope.Length; i++) AddPrism(mesh, default, 11, slope[i - 1].Radius, slope[i].Radius, slope[i - 1].Y, slope[i].Y, random, .16f);
        AddTurned(mesh, default, 9, 1, [(.17f, .9f), (.13f, .985f)], Fire);
        // Two cracks down the side that one sees.
        foreach (var (x, deep) in ((float, int)[])[(.03f, 5), (-.10f, 3)])
            for (int i = 0; i < deep; i++)
            {
                Vector3 On(int k) => new(x * (1 + k * .7f) + (k % 2) * .035f, .95f - k * .13f, -(.20f + .085f * k + .012f * k * k));
                AddBeam(mesh, On(i), On(i + 1), .017f - i * .003f, .014f - i * .003f, Fire);
            }
    }

    /// <summary>An arm that holds a fire above the clouds.</summary>
    static void AddTorch(MeshBuilder mesh, Random random)
    {
        AddBeam(mesh, new(-.16f, -.35f, 0), new(-.01f, .36f, 0), .12f, .075f, sides: 8);
        AddBeam(mesh, new(-.045f, .20f, 0), new(-.025f, .29f, 0), .115f, .11f, sides: 8);
        mesh.Box(new(.01f, .43f, 0), new(.17f, .17f, .16f), .035f, RockMesh.Stone);
        for (int i = 0; i < 4; i++) mesh.Box(new(.03f, .37f + i * .042f, -.09f), new(.15f, .038f, .07f), .014f, RockMesh.Stone);
        AddBeam(mesh, new(.02f, .26f, 0), new(.02f, .64f, 0), .03f, .04f);
        AddTurned(mesh, new(.02f, 0, 0), 8, 1, [(.04f, .60f), (.13f, .70f), (.14f, .73f)]);
        AddTurned(mesh, new(.02f, .72f, 0), 6, 1, [(.09f, 0), (.105f, .07f), (.06f, .18f), (.004f, .30f)], Fire);
    }

    /// <summary>A stone to whet knives for giants.</summary>
    static void AddWhetstone(MeshBuilder mesh, Random random)
    {
        mesh.Within(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, .56f, 0), m =>
        {
            AddTurned(m, default, 18, 1, [(.40f, -.09f), (.43f, -.06f), (.43f, .06f), (.40f, .09f)]);
            AddTurned(m, default, 8, 1, [(.07f, -.2f), (.07f, .2f)]);
        });
        foreach (int side in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) AddBeam(mesh, new(side * .42f, -.3f, z * .17f), new(side * .02f, .60f, z * .17f), .045f, .035f);
        mesh.Within(Matrix4x4.CreateRotationZ(-1.02f) * Matrix4x4.CreateTranslation(.18f, 1.02f, 0), m =>
        {
            AddTurned(m, default, 4, .3f, [(.002f, -.42f), (.07f, -.25f), (.08f, .42f)]);
            m.Box(new(0, .44f, 0), new(.24f, .04f, .07f), .01f, RockMesh.Stone);
            AddTurned(m, default, 6, 1, [(.03f, .46f), (.035f, .72f)]);
        });
    }

    /// <summary>Birds, folded from slabs as thin as paper.</summary>
    static void AddBirds(MeshBuilder mesh, Random random)
    {
        (float X, float Y, float Size)[] flock = [(0, .62f, .62f), (-.62f, .40f, .44f), (.60f, .34f, .40f), (-1.10f, .72f, .28f), (1.08f, .74f, .30f), (.30f, 1.02f, .24f)];
        foreach (var (x, y, size) in flock)
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(.12f * (x + .4f)) * Matrix4x4.CreateTranslation(x, y, .1f * x), m =>
            {
                AddFold(m, new(-.10f, 0, 0), new(.16f, .03f, 0), new(-.46f, .50f, .26f));
                AddFold(m, new(-.06f, .02f, 0), new(.20f, .02f, 0), new(.44f, .56f, -.22f));
                AddFold(m, new(-.10f, .03f, 0), new(.10f, -.12f, 0), new(-.52f, -.06f, 0));
                AddFold(m, new(.10f, -.10f, 0), new(.14f, .05f, 0), new(.50f, .16f, 0));
                AddFold(m, new(.46f, .15f, 0), new(.47f, .19f, 0), new(.64f, .07f, 0));
            });
    }

    /// <summary>Kites, their strings tied to nothing that one sees.</summary>
    static void AddKites(MeshBuilder mesh, Random random)
    {
        (float X, float Y, float Size, float Lean)[] kites = [(.05f, .78f, .34f, .25f), (-.62f, .55f, .24f, -.2f), (.66f, .46f, .22f, .35f), (-.28f, 1.06f, .17f, .1f), (1.04f, .86f, .18f, .3f)];
        foreach (var (x, y, size, lean) in kites)
        {
            var tail = new Vector3(x + MathF.Sin(lean) * size * .9f, y - size, 0);
            AddBeam(mesh, new(x * .35f, -.2f, .05f), new(x, y, .05f), .004f, .004f);
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(x, y, 0), m =>
            {
                Vector3 top = new(0, .55f, 0), left = new(-.48f, .12f, .06f), right = new(.48f, .12f, .06f), foot = new(0, -.85f, 0), spine = new(0, .12f, -.12f);
                foreach (var (a, b) in ((Vector3, Vector3)[])[(top, left), (left, foot), (foot, right), (right, top)]) AddFold(m, a, b, spine);
            });
            for (int i = 0; i < 5; i++)
            {
                var next = tail + new Vector3(size * (.20f + .16f * MathF.Sin(i * 1.9f)), -size * .26f, 0);
                AddBeam(mesh, tail, next, .005f, .005f);
                mesh.Box(next, new(size * .17f, size * .07f, .01f), .002f, RockMesh.Stone);
                tail = next;
            }
        }
    }

    /// <summary>A spring that nobody can press.</summary>
    static void AddCoil(MeshBuilder mesh, Random random)
    {
        const int pieces = 72, turns = 4, sides = 5;
        Vector3[][] rings = [.. Enumerable.Range(0, pieces + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau * turns / pieces);
            Vector3 away = new(cos, 0, -sin), middle = away * .30f + Vector3.UnitY * (-.2f + 1.2f * i / pieces);
            return Enumerable.Range(0, sides).Select(k => middle + (Vector3.UnitY * MathF.Cos(k * MathF.Tau / sides) + away * MathF.Sin(k * MathF.Tau / sides)) * .042f).ToArray();
        })];
        mesh.Loft(rings, [.. rings.Select(_ => RockMesh.Stone)], false);
        mesh.Face(RockMesh.Stone, false, rings[^1]);
    }

    /// <summary>A wheel with teeth, half sunk. Its hands still tell some hour.</summary>
    static void AddClock(MeshBuilder mesh, Random random)
    {
        const int teeth = 20;
        var middle = new Vector3(0, .46f, 0);
        AddArc(mesh, middle, .37f, .08f, .05f, 0, MathF.Tau, 30, random);
        AddArc(mesh, middle, .06f, .05f, .06f, 0, MathF.Tau, 8, random);
        for (int i = 0; i < teeth; i++)
            if (i is not 3)
                mesh.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / teeth) * Matrix4x4.CreateTranslation(middle), m => m.Box(new(.475f, 0, 0), new(.09f, .07f, .11f), .012f, RockMesh.Stone));
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + .2f);
            AddBeam(mesh, middle + new Vector3(cos, sin, 0) * .10f, middle + new Vector3(cos, sin, 0) * .38f, .018f, .014f);
        }
        AddBeam(mesh, middle - new Vector3(.03f, .05f, .09f), middle + new Vector3(.17f, .27f, -.09f), .022f, .004f);
        AddBeam(mesh, middle - new Vector3(-.04f, .02f, .09f), middle + new Vector3(-.20f, .10f, -.09f), .026f, .006f);
    }

    /// <summary>A comet so slow that nobody ever saw it move.</summary>
    static void AddComet(MeshBuilder mesh, Random random)
    {
        for (int i = 0; i < 22; i++)
        {
            float along = i == 0 ? 0 : .16f + i * .075f, aside = i == 0 ? 0 : (random.NextSingle() - .5f) * (.16f + along * .22f);
            float size = i == 0 ? .42f : .15f * (1.2f - i / 22f) * (.5f + random.NextSingle());
            mesh.Within(
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromYawPitchRoll(i, i * 2, i) * Matrix4x4.CreateTranslation(-along, aside, 0) * Matrix4x4.CreateRotationZ(-.42f)
                    * Matrix4x4.CreateTranslation(.3f, .3f, 0),
                m => RockMesh.Add(m, random.Next(), i == 0 ? 4 : 2));
        }
    }

    /// <summary>Two rows of teeth in a grin as broad as a bay.</summary>
    static void AddGrin(MeshBuilder mesh, Random random)
    {
        const int teeth = 13;
        for (int i = 0; i < teeth; i++)
            foreach (int row in (int[])[-1, 1])
            {
                float x = (i - teeth / 2f + (row > 0 ? .5f : 0)) * .19f, bend = x * x * .34f, tall = (.30f + .16f * random.NextSingle()) * (1.1f - .25f * x * x), root = .42f + bend - row * .34f;
                AddTurned(mesh, new(x, root, .12f * MathF.Abs(x)), 5, .6f, row > 0 ? [(.085f, -.1f), (.10f, 0), (.002f, tall)] : [(.002f, -tall), (.10f, 0), (.085f, .1f)]);
            }
    }

    /// <summary>Rings within rings, to measure where the sun should be.</summary>
    static void AddSphere(MeshBuilder mesh, Random random)
    {
        AddPrism(mesh, default, 8, .24f, .12f, -.3f, .06f, random);
        foreach (var (size, yaw, lean) in ((float, float, float)[])[(1, .35f, 0), (.90f, 1.1f, .5f), (.80f, -.5f, 1.15f), (.70f, .2f, -.7f)])
            mesh.Within(
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(0, .53f, 0),
                m => AddArc(m, default, .44f, .03f, .03f, 0, MathF.Tau, 26, random));
        mesh.Within(Matrix4x4.CreateScale(.2f) * Matrix4x4.CreateTranslation(0, .53f, 0), m => RockMesh.Add(m, 3, 3));
    }

    /// <summary>A cradle for clouds.</summary>
    static void AddCradle(MeshBuilder mesh, Random random)
    {
        foreach (int side in (int[])[-1, 1])
        {
            AddBeam(mesh, new(side * .72f, -.3f, 0), new(side * .50f, .97f, 0), .045f, .035f);
            AddBeam(mesh, new(side * .44f, .95f, 0), new(side * .37f, .46f, 0), .010f, .010f);
        }
        AddBeam(mesh, new(-.62f, .95f, 0), new(.62f, .95f, 0), .04f, .04f);
        mesh.Within(Matrix4x4.CreateRotationZ(.14f), m => AddArc(m, new(.06f, .46f, 0), .29f, .12f, .17f, MathF.PI - .1f, MathF.Tau + .1f, 13, random));
    }

    /// <summary>Stars of folded stone that hang lower than others.</summary>
    static void AddStars(MeshBuilder mesh, Random random)
    {
        foreach (var (x, y, size) in ((float, float, float)[])[(0, .55f, .30f), (-.52f, .30f, .19f), (.46f, .22f, .16f), (-.34f, .98f, .13f), (.58f, .84f, .21f), (-.94f, .70f, .12f)])
        {
            AddBeam(mesh, new(x, y, .02f), new(x, 2.2f, .02f), .0025f, .0025f);
            Vector3 Corner(int i)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 5 + x * .4f);
                return new Vector3(x + sin * size * (i % 2 == 0 ? 1 : .45f), y + cos * size * (i % 2 == 0 ? 1 : .45f), 0);
            }
            for (int i = 0; i < 10; i++) AddFold(mesh, Corner(i), Corner(i + 1), new(x, y, -.35f * size));
        }
    }

    /// <summary>Stones that somebody laid on each other, with patience.</summary>
    static void AddCairn(MeshBuilder mesh, Random random)
    {
        (float X, float Y, float Breadth, float Height)[] stones =
            [(0, -.06f, .80f, .42f), (.05f, .235f, .54f, .27f), (-.04f, .445f, .40f, .20f), (.03f, .605f, .27f, .17f), (-.01f, .74f, .17f, .14f), (.01f, .87f, .12f, .17f)];
        foreach (var (x, y, breadth, height) in stones)
            mesh.Within(
                Matrix4x4.CreateRotationY(random.NextSingle() * 6) * Matrix4x4.CreateScale(breadth * .85f, height * 1.3f, breadth * .72f) * Matrix4x4.CreateTranslation(x, y, 0),
                m => RockMesh.Add(m, random.Next(), 4));
    }

    /// <summary>Drums on which only rain ever plays.</summary>
    static void AddDrums(MeshBuilder mesh, Random random)
    {
        foreach (var (x, size, lean) in ((float, float, float)[])[(0, 1, .42f), (-.82f, .72f, -.3f), (.84f, .60f, .5f)])
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, 0, .1f * x), m =>
            {
                foreach (int side in (int[])[-1, 1]) AddBeam(m, new(side * .38f, -.3f, 0), new(side * .12f, .58f, .04f), .035f, .03f);
                m.Within(Matrix4x4.CreateRotationX(-.9f) * Matrix4x4.CreateRotationZ(lean * .4f) * Matrix4x4.CreateTranslation(0, .62f, 0), d =>
                {
                    AddTurned(d, default, 12, 1, [(.27f, -.24f), (.34f, -.08f), (.34f, .08f), (.28f, .24f)]);
                    AddTurned(d, default, 12, 1, [(.31f, .20f), (.31f, .25f)], Paper);
                    AddTurned(d, default, 12, 1, [(.31f, -.25f), (.31f, -.20f)], Paper);
                });
            });
    }

    /// <summary>It beats, so slowly that nobody hears it.</summary>
    static void AddMetronome(MeshBuilder mesh, Random random)
    {
        mesh.Within(Matrix4x4.CreateRotationY(MathF.PI / 4), m => AddTurned(m, default, 4, 1, [(.50f, -.3f), (.44f, .02f), (.15f, .84f), (.02f, .93f)]));
        mesh.Box(new(0, -.02f, 0), new(.78f, .10f, .78f), .02f, RockMesh.Stone);
        mesh.Within(Matrix4x4.CreateRotationZ(-.42f) * Matrix4x4.CreateTranslation(0, .10f, -.36f), m =>
        {
            AddBeam(m, default, new(0, 1.02f, 0), .014f, .012f);
            AddTurned(m, new(0, .62f, 0), 4, .5f, [(.045f, 0), (.085f, .14f)], Lit);
        });
    }

    /// <summary>A ship that came to the end of the sky and stayed.</summary>
    static void AddShip(MeshBuilder mesh, Random random)
    {
        (float X, float Deck, float Keel, float Half)[] hull =
            [(-.66f, .40f, .22f, .08f), (-.52f, .33f, .06f, .14f), (-.18f, .25f, -.02f, .17f), (.22f, .25f, -.02f, .16f), (.50f, .31f, .04f, .09f), (.70f, .40f, .26f, .01f)];
        Vector3[][] ribs = [.. hull.Select(r => (Vector3[])
            [new(r.X, r.Deck, -r.Half), new(r.X, r.Deck, r.Half), new(r.X, (r.Deck + r.Keel) / 2, r.Half * .9f), new(r.X, r.Keel, 0), new(r.X, (r.Deck + r.Keel) / 2, -r.Half * .9f)])];
        mesh.Loft(ribs, [.. hull.Select(_ => RockMesh.Stone)], false);
        mesh.Face(RockMesh.Stone, false, [.. ribs[0].Reverse()]);
        mesh.Box(new(-.55f, .42f, 0), new(.24f, .14f, .22f), .012f, RockMesh.Stone);
        mesh.Box(new(-.678f, .42f, 0), new(.02f, .05f, .14f), .002f, Lit);
        AddBeam(mesh, new(.62f, .36f, 0), new(1.0f, .52f, 0), .016f, .006f);
        foreach (var (x, top) in ((float, float)[])[(-.36f, .86f), (.02f, 1), (.38f, .82f)])
        {
            AddBeam(mesh, new(x, .2f, 0), new(x - .02f, top, 0), .017f, .008f);
            for (int i = 0; i < 3; i++)
            {
                float y = float.Lerp(.42f, top, (i + .85f) / 3), half = .17f - i * .035f, low = y - (top - .42f) / 3 * .86f;
                AddBeam(mesh, new(x - half, y, -.02f), new(x + half, y, -.02f), .008f, .008f);
                if (x > .3f && i == 2 || x < 0 && i == 0) continue; // the wind took some of them
                Vector3 belly = new(x + .03f, (y + low) / 2, -.08f), a = new(x - half, y, -.02f), b = new(x + half, y, -.02f), c = new(x + half * 1.1f, low, -.02f), d = new(x - half * 1.1f, low, -.02f);
                foreach (var (from, to) in ((Vector3, Vector3)[])[(a, b), (b, c), (c, d), (d, a)]) AddFold(mesh, from, to, belly);
            }
        }
    }

    /// <summary>A match for a giant, and it still burns.</summary>
    static void AddMatch(MeshBuilder mesh, Random random)
    {
        AddBeam(mesh, new(-.26f, -.3f, 0), new(.08f, .74f, 0), .036f, .032f);
        AddBeam(mesh, new(.07f, .70f, 0), new(.10f, .80f, 0), .05f, .045f, sides: 6);
        AddTurned(mesh, new(.10f, .78f, 0), 6, 1, [(.03f, -.04f), (.075f, .04f), (.045f, .13f), (.003f, .28f)], Fire);
        foreach (var (x, lean, tall) in ((float, float, float)[])[(.35f, .3f, .42f), (-.5f, -.16f, .50f), (.62f, -.25f, .30f)])
        {
            var end = new Vector3(x + lean * tall, tall, 0);
            AddBeam(mesh, new(x - lean * .3f, -.3f, 0), end, .03f, .026f);
            AddBeam(mesh, end, end + new Vector3(lean * .1f + .03f, .05f, 0), .024f, .008f);
        }
    }

    /// <summary>A beam from one point to another. Ropes and wires have the fewest sides that look round.</summary>
    static void AddBeam(MeshBuilder mesh, Vector3 from, Vector3 to, float thick, float end, Paint? paint = null, int sides = 4)
    {
        var ahead = Vector3.Normalize(to - from);
        var right = Vector3.Normalize(Vector3.Cross(ahead, MathF.Abs(ahead.Z) > .9f ? Vector3.UnitX : Vector3.UnitZ));
        var up = Vector3.Cross(ahead, right);
        bool isRope = thick < .012f;
        Vector3[] Ring(Vector3 middle, float radius) => [.. Enumerable.Range(0, isRope ? 3 : sides).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / (isRope ? 3 : sides));
            return middle + (right * cos + up * sin) * radius;
        })];
        Vector3[] low = Ring(from, thick), high = Ring(to, end);
        mesh.Loft([low, high], [paint ?? RockMesh.Stone], false);
        if (isRope) return;
        mesh.Face(paint ?? RockMesh.Stone, false, high);
        mesh.Face(paint ?? RockMesh.Stone, false, [.. low.Reverse()]);
    }

    /// <summary>Turned on a lathe, closed at both ends.</summary>
    /// <param name="flat">How thick it is, beside its breadth.</param>
    static void AddTurned(MeshBuilder mesh, Vector3 at, int sides, float flat, (float Radius, float Y)[] profile, Paint? paint = null)
    {
        Vector3[][] rings = [.. profile.Select(p => Enumerable.Range(0, sides).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            return at + new Vector3(cos * p.Radius, p.Y, -sin * p.Radius * flat);
        }).ToArray())];
        mesh.Loft(rings, [.. profile.Select(_ => paint ?? RockMesh.Stone)], false);
        mesh.Face(paint ?? RockMesh.Stone, false, rings[^1]);
        mesh.Face(paint ?? RockMesh.Stone, false, [.. rings[0].Reverse()]);
    }

    /// <summary>A plate with an outline that has no dents, listed to the left around its middle.</summary>
    static void AddSlab(MeshBuilder mesh, float half, Vector2[] outline, float z = 0)
    {
        Vector3[] front = [.. outline.Select(p => new Vector3(p, z - half))], back = [.. outline.Select(p => new Vector3(p, z + half))];
        mesh.Face(RockMesh.Stone, false, [.. front.Reverse()]);
        mesh.Face(RockMesh.Stone, false, back);
        for (int i = 0; i < outline.Length; i++)
        {
            int j = (i + 1) % outline.Length;
            mesh.Face(RockMesh.Stone, false, front[i], front[j], back[j], back[i]);
        }
    }

    /// <summary>A piece as thin as paper, seen from both sides.</summary>
    static void AddFold(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c)
    {
        mesh.Face(Paper, false, a, b, c);
        mesh.Face(Paper, false, c, b, a);
    }
}
