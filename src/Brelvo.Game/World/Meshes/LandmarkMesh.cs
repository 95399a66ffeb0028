namespace Brelvo.Game.World.Meshes;

/// <summary>
/// What stands far away behind the clouds, for the shader "stone". Each is one high and stands at y 0; what lies below
/// drowns in the sea of cloud. They are raw stone: scenery, never a way to go.
/// </summary>
public static partial class LandmarkMesh
{
    static readonly Dictionary<string, Action<MeshBuilder, Random>> Kinds = new()
    {
        ["island"] = AddIsland, ["bridge"] = AddBridge, ["city"] = AddCity, ["lantern"] = AddLantern,
        ["ring"] = AddRing, ["needles"] = AddNeedles, ["stair"] = AddStair, ["moon"] = AddMoon,
        ["columns"] = AddColumns, ["ribs"] = AddRibs, ["bastion"] = AddBastion, ["hall"] = AddHall,
        ["bell"] = AddBell, ["blades"] = AddBlades, ["door"] = AddDoor, ["watchman"] = AddWatchman,
        ["orchard"] = AddOrchard, ["masts"] = AddMasts, ["volcano"] = AddVolcano, ["torch"] = AddTorch,
        ["whetstone"] = AddWhetstone, ["birds"] = AddBirds, ["kites"] = AddKites, ["coil"] = AddCoil,
        ["clock"] = AddClock, ["comet"] = AddComet, ["grin"] = AddGrin, ["sphere"] = AddSphere, ["match"] = AddMatch,
        ["ship"] = AddShip, ["cradle"] = AddCradle, ["stars"] = AddStars, ["cairn"] = AddCairn, ["drums"] = AddDrums,
        ["metronome"] = AddMetronome, ["whirl"] = AddWhirl, ["farewell"] = AddFarewell,
    };

    public static IEnumerable<string> Names => Kinds.Keys;

    public static void Add(MeshBuilder mesh, string kind, int seed) => Kinds[kind](mesh, new(seed));

    // Calm evenings: somebody lived here.

    /// <summary>A mountain that hangs in the air, with terraces and towers on it.</summary>
    static void AddIsland(MeshBuilder mesh, Random random)
    {
        var (low, root) = (.30f, random.NextSingle() * .08f);
        (float Radius, float Y)[] belly = [(.015f, -.12f), (.10f, .03f), (.17f, .12f), (.31f, .24f), (.44f, .34f), (.46f, .40f)];
        for (int i = 1; i < belly.Length; i++)
            AddPrism(mesh, new(root * (belly.Length - i), 0, 0), 9, belly[i - 1].Radius, belly[i].Radius, belly[i - 1].Y, belly[i].Y, random, low);
        for (int i = 0; i < 3; i++) AddPrism(mesh, new(.06f * i, .4f + i * .06f, 0), 9, .41f - i * .11f, .37f - i * .11f, 0, .065f, random);
        for (int i = 0; i < 5; i++)
            AddPrism(mesh, new(.14f + .07f * (i % 3 - 1), .55f, .05f * (i / 3)), 6, .034f, .026f, 0, i == 0 ? .45f : .08f + .2f * random.NextSingle(), random);
    }

    /// <summary>What is left of a road on arches.</summary>
    static void AddBridge(MeshBuilder mesh, Random random)
    {
        const int arches = 7;
        const float step = .52f, road = .8f;
        for (int i = 0; i <= arches; i++)
        {
            float x = (i - arches / 2f) * step, top = i is 4 ? road * .62f : road;
            AddPrism(mesh, new(x, 0, 0), 4, .085f, .06f, -.4f, top, random);
            if (i is 3 or 4 or arches) continue; // the middle fell down
            AddArc(mesh, new(x + step / 2, road - step / 2 - .02f, 0), step / 2 - .03f, .06f, .055f, 0, MathF.PI, 7, random);
            mesh.Box(new(x + step / 2, road + .035f, 0), new(step + .06f, .08f, .15f), .01f, RockMesh.Stone);
        }
    }

