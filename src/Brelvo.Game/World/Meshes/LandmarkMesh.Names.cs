/*
 * Builds landmarks out of a few shared shapes: tapering beams, arcs of stones, turned profiles,
 * thin folds and rocks. Each method writes into the MeshBuilder it is given and places parts with
 * Within, where the leftmost matrix of a product acts first. AddWhirl and AddFarewell reuse whole
 * landmarks in this way, at another size and lean. Where a shape varies, it draws from the Random
 * passed in, so adding, removing or reordering draws changes whatever is drawn later, even from
 * the same seed.
 */
namespace Brelvo.Game.World.Meshes;

/// <summary>What levels are named after, each as large as a mountain.</summary>
public static partial class LandmarkMesh
{
    /// <summary>A cradle for clouds.</summary>
    static void AddCradle(MeshBuilder mesh, Random random)
    {
        foreach (int side in (int[])[-1, 1])
        {
            AddBeam(mesh, new(side * .72f, -.3f, 0), new(side * .50f, .97f, 0), .045f, .035f);
            // At .010 this is below the .012 limit in AddBeam, so it becomes a three-sided rope
            // without end caps.
            AddBeam(mesh, new(side * .44f, .95f, 0), new(side * .37f, .46f, 0), .010f, .010f);
        }
        AddBeam(mesh, new(-.62f, .95f, 0), new(.62f, .95f, 0), .04f, .04f);
        // From just under half a turn to just over a full one is the lower half of a circle, so
        // the arc is a bowl open to the top. The tilt turns about the origin, not the bowl's own
        // middle, which therefore moves from x = .06 to about -.005, between the posts.
        mesh.Within(Matrix4x4.CreateRotationZ(.14f), m => AddArc(m, new(.06f, .46f, 0), .29f, .12f, .17f, MathF.PI - .1f, MathF.Tau + .1f, 13, random));
    }

