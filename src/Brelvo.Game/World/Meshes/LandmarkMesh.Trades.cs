/*
 * Builds far-off scenery out of turned profiles, beams, boxes and prisms that the methods append
 * to the caller's MeshBuilder. Add in the other half of the class looks a method up by its key in
 * Kinds and hands it a Random made from the seed. All of them take that Random because the table
 * asks for one signature, but only AddVolcano passes it on, so the seed changes no other shape
 * here. Parts that lean or repeat are drawn around a local origin inside Within, whose matrices
 * apply from left to right: scale, turn, then move. Feet go below y 0, where the cloud hides them.
 */
namespace Brelvo.Game.World.Meshes;

/// <summary>What the challenges are named after.</summary>
public static partial class LandmarkMesh
{
    /// <summary>A stone to whet knives for giants.</summary>
    static void AddWhetstone(MeshBuilder mesh, Random random)
    {
        // The quarter turn lays the y axis of the profile along z, so the wheel stands upright.
        // With its centre at .56 and a radius of .43 it reaches from .13 to .99.
        mesh.Within(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, .56f, 0), m =>
        {
            AddTurned(m, default, 18, 1, [(.40f, -.09f), (.43f, -.06f), (.43f, .06f), (.40f, .09f)]);
            // The axle runs to .2 on both sides, past the legs at .17, so that they seem to carry
            // it.
            AddTurned(m, default, 8, 1, [(.07f, -.2f), (.07f, .2f)]);
        });
        foreach (int side in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) AddBeam(mesh, new(side * .42f, -.3f, z * .17f), new(side * .02f, .60f, z * .17f), .045f, .035f);
        // The turn carries the blade's point from (0, -.42) to about (-.18, .80), which is within
        // .43 of the wheel's centre: the edge bites into the rim.
        mesh.Within(Matrix4x4.CreateRotationZ(-1.02f) * Matrix4x4.CreateTranslation(.18f, 1.02f, 0), m =>
        {
            AddTurned(m, default, 4, .3f, [(.002f, -.42f), (.07f, -.25f), (.08f, .42f)]);
            m.Box(new(0, .44f, 0), new(.24f, .04f, .07f), .01f, RockMesh.Stone);
            AddTurned(m, default, 6, 1, [(.03f, .46f), (.035f, .72f)]);
        });
    }

    /// <summary>Two bells: one still hangs in its frame, one has fallen.</summary>
    static void AddBell(MeshBuilder mesh, Random random)
    {
        // The mouth lies at y 0 and the clapper hangs below it, so a placement sets the height of
        // the mouth.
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
        // Raised by .28, the crown at .63 comes to .91 and just enters the crossbeam, whose
        // underside is at .905.
        mesh.Within(Matrix4x4.CreateTranslation(0, .28f, 0), Bell);
        // Scaling comes first; after the move it would also shrink the 1.22 that keeps this bell
        // clear of the frame.
        mesh.Within(Matrix4x4.CreateScale(.8f) * Matrix4x4.CreateRotationZ(1.1f) * Matrix4x4.CreateTranslation(1.22f, .02f, .1f), Bell);
    }

    /// <summary>Knives that somebody thrust into the clouds, and never fetched.</summary>
    static void AddBlades(MeshBuilder mesh, Random random)
    {
        // The hilt ends at 1 in local measure, so size is also the height before leaning. The turn
        // pivots at y 0, so x is where the blade enters the cloud, and a positive lean tips it
        // towards positive x.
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
        // This fills the gap that the open leaf leaves: it spans x -.285 to -.095, and the leaf's
        // free edge ends near -.09.
        mesh.Box(new(-.19f, .44f, .05f), new(.19f, .90f, .01f), .002f, Lit);
        // The leaf is drawn from x -.38 to 0, so the turn swings it about its hinge edge and not
        // its middle. The free edge moves back to about z .06.
        mesh.Within(Matrix4x4.CreateRotationY(.22f) * Matrix4x4.CreateTranslation(.28f, 0, -.02f), m =>
        {
            m.Box(new(-.19f, .30f, 0), new(.38f, 1.18f, .05f), .01f, RockMesh.Stone);
            foreach (float y in (float[])[.24f, .66f]) m.Box(new(-.19f, y, -.03f), new(.26f, .32f, .03f), .012f, RockMesh.Stone);
        });
        // Depth grows by .1 while the centre moves forward by .05, so the back edges all stay at z
        // .15 and each lower step shows .1 more in front.
        for (int i = 0; i < 4; i++) mesh.Box(new(0, -.02f - i * .05f, -.05f * i), new(.95f + i * .16f, .05f, .3f + i * .1f), .008f, RockMesh.Stone);
    }

    /// <summary>A watchman of stone on what is left of his wall.</summary>
    static void AddWatchman(MeshBuilder mesh, Random random)
    {
        for (int i = -5; i <= 5; i++)
        {
            // Two stones are nearly gone, the others alternate between .17 and .22. The bit test
            // gives 1 for negative odd numbers too, where a remainder would give -1.
            float top = i is -4 or 3 ? .06f : .17f + .05f * (i & 1);
            // Centre and height together keep the foot at -.3 whatever the top: for .22 the centre
            // is -.04 and the height .52.
            mesh.Box(new(i * .20f, top / 2 - .15f, .06f), new(.19f, top + .3f, .20f), .01f, RockMesh.Stone);
        }
        AddTurned(mesh, default, 7, .75f, [(.20f, .1f), (.15f, .30f), (.11f, .52f), (.155f, .68f), (.13f, .75f), (.04f, .79f)]);
        AddTurned(mesh, default, 6, 1, [(.05f, .77f), (.075f, .81f), (.070f, .88f), (.02f, .98f)]);
        // The hand ends where the shaft of the spear passes, so the two must be moved together.
        AddBeam(mesh, new(.13f, .70f, -.03f), new(.25f, .50f, -.09f), .04f, .03f);
        AddBeam(mesh, new(.27f, -.1f, -.10f), new(.25f, 1.12f, -.10f), .014f, .012f);
        AddTurned(mesh, new(.25f, 1.10f, -.10f), 4, .4f, [(.012f, 0), (.045f, .06f), (.002f, .22f)]);
        AddBeam(mesh, new(-.13f, .70f, -.03f), new(-.27f, .56f, -.10f), .04f, .03f);
        AddBeam(mesh, new(-.27f, .58f, -.10f), new(-.27f, .48f, -.10f), .008f, .008f);
        // The offset has y 0, so these heights are absolute; the top at .48 meets the lower end of
        // the hanger.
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
                    // Seven branches fan out from -1.38 to 1.38 radians, and number 3 points
                    // straight up.
                    var (sin, cos) = MathF.SinCos((i - 3) * .46f);
                    Vector3 fork = new(0, .40f + .04f * (i % 3), 0), end = fork + new Vector3(sin * .36f, cos * .46f, (i % 2 - .5f) * .16f);
                    AddBeam(m, fork, end, .022f, .010f);
                    // Branches 1 and 4 stay bare; the skip comes after the branch itself is drawn.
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
                // Half the width between the legs at height y, before scaling. At size 1 the legs
                // close in by .1 per unit of height, from .12 at y 0, so the braces end just
                // inside them.
                static float Wide(float y) => .118f - .1f * y;
                // Runs for 0, .2, .4 and .6. The bound lies between steps, so rounding in the sum
                // cannot add a fifth brace.
                for (float y = 0; y < .75f; y += .2f)
                {
                    Vector3 low = new(x - side * Wide(y) * size, y * size, 0), high = new(x + side * Wide(y + .2f) * size, (y + .2f) * size, 0);
                    AddBeam(mesh, low, high, .008f * size, .008f * size);
                }
            }
            foreach (var (far, up) in arms)
            {
                AddBeam(mesh, new(x - far * size, up * size, 0), new(x + far * size, up * size, 0), .015f * size, .015f * size);
                foreach (int side in (int[])[-1, 1])
                {
                    AddBeam(mesh, new(x + side * far * size, up * size, 0), new(x, (up + .1f) * size, 0), .008f * size, .008f * size);
                    // The last mast has no neighbour to hang a cable to, but its arms and stays
                    // are already drawn.
                    if (i + 1 == masts.Length) continue;
                    var next = masts[i + 1];
                    Vector3 a = new(x + side * far * size, (up - .02f) * size, 0), b = new(next.X + side * far * next.Size, (up - .02f) * next.Size, 0);
                    const int pieces = 5;
                    // A straight line less a parabola that is zero at both ends: the sag is 0,
                    // .08, .12, .12, .08, 0 for k from 0 to 5, whatever the span.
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
        // Each prism begins with the radius and height at which the one below ended. The shared
        // random is drawn from in this order, so reordering changes the mountain for a given seed.
        for (int i = 1; i < slope.Length; i++) AddPrism(mesh, default, 11, slope[i - 1].Radius, slope[i].Radius, slope[i - 1].Y, slope[i].Y, random, .16f);
        AddTurned(mesh, default, 9, 1, [(.17f, .9f), (.13f, .985f)], Fire);
        // Two cracks down the side that one sees.
        foreach (var (x, deep) in ((float, int)[])[(.03f, 5), (-.10f, 3)])
            for (int i = 0; i < deep; i++)
            {
                // Odd points shift by .035, which makes the crack zigzag on its way down.
                Vector3 On(int k) => new(x * (1 + k * .7f) + (k % 2) * .035f, .95f - k * .13f, -(.20f + .085f * k + .012f * k * k));
                // Each piece starts as thick as the last one ended. The fifth ends at .002, so a
                // deeper crack would need a slower taper to stay above zero.
                AddBeam(mesh, On(i), On(i + 1), .017f - i * .003f, .014f - i * .003f, Fire);
            }
    }

    /// <summary>An arm that holds a fire above the clouds.</summary>
    static void AddTorch(MeshBuilder mesh, Random random)
    {
        AddBeam(mesh, new(-.16f, -.35f, 0), new(-.01f, .36f, 0), .12f, .075f, sides: 8);
        AddBeam(mesh, new(-.045f, .20f, 0), new(-.025f, .29f, 0), .115f, .11f, sides: 8);
        mesh.Box(new(.01f, .43f, 0), new(.17f, .17f, .16f), .035f, RockMesh.Stone);
        // Fingers .038 high at a spacing of .042 leave thin grooves between them.
        for (int i = 0; i < 4; i++) mesh.Box(new(.03f, .37f + i * .042f, -.09f), new(.15f, .038f, .07f), .014f, RockMesh.Stone);
        AddBeam(mesh, new(.02f, .26f, 0), new(.02f, .64f, 0), .03f, .04f);
        AddTurned(mesh, new(.02f, 0, 0), 8, 1, [(.04f, .60f), (.13f, .70f), (.14f, .73f)]);
        // Heights count from .72 here, a little below the rim of the bowl at .73, so the foot of
        // the flame sits inside it.
        AddTurned(mesh, new(.02f, .72f, 0), 6, 1, [(.09f, 0), (.105f, .07f), (.06f, .18f), (.004f, .30f)], Fire);
    }
}
