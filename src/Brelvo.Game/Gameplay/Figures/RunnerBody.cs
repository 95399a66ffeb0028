namespace Brelvo.Game.Gameplay.Figures;

/// <summary>What is seen of a runner: a body on its bones, gloves and knife, and the light behind him. <see cref="Runner"/> moves it.</summary>
public sealed class RunnerBody : SceneObject
{
    /// <summary>Metres up to which one sees what he wears, and from which on a halo tells where he is; it is full at twice as many.</summary>
    const float ItemReach = 16, HaloFrom = 25;
    /// <summary>Nearer than this the eye is in him.</summary>
    const float Inside = 1.3f;
    const float HaloLight = .9f, TrailLight = .8f;
    /// <summary>Metres a second at which his trail begins, and in which it becomes full.</summary>
    const float TrailFrom = 8, TrailFull = 25;
    /// <summary>His knife is drawn larger than it is, to be seen at all.</summary>
    const float Stout = 1.5f;

    // Each triangle costs on a machine without a graphics card, and ten racers would have many.
    static readonly Lazy<Task<Mesh>>
        Near = Growing(() => RunnerMesh.Build(.036f, .016f)),
        Middle = Growing(() => RunnerMesh.Build(.06f, .025f)),
        Far = Growing(RunnerMesh.BuildFar), Gloves = Growing(RunnerMesh.BuildGloves);
    static readonly (float, Func<Mesh?>)[] Simpler = [(4.5f, () => Ready(Middle)), (12, () => Ready(Far))];

    readonly SceneObject _knife = new("Knife") { LocalPosition = new(0, -.07f, .01f), LocalRotation = Compass.Turn(0, 90), LocalScale = new(Stout) };
    readonly SkinnedRenderer _suit, _gloves;
    readonly Trail _trail;
    readonly Beam _halo;

    /// <param name="suit">See <see cref="Suit"/>.</param>
    /// <param name="light">Of his trail, and of the halo that he has far away.</param>
    public RunnerBody(Material suit, Color light) : base("Runner")
    {
        Runner = new() { Body = this };
        _suit = Skin(Near, Simpler, Bones, Figures.Bones.ToBone, 1.4f, suit);
        _gloves = Skin(Gloves, [], Bones, Figures.Bones.ToBone, 1.4f, null, ItemReach);
        _trail = new() { Material = Shining("beam", light), Seconds = .45f, HalfWidth = .09f };
        _halo = new() { From = new(0, -1.8f, 0), To = new(0, 1.8f, 0), HalfWidth = 1.5f, Material = Shining("halo", light) };
        Components.Add([_suit, _gloves, _halo, Runner]);
        Children.Add(Bones);
        Bones[(int)Bone.RightHand].Add(_knife);
        Bones[(int)Bone.Chest].Add(_trail);
    }

    public Runner Runner { get; }
    internal SceneObject[] Bones { get; } = [.. Enum.GetNames<Bone>().Select(name => new SceneObject(name))];

    /// <summary>Black lacquer with lines of light.</summary>
    /// <param name="light">Without one they glow in the colour of the stage.</param>
    public static Material Suit(Color color, Color? light = null)
    {
        var suit = new Material(new("object", "runner")) { Name = "Runner" };
        suit.Set("suitColor", color);
        if (light is { } own) suit.Set("_GlowColor", own);
        return suit;
    }

    static Material Shining(string shader, Color color)
    {
        var light = new Material(new("flat", shader)) { TwoSided = true, Blend = Blend.Add };
        light.Set("lightColor", color);
        light.Set("fade", 1f);
        return light;
    }

    /// <summary>The same body on the limbs of somebody who falls.</summary>
    public static SkinnedRenderer Limp(IReadOnlyList<SceneObject> limbs, Material suit)
    {
        var bones = Enum.GetValues<Bone>().Select(bone => Array.FindIndex(Ragdoll.Person, l => l.Name == Figures.Bones.Limb(bone))).ToArray();
        return Skin(
            Near, Simpler,
            [.. bones.Select(i => limbs[i])],
            [
                .. bones.Select((limb, bone) =>
                    Figures.Bones.ToBone[bone] * Matrix4x4.CreateTranslation(Figures.Bones.Standing[bone] - Ragdoll.Person[limb].Middle)),
            ],
            float.PositiveInfinity, suit);
    }

    static SkinnedRenderer Skin(
        Lazy<Task<Mesh>> near, (float, Func<Mesh?>)[] far, SceneObject[] bones, Matrix4x4[] toBone,
        float radius, Material? material, float reach = float.PositiveInfinity) =>
        new() { MeshSource = () => Ready(near), FarMeshes = far, Bones = bones, ToBone = toBone, Radius = radius, Material = material, Reach = reach };

    /// <summary>Bodies grow aside, which takes a moment. Whoever knows that somebody will be seen soon lets them begin.</summary>
    public static void Grow() => _ = (Near.Value, Middle.Value, Far.Value, Gloves.Value);

    static Lazy<Task<Mesh>> Growing(Func<Mesh> build) => new(() => Task.Run(build));
    static Mesh? Ready(Lazy<Task<Mesh>> mesh) => mesh.Value.IsCompletedSuccessfully ? mesh.Value.Result : null;

    public void Wear(Material? gloves) => _gloves.Material = gloves;

    /// <param name="blade">Its form, one of data/items/blades.jsonc.</param>
    public void Hold(string blade, Material? material)
    {
        foreach (var part in _knife.Children.ToArray()) part.Destroy();
        foreach (string part in (string[])["Blade", "Handle"])
        {
            var piece = AssetCatalogue.All.Find<SceneObject>($"Knives/{blade}/{part}")!();
            (piece.Get<MeshRenderer>()!.Material, piece.Get<MeshRenderer>()!.Reach) = (material, ItemReach);
            _knife.Add(piece);
        }
    }

    /// <summary>
    /// The faster he is, the brighter his trail. Far away his body is only a few dots, and the halo shows him. Nobody sees him from inside:
    /// where runs begin and end all stand in one another.
    /// </summary>
    internal void Shine(float speed)
    {
        _trail.Material.Set("halo", TrailLight * Math.Clamp((speed - TrailFrom) / TrailFull, 0, 1));
        float away = Camera.Main is { } eyes ? Vector3.Distance(eyes.Object.Position, Position) : 0;
        _suit.Enabled = _gloves.Enabled = _trail.Enabled = away > Inside;
        if (_knife.ActiveSelf != _suit.Enabled) _knife.SetActive(_suit.Enabled);
        _halo.Enabled = away > HaloFrom;
        _halo.Material.Set("halo", HaloLight * Math.Clamp(away / HaloFrom - 1, 0, 1));
    }
}