    /// <summary>A town of stone that climbs a hill.</summary>
    static void AddCity(MeshBuilder mesh, Random random)
    {
        // Terraces
        for (int i = 0; i < 5; i++) AddPrism(mesh, new(.05f * i, 0, .1f * i), 11, 1.02f - i * .17f, .96f - i * .17f, -.3f, -.04f + i * .09f, random, .05f);
        for (int i = 0; i < 64; i++)
        {
            float angle = random.NextSingle() * MathF.Tau, far = MathF.Sqrt(random.NextSingle()), tall = 1 - far, width = .025f + .035f * random.NextSingle();
            var foot = new Vector3(MathF.Cos(angle) * far * .95f + .2f * tall, 0, MathF.Sin(angle) * far * .95f);
            AddPrism(
                mesh, foot, 4 + i % 3 * 2, width, width * (i % 4 == 0 ? .1f : .85f), 0,
                .1f + .36f * tall + .1f * random.NextSingle() + (i % 9 == 0 ? .44f * tall : 0), random);
        }
    }

    /// <summary>A lighthouse without a sea. Its light is that of the eclipse.</summary>
    static void AddLantern(MeshBuilder mesh, Random random)
    {
        AddPrism(mesh, default, 7, .30f, .16f, -.3f, .14f, random);
        AddPrism(mesh, default, 8, .095f, .06f, .1f, .78f, random);
        AddPrism(mesh, default, 8, .10f, .10f, .78f, .81f, random);
        mesh.Box(new(0, .85f, 0), new(.075f, .08f, .075f), .01f, Paint.Object(new(0xFF, 0xE6, 0xC8), .5f, 0, 1));
        AddPrism(mesh, default, 8, .085f, .004f, .89f, 1, random);
    }

    // Clear nights: somebody measured the heavens.

    /// <summary>A ring as large as a mountain, broken.</summary>
    static void AddRing(MeshBuilder mesh, Random random)
    {
        AddArc(mesh, new(0, .45f, 0), .46f, .075f, .06f, -.35f, 3.55f, 24, random);
        AddArc(mesh, new(.02f, .43f, .02f), .47f, .07f, .06f, 3.85f, 4.5f, 6, random);
        AddArc(mesh, new(.10f, .40f, -.03f), .45f, .06f, .05f, 5.1f, 5.5f, 4, random);
    }

    static void AddNeedles(MeshBuilder mesh, Random random)
    {
        for (int i = 0; i < 7; i++)
        {
            float tall = i == 0 ? 1 : .3f + .5f * random.NextSingle(), x = i == 0 ? 0 : (i % 2 * 2 - 1) * (.1f + i * .075f);
            mesh.Within(Matrix4x4.CreateRotationZ((random.NextSingle() - .5f) * .08f) * Matrix4x4.CreateTranslation(x, 0, random.NextSingle() * .3f), m =>
            {
                AddPrism(m, default, 4, .05f * tall + .012f, .03f * tall + .008f, -.3f, tall * .9f, random);
                AddPrism(m, default, 4, .03f * tall + .008f, .001f, tall * .9f, tall, random);
            });
        }
    }

    /// <summary>Steps for somebody larger, up to where nothing is any more.</summary>
    static void AddStair(MeshBuilder mesh, Random random)
    {
        const int steps = 13;
        for (int i = 0; i < steps; i++)
        {
            if (i is 8) continue;
            float top = (i + 1f) / steps, under = i < 8 ? -.3f : top - .10f - .05f * random.NextSingle(); // the last ones hang free
            float x = (i - steps / 2f) * .105f;
            mesh.Box(new(x, (top + under) / 2, 0), new(.1f, top - under, .26f), .008f, RockMesh.Stone);
        }
    }

