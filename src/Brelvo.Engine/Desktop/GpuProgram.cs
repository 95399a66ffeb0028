/*
 * Turns a pair of shader sources into a program on the card and feeds it its values. Of keeps one
 * program for each combination of shader, PlacedBy and Wish, and compiles it on first demand. The
 * constructor finds the uniforms by reading the source text, and Send later looks each one up by
 * name. Call Use before Send and the methods for matrices and bones, since uniforms go to
 * whichever program is on.
 */
using System.Text;
using System.Text.RegularExpressions;
using Brelvo.Engine.Assets;
using Brelvo.Engine.Drawing;
using Brelvo.Engine.Time;
using Raylib_cs;
using Shader = Brelvo.Engine.Drawing.Shader;

namespace Brelvo.Engine.Desktop;

/// <summary>What says where a vertex lies: one place for the whole mesh, a list of places for many equal meshes, or the mesh's bones.</summary>
enum PlacedBy { One, Places, Bones }

/// <summary>What a picture asks of all its shaders.</summary>
[Flags]
enum Wish
{
    None,
    /// <summary>Alpha says that something is there, and not how much it shines.</summary>
    Cover = 1,
    /// <summary>For machines without a graphics card: leave out what costs most.</summary>
    Cheap = 2,
}

/// <summary>
/// A compiled shader. Its sources are files in "data/shaders" that may #include others; the values that they declare as
/// uniforms come from the material, else from the global values, else are 0.
/// </summary>
sealed partial class GpuProgram
{
    const int VertexStage = 0x8B31, FragmentStage = 0x8B30;

    readonly record struct Value(string Name, int Place, int Size, bool IsList);
    readonly record struct Sampler(string Name, int Slot);

    static Dictionary<(Shader, PlacedBy, Wish), GpuProgram> _made = [];
    /// <summary>
    /// The program that Use switched on last. It must be forgotten when other code switches
    /// programs, or Use would wrongly skip the switch.
    /// </summary>
    static GpuProgram? _active;

    readonly uint _id;
    /// <summary>
    /// Each is -1 when the linked program doesn't use that uniform; the card ignores what is sent
    /// there.
    /// </summary>
    readonly int _place, _toPicture, _bones;
    readonly List<Value> _values = [];
    readonly List<Sampler> _samplers = [];
    /// <summary>
    /// Sent for a list that nobody has set, so that the values of the material drawn before don't
    /// linger in the program.
    /// </summary>
    readonly Vector4[] _none = new Vector4[16];

    /// <summary>For many equal things: the first of the attributes that hold each one's place.</summary>
    public int PlaceAttribute { get; }

    public static GpuProgram Of(Shader shader, PlacedBy by = PlacedBy.One, Wish wish = Wish.None) =>
        _made.TryGetValue((shader, by, wish), out var program) ? program : _made[(shader, by, wish)] = new(shader, by, wish);

    GpuProgram(Shader shader, PlacedBy by, Wish wish)
    {
        // These become #defines: the switches "SMOOTH" with PlacedBy.One and Wish.Cheap give
        // SMOOTH, ONE and CHEAP. Cover is no switch but changes the source below.
        string switches = $"{shader.Switches} {by.ToString().ToUpperInvariant()}{(wish.HasFlag(Wish.Cheap) ? " CHEAP" : "")}";
        string vertex = Source(shader.Vertex + ".vs", switches), fragment = Source(shader.Fragment + ".fs", switches);
        // Wraps the shader's own main in a new one that sets alpha last. This needs "void main()"
        // spelled just so and an output named color.
        if (wish.HasFlag(Wish.Cover)) fragment = fragment.Replace("void main()", "void shine()") + "\nvoid main() { shine(); color.a = 1.0; }";
        uint vertexStage = Compile(vertex, VertexStage, shader.Vertex + ".vs"), fragmentStage = Compile(fragment, FragmentStage, shader.Fragment + ".fs");
        _id = Rlgl.LoadShaderProgram(vertexStage, fragmentStage);
        if (_id == 0) throw new InvalidDataException($"The shaders {shader.Vertex}.vs and {shader.Fragment}.fs do not fit together.");
        GraphicsCard.ForgetSource(_id, vertexStage);
        GraphicsCard.ForgetSource(_id, fragmentStage);
        _place = PlaceOf("place");
        _toPicture = PlaceOf("toPicture");
        _bones = PlaceOf("bones");
        PlaceAttribute = by == PlacedBy.Places ? AttributeOf("place") : -1;

        // Add sends slot numbers, which reach only the program that is on.
        Use();
        // Both stages are searched as one text. A uniform declared in both turns up twice, and Add
        // passes over the second.
        foreach (Match match in Uniform().Matches(vertex + fragment)) Add(match.Groups["type"].Value, match.Groups["name"].Value, match.Groups["list"].Success);
    }