    /// <summary>Birds, folded from slabs as thin as paper.</summary>
    static void AddBirds(MeshBuilder mesh, Random random)
    {
        (float X, float Y, float Size)[] flock =
            [(0, .62f, .62f), (-.62f, .40f, .44f), (.60f, .34f, .40f), (-1.10f, .72f, .28f), (1.08f, .74f, .30f), (.30f, 1.02f, .24f)];
        // Size and lean act before the move, so each bird turns about its own middle. The lean
        // grows with x, from -.084 at x = -1.10 to .178 at 1.08, and .1 * x staggers the flock in
        // depth.
        foreach (var (x, y, size) in flock)
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(.12f * (x + .4f)) * Matrix4x4.CreateTranslation(x, y, .1f * x), m =>
            {
                // This fold and the next reach to opposite sides in z, .26 and -.22, so the pair
                // keeps some depth when seen from the side.
                AddFold(m, new(-.10f, 0, 0), new(.16f, .03f, 0), new(-.46f, .50f, .26f));
                AddFold(m, new(-.06f, .02f, 0), new(.20f, .02f, 0), new(.44f, .56f, -.22f));
                AddFold(m, new(-.10f, .03f, 0), new(.10f, -.12f, 0), new(-.52f, -.06f, 0));
                AddFold(m, new(.10f, -.10f, 0), new(.14f, .05f, 0), new(.50f, .16f, 0));
                AddFold(m, new(.46f, .15f, 0), new(.47f, .19f, 0), new(.64f, .07f, 0));
            });
    }

    /// <summary>A comet so slow that nobody ever saw it move.</summary>
    static void AddComet(MeshBuilder mesh, Random random)
    {
        for (int i = 0; i < 22; i++)
        {
            // Stone 0 is the head: it stays at the origin and draws nothing for its place or size.
            // The others run from .235 to 1.735 behind it, and may stray further aside the further
            // back they are, up to about .27 at the end.
            float along = i == 0 ? 0 : .16f + i * .075f, aside = i == 0 ? 0 : (random.NextSingle() - .5f) * (.16f + along * .22f);
            float size = i == 0 ? .42f : .15f * (1.2f - i / 22f) * (.5f + random.NextSingle());
            // The yaw, pitch and roll come before the move, so each stone tumbles in place. The
            // turn by -.42 comes after it and swings the whole tail as one, up to the left.
            mesh.Within(
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromYawPitchRoll(i, i * 2, i) * Matrix4x4.CreateTranslation(-along, aside, 0)
                    * Matrix4x4.CreateRotationZ(-.42f) * Matrix4x4.CreateTranslation(.3f, .3f, 0),
                m => RockMesh.Add(m, random.Next(), i == 0 ? 4 : 2));
        }
    }

    /// <summary>A spring that nobody can press.</summary>
    static void AddCoil(MeshBuilder mesh, Random random)
    {
        const int pieces = 72, turns = 4, sides = 5;
        // One ring more than there are pieces, since both ends count. 72 pieces over 4 turns make
        // 18 to a turn, while the height climbs from -.2 to 1.
        Vector3[][] rings = [.. Enumerable.Range(0, pieces + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau * turns / pieces);
            Vector3 away = new(cos, 0, -sin), middle = away * .30f + Vector3.UnitY * (-.2f + 1.2f * i / pieces);
            return Enumerable.Range(0, sides).Select(k =>
            {
                // The ring starts at the top and goes outwards first, in the upright plane through
                // the axis. That order decides which way the loft faces.
                var (up, out_) = MathF.SinCos(MathF.PI / 2 - k * MathF.Tau / sides);
                return middle + (Vector3.UnitY * up + away * out_) * .042f;
            }).ToArray();
        })];
        mesh.Loft(rings, [.. rings.Select(_ => RockMesh.Stone)], false);
        mesh.Face(RockMesh.Stone, false, rings[^1]);
    }

    /// <summary>Two rows of teeth in a grin as broad as a bay.</summary>
    static void AddGrin(MeshBuilder mesh, Random random)
    {
        const int teeth = 13;
        for (int i = 0; i < teeth; i++)
            foreach (int row in (int[])[-1, 1])
            {
                // The rows are half a tooth apart, so that the points pass between each other. Row
                // 1 is the lower one, with roots at .08 in the middle, and row -1 hangs from .76.
                // The square of x lifts both ends into a smile, by .44 at x = 1.14.
                float x = (i - teeth / 2f + (row > 0 ? .5f : 0)) * .19f, root = .42f + x * x * .34f - row * .34f;
                // Teeth shrink towards the ends: the factor is 1.1 in the middle and about .78 at
                // x = 1.14.
                float tall = (.30f + .16f * random.NextSingle()) * (1.1f - .25f * x * x);
                (float, float)[] tooth = row > 0 ? [(.085f, -.1f), (.10f, 0), (.002f, tall)] : [(.002f, -tall), (.10f, 0), (.085f, .1f)];
                // Both profiles run from low to high, as AddTurned needs: it caps the last ring as
                // the top and the reversed first ring as the bottom.
                AddTurned(mesh, new(x, root, .12f * MathF.Abs(x)), 5, .6f, tooth);
            }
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
                mesh.Within(
                    Matrix4x4.CreateRotationZ(i * MathF.Tau / teeth) * Matrix4x4.CreateTranslation(middle),
                    m => m.Box(new(.475f, 0, 0), new(.09f, .07f, .11f), .012f, RockMesh.Stone));
        // Spokes run from .10 to .38, to meet the hub, whose stones reach about .11 from the
        // middle, and the rim, which begins at .37.
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + .2f);
            AddBeam(mesh, middle + new Vector3(cos, sin, 0) * .10f, middle + new Vector3(cos, sin, 0) * .38f, .018f, .014f);
        }
        // Subtracting .09 and adding -.09 both give z = -.09, so each hand lies level in front of
        // the hub, which is only .06 deep on that side.
        AddBeam(mesh, middle - new Vector3(.03f, .05f, .09f), middle + new Vector3(.17f, .27f, -.09f), .022f, .004f);
        AddBeam(mesh, middle - new Vector3(-.04f, .02f, .09f), middle + new Vector3(-.20f, .10f, -.09f), .026f, .006f);
    }

    /// <summary>A match for a giant, and it still burns.</summary>
    static void AddMatch(MeshBuilder mesh, Random random)
    {
        AddBeam(mesh, new(-.26f, -.3f, 0), new(.08f, .74f, 0), .036f, .032f);
        AddBeam(mesh, new(.07f, .70f, 0), new(.10f, .80f, 0), .05f, .045f, sides: 6);
        AddTurned(mesh, new(.10f, .78f, 0), 6, 1, [(.03f, -.04f), (.075f, .04f), (.045f, .13f), (.003f, .28f)], Fire);
        // Here x is where the stick crosses y = 0, and lean is its drift for each unit of height:
        // the first goes from .26 at the foot to .476 at the end.
        foreach (var (x, lean, tall) in ((float, float, float)[])[(.35f, .3f, .42f), (-.5f, -.16f, .50f), (.62f, -.25f, .30f)])
        {
            var end = new Vector3(x + lean * tall, tall, 0);
            AddBeam(mesh, new(x - lean * .3f, -.3f, 0), end, .03f, .026f);
            // The added .03 outweighs the strongest lean to the left, -.25 * .1, so each tip bends
            // to the right.
            AddBeam(mesh, end, end + new Vector3(lean * .1f + .03f, .05f, 0), .024f, .008f);
        }
    }

    /// <summary>Stars of folded stone that hang lower than others.</summary>
    static void AddStars(MeshBuilder mesh, Random random)
    {
        (float X, float Y, float Size)[] stars =
            [(0, .55f, .30f), (-.52f, .30f, .19f), (.46f, .22f, .16f), (-.34f, .98f, .13f), (.58f, .84f, .21f), (-.94f, .70f, .12f)];
        foreach (var (x, y, size) in stars)
        {
            AddBeam(mesh, new(x, y, .02f), new(x, 2.2f, .02f), .0025f, .0025f);
            Vector3 Corner(int i)
            {
                // Even corners are points and odd ones are notches at .45 of the size. Corner 10
                // is a full turn after corner 0 and also even, so the outline closes without a
                // modulo.
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 5 + x * .4f);
                return new Vector3(x + sin * size * (i % 2 == 0 ? 1 : .45f), y + cos * size * (i % 2 == 0 ? 1 : .45f), 0);
            }
            // Ten folds meet in one point in front of the outline, which makes the star a shallow
            // pyramid rather than a flat plate.
            for (int i = 0; i < 10; i++) AddFold(mesh, Corner(i), Corner(i + 1), new(x, y, -.35f * size));
        }
    }

    /// <summary>Stones that somebody laid on each other, with patience.</summary>
    static void AddCairn(MeshBuilder mesh, Random random)
    {
        (float X, float Y, float Breadth, float Height)[] stones =
        [
            (0, -.06f, .80f, .42f), (.05f, .235f, .54f, .27f), (-.04f, .445f, .40f, .20f),
            (.03f, .605f, .27f, .17f), (-.01f, .74f, .17f, .14f), (.01f, .87f, .12f, .17f),
        ];
        // Turning before scaling varies which side of the rock shows, while the stretch stays
        // along x and z. The listed heights overlap: the first stone ends at -.06 + .21 = .15 and
        // the second begins at .235 - .135 = .10. Change one, and its neighbours must follow.
        foreach (var (x, y, breadth, height) in stones)
            mesh.Within(
                Matrix4x4.CreateRotationY(random.NextSingle() * 6) * Matrix4x4.CreateScale(breadth * .85f, height * 1.3f, breadth * .72f)
                    * Matrix4x4.CreateTranslation(x, y, 0),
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
                    // The skin ends .01 beyond the body, so the two flat ends don't share a plane,
                    // and its radius of .31 covers the body's edge, which is about .295 wide where
                    // the skin begins.
                    AddTurned(d, default, 12, 1, [(.31f, .20f), (.31f, .25f)], Paper);
                    AddTurned(d, default, 12, 1, [(.31f, -.25f), (.31f, -.20f)], Paper);
                });
            });
    }

    /// <summary>Kites, their strings tied to nothing that one sees.</summary>
    static void AddKites(MeshBuilder mesh, Random random)
    {
        (float X, float Y, float Size, float Lean)[] kites =
            [(.05f, .78f, .34f, .25f), (-.62f, .55f, .24f, -.2f), (.66f, .46f, .22f, .35f), (-.28f, 1.06f, .17f, .1f), (1.04f, .86f, .18f, .3f)];
        foreach (var (x, y, size, lean) in kites)
        {
            // The tail is built outside the kite's transform, so the lean is worked out again
            // here: the sine moves the start to the side to which the low corner swings.
            var tail = new Vector3(x + MathF.Sin(lean) * size * .9f, y - size, 0);
            // Strings start at .35 of the kite's x, so they draw together towards the ground.
            AddBeam(mesh, new(x * .35f, -.2f, .05f), new(x, y, .05f), .004f, .004f);
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(x, y, 0), m =>
            {
                Vector3[] rim = [new(0, .55f, 0), new(-.48f, .12f, .06f), new(0, -.85f, 0), new(.48f, .12f, .06f)];
                for (int i = 0; i < 4; i++) AddFold(m, rim[i], rim[(i + 1) % 4], new(0, .12f, -.12f));
            });
            for (int i = 0; i < 5; i++)
            {
                // The factor stays between .04 and .36, so the tail wavers but always drifts to
                // the right. Each piece starts where the last one ended.
                var next = tail + new Vector3(size * (.20f + .16f * MathF.Sin(i * 1.9f)), -size * .26f, 0);
                AddBeam(mesh, tail, next, .005f, .005f);
                mesh.Box(next, new(size * .17f, size * .07f, .01f), .002f, RockMesh.Stone);
                tail = next;
            }
        }
    }

    /// <summary>Rings within rings, to measure where the sun should be.</summary>
    static void AddSphere(MeshBuilder mesh, Random random)
    {
        AddPrism(mesh, default, 8, .24f, .12f, -.3f, .06f, random);
        // Each ring fits inside the one before, however they are turned: an arc reaches at most
        // about .475, and .9 of that is .428, less than the inner radius of .44.
        foreach (var (size, yaw, lean) in ((float, float, float)[])[(1, .35f, 0), (.90f, 1.1f, .5f), (.80f, -.5f, 1.15f), (.70f, .2f, -.7f)])
            mesh.Within(
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(0, .53f, 0),
                m => AddArc(m, default, .44f, .03f, .03f, 0, MathF.Tau, 26, random));
        mesh.Within(Matrix4x4.CreateScale(.2f) * Matrix4x4.CreateTranslation(0, .53f, 0), m => RockMesh.Add(m, 3, 3));
    }

    /// <summary>It beats, so slowly that nobody hears it.</summary>
    static void AddMetronome(MeshBuilder mesh, Random random)
    {
        // AddTurned puts the four corners on the axes, so an eighth of a turn makes the flat sides
        // face along x and z.
        mesh.Within(Matrix4x4.CreateRotationY(MathF.PI / 4), m => AddTurned(m, default, 4, 1, [(.50f, -.3f), (.44f, .02f), (.15f, .84f), (.02f, .93f)]));
        mesh.Box(new(0, -.02f, 0), new(.78f, .10f, .78f), .02f, RockMesh.Stone);
        // Arm and weight share this transform, so they swing together. It stands at z = -.36, in
        // front of the sloping face.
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
        [
            (-.66f, .40f, .22f, .08f), (-.52f, .33f, .06f, .14f), (-.18f, .25f, -.02f, .17f),
            (.22f, .25f, -.02f, .16f), (.50f, .31f, .04f, .09f), (.70f, .40f, .26f, .01f),
        ];
        Vector3[][] ribs = [.. hull.Select(r =>
        {
            var side = new Vector3(r.X, (r.Deck + r.Keel) / 2, r.Half * .9f);
            // Each rib lists five points in the same order around the hull, so that the loft joins
            // like with like. Half is the half breadth at deck level, and the sides draw in to .9
            // of it halfway down.
            return (Vector3[])[new(r.X, r.Deck, -r.Half), new(r.X, r.Deck, r.Half), side, new(r.X, r.Keel, 0), side with { Z = -side.Z }];
        })];
        mesh.Loft(ribs, [.. hull.Select(_ => RockMesh.Stone)], false);
        // The loft leaves its ends open. This closes the broad first rib, while the last narrows
        // to a breadth of .02.
        mesh.Face(RockMesh.Stone, false, [.. ribs[0].Reverse()]);
        mesh.Box(new(-.55f, .42f, 0), new(.24f, .14f, .22f), .012f, RockMesh.Stone);
        mesh.Box(new(-.678f, .42f, 0), new(.02f, .05f, .14f), .002f, Lit);
        AddBeam(mesh, new(.62f, .36f, 0), new(1.0f, .52f, 0), .016f, .006f);
        AddMast(mesh, -.36f, .2f, .86f, 1, 2); // the wind took some of the sails
        AddMast(mesh, .02f, .2f, 1, 0, 1, 2);
        AddMast(mesh, .38f, .2f, .82f, 0, 1);
    }

    /// <summary>A mast for three sails.</summary>
    /// <param name="sails">Which of them still hang, counted from below.</param>
    static void AddMast(MeshBuilder mesh, float x, float foot, float top, params int[] sails)
    {
        AddBeam(mesh, new(x, foot, 0), new(x - .02f, top, 0), .017f, .008f);
        for (int i = 0; i < 3; i++)
        {
            // For a top of 1, the first yard hangs at .584 and its sail ends at .418. The second
            // sail ends at .611, just above the first yard. The top has to be above .42, or the
            // sails turn over.
            float y = float.Lerp(.42f, top, (i + .85f) / 3), half = .17f - i * .035f, low = y - (top - .42f) / 3 * .86f;
            AddBeam(mesh, new(x - half, y, -.02f), new(x + half, y, -.02f), .008f, .008f);
            // The yard is already built, so a lost sail leaves it bare. Numbers other than 0 to 2
            // match nothing.
            if (!sails.Contains(i)) continue;
            Vector3[] sail = [new(x - half, y, -.02f), new(x + half, y, -.02f), new(x + half * 1.1f, low, -.02f), new(x - half * 1.1f, low, -.02f)];
            // Four folds from the edges to a point further along -z make the sail belly.
            for (int k = 0; k < 4; k++) AddFold(mesh, sail[k], sail[(k + 1) % 4], new(x + .03f, (y + low) / 2, -.08f));
        }
    }

    /// <summary>A ring of masts that lean the way the storm turned. In its middle a ship still goes down.</summary>
    static void AddWhirl(MeshBuilder mesh, Random random)
    {
        const int masts = 9;
        mesh.Within(
            Matrix4x4.CreateScale(.85f) * Matrix4x4.CreateRotationZ(.95f) * Matrix4x4.CreateTranslation(.18f, .10f, 0),
            m => AddShip(m, random));
        for (int i = 0; i < masts; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .3f) * MathF.Tau / masts);
            float size = .60f + .25f * random.NextSingle();
            // Masts 0, 3 and 6 keep one sail each, numbers 1, 2 and 1, and the rest are bare. The
            // lean is from .30 to .50 in the same direction all round, on a ring flattened to .4
            // in z.
            mesh.Within(
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(.30f + .2f * random.NextSingle()) * Matrix4x4.CreateTranslation(cos * 1.05f, -.1f, sin * .4f),
                m => AddMast(m, 0, -.4f, 1, i % 3 == 0 ? [i % 2 + 1] : []));
        }
    }

    /// <summary>What stood whole on other horizons. One lamp still burns.</summary>
    static void AddFarewell(MeshBuilder mesh, Random random)
    {
        (Action<MeshBuilder, Random> What, float X, float Y, float Size, float Lean)[] ruins =
        [
            (AddClock, -.54f, -.30f, 1.05f, .5f), (AddLantern, .06f, -.02f, 1, -.13f), (AddBell, .62f, -.20f, .62f, .30f),
            (AddBlades, -.92f, -.14f, .62f, -.25f),
        ];
        // The order of the table matters: AddClock alone draws 38 numbers, one for each arc stone,
        // so whatever comes after it starts further along in the sequence.
        foreach (var (what, x, y, size, lean) in ruins)
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(x, y, .1f * x), m => what(m, random));
    }
}