    /// <summary>A moon that broke, and its pieces still know where they belong.</summary>
    static void AddMoon(MeshBuilder mesh, Random random)
    {
        for (int i = 0; i < 15; i++)
        {
            float angle = i * 2.4f, far = .34f * MathF.Sqrt(i / 15f), apart = i > 9 ? 1.5f : 1.06f;
            var place = new Vector3(MathF.Cos(angle) * far * apart, .58f + MathF.Sin(angle) * far * apart, (random.NextSingle() - .5f) * .12f);
            float size = .15f * (1.15f - .5f * random.NextSingle());
            mesh.Within(
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromYawPitchRoll(i, i * 2, i) * Matrix4x4.CreateTranslation(place),
                m => RockMesh.Add(m, random.Next(), 2));
        }
    }

    // Storms: nobody was ever here.

    /// <summary>Basalt that grew out of the clouds.</summary>
    static void AddColumns(MeshBuilder mesh, Random random)
    {
        for (int j = 0; j < 4; j++)
            for (int i = 0; i < 9; i++)
            {
                float x = (i - 4 + j % 2 * .5f) * .088f, tall = (1 - 1.7f * MathF.Abs(x + .06f)) * (.72f + .28f * random.NextSingle()) - j * .06f;
                AddPrism(mesh, new(x, 0, (j - 1.5f) * .076f), 6, .05f, .05f, -.3f, tall, random, 0);
            }
    }

    /// <summary>The ribs of something that once flew.</summary>
    static void AddRibs(MeshBuilder mesh, Random random)
    {
        for (int i = 0; i < 7; i++)
        {
            float size = 1 - MathF.Abs(i - 2.4f) * .13f;
            mesh.Within(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(.9f) * Matrix4x4.CreateTranslation((i - 3) * .26f, -.1f * (1 - size), 0), m =>
            {
                if (i != 4) AddArc(m, new(.05f, .42f, 0), .5f, .055f, .04f, -.9f, 1.25f, 9, random, .6f);
                AddArc(m, new(-.05f, .42f, 0), .5f, .055f, .04f, MathF.PI + .9f, MathF.PI - 1.25f, 9, random, .6f);
            });
        }
    }

    /// <summary>A rock like a fortress, cut by the wind.</summary>
    static void AddBastion(MeshBuilder mesh, Random random)
    {
        for (int i = 0; i < 8; i++)
        {
            float x = (i - 3.5f) * .16f, tall = .45f + .55f * random.NextSingle() * (1 - MathF.Abs(x)), lean = (random.NextSingle() - .3f) * .2f;
            mesh.Within(
                new Matrix4x4(1, 0, 0, 0, lean, 1, 0, 0, 0, 0, 1, 0, x, 0, random.NextSingle() * .2f, 1),
                m => AddPrism(m, default, 5, .15f, .05f + .05f * random.NextSingle(), -.3f, tall, random));
        }
    }

    /// <summary>A colonnade all around whoever stands in its middle, one wide: a hall with the sky for a roof. It is open to the eclipse and what stands on its left.</summary>
    static void AddHall(MeshBuilder mesh, Random random)
    {
        const int columns = 25, places = 28;
        const float height = .23f;
        for (int i = 1; i < columns; i++)
        {
            float angle = i * MathF.Tau / places;
            mesh.Within(Matrix4x4.CreateTranslation(0, 0, 1) * Matrix4x4.CreateRotationY(angle), m =>
            {
                bool isBroken = random.NextSingle() < .18f;
                AddPrism(m, default, 8, .021f, .017f, -.2f, isBroken ? height * (.3f + .5f * random.NextSingle()) : height, random);
                if (!isBroken) m.Box(new(0, height + .008f, 0), new(.06f, .018f, .05f), .004f, RockMesh.Stone);
                if (!isBroken && i is > 1 and < columns - 1 && random.NextSingle() < .8f)
                    m.Box(new(0, height + .034f, 0), new(MathF.Tau / places, .032f, .04f), .004f, RockMesh.Stone);
            });
        }
    }
}