    void Add(string type, string name, bool isList)
    {
        int place = PlaceOf(name);
        // The search also finds uniforms that a switch has cut out or that no code reads. The
        // linked program has no place for them.
        if (place < 0 || _values.Any(v => v.Name == name) || _samplers.Any(s => s.Name == name)) return;
        if (type.StartsWith("sampler"))
        {
            // Slots are dealt in order of discovery: 0, 1, 2. The program remembers the number, so
            // it is sent just once.
            int slot = _samplers.Count;
            unsafe { Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1); }
            _samplers.Add(new(name, slot));
        }
        else if (type != "mat4" && place != _bones) _values.Add(new(name, place, type == "float" ? 1 : type[^1] - '0', isList));
    }

    public void Use()
    {
        if (_active == this) return;
        Rlgl.EnableShader(_id);
        _active = this;
    }

    /// <summary>After others have spoken to the card.</summary>
    public static void Forget() => _active = null;

    /// <summary>Sends everything that the shader reads.</summary>
    public unsafe void Send(ShaderValues material)
    {
        foreach (var (name, place, size, isList) in _values)
        {
            if (isList)
            {
                var list = material.GetList(name) ?? ShaderValues.Global.GetList(name) ?? _none;
                fixed (Vector4* data = list) Rlgl.SetUniform(place, data, (int)ShaderUniformDataType.Vec4, list.Length);
                continue;
            }
            if (!material.TryGet(name, out var value)) ShaderValues.Global.TryGet(name, out value);
            // The kinds follow each other from Float to Vec4, so size 3 picks Vec3, and the card
            // reads just the first three numbers of the value.
            Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Float + size - 1, 1);
        }
        foreach (var (name, slot) in _samplers)
        {
            Rlgl.ActiveTextureSlot(slot);
            if ((material.GetTexture(name) ?? ShaderValues.Global.GetTexture(name)) is not { } texture)
            {
                // raylib's default texture is a single white pixel, so a factor read from a
                // missing texture changes nothing.
                Rlgl.EnableTexture(Rlgl.GetTextureIdDefault());
                continue;
            }
            if (texture is CubeTexture { IsComplete: false, Meanwhile: { } other }) texture = other;
            // May upload pixels, which binds textures in this same slot. So it has to come before
            // the texture is enabled.
            var card = GpuTexture.Of(texture);
            // GlowChain.Copy goes by this: it stops refreshing a copy that was not read in this
            // frame or the one before.
            texture.LastSeen = Clock.Frame;
            if (card.IsCube) Rlgl.EnableTextureCubemap(card.Id); else Rlgl.EnableTexture(card.Id);
        }
    }

    /// <param name="place">The object's pose, seen from the eye.</param>
    public unsafe void SendPlace(in Matrix4x4 place)
    {
        var turned = Matrix4x4.Transpose(place); // raylib turns it over again
        Rlgl.SetUniformMatrices(_place, &turned, 1);
    }

    public unsafe void SendBones(Vector4[] rows)
    {
        fixed (Vector4* data = rows) Rlgl.SetUniform(_bones, data, (int)ShaderUniformDataType.Vec4, rows.Length);
    }

    public unsafe void SendToPicture(in Matrix4x4 toPicture)
    {
        // Turned for the same reason as in SendPlace.
        var turned = Matrix4x4.Transpose(toPicture);
        Rlgl.SetUniformMatrices(_toPicture, &turned, 1);
    }

    static string Source(string file, string switches)
    {
        static string Read(string name) => File.ReadAllText(DataFile.PathOf("shaders/" + name));
        // Goes one level deep: an #include inside an included file is not replaced.
        string source = Include().Replace(Read(file), match => Read(match.Groups[1].Value));
        string defines = string.Concat(switches.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(s => $"#define {s}\n"));
        return "#version 330\n" + defines + "#line 1\n" + source;
    }

    static unsafe uint Compile(string source, int stage, string file)
    {
        uint id;
        fixed (byte* text = Text(source)) id = Rlgl.CompileShader((sbyte*)text, stage);
        return id != 0 ? id : throw new InvalidDataException($"The shader {file} does not compile; the lines above say why.");
    }

    unsafe int PlaceOf(string uniform) { fixed (byte* name = Text(uniform)) return Rlgl.GetLocationUniform(_id, (sbyte*)name); }
    unsafe int AttributeOf(string attribute) { fixed (byte* name = Text(attribute)) return Rlgl.GetLocationAttrib(_id, (sbyte*)name); }
    /// <summary>
    /// The card's functions expect C strings, which end with a zero byte.
    /// </summary>
    static byte[] Text(string text) => Encoding.UTF8.GetBytes(text + '\0');

    /// <summary>
    /// Takes one name per declaration: "uniform vec4 rows[4]" gives vec4, rows and a list, but of
    /// "uniform float a, b" just a is found.
    /// </summary>
    [GeneratedRegex(@"uniform\s+(?<type>\w+)\s+(?<name>\w+)\s*(?<list>\[)?")] private static partial Regex Uniform();
    [GeneratedRegex(@"#include ""(.+)""")] private static partial Regex Include();
}
