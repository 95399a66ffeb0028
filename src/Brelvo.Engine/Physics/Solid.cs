namespace Brelvo.Engine.Physics;

/// <summary>One triangle in the world with its outward normal, and the edges and corners that are its to test.</summary>
readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C, Vector3 Normal, byte Owns);

/// <summary>
/// A collider's body as it stands in the world. It has either faces, or is round: everything within
/// <see cref="Radius"/> of its one or two corners.
/// </summary>
sealed class Solid
{
    public Vector3[] Corners = [];
    public Triangle[] Faces = [];
    public float Radius;
    public Vector3 Min, Max, Centre;
    public bool IsShell;
    /// <summary>Changes whenever the body moves.</summary>
    public int Version;

    // Only meshes have so many triangles that looking at each would take long.
    BoxList? _parts;
    static List<int> _found = [];

    public void Place(Form form, in Matrix4x4 pose)
    {
        (IsShell, Radius) = (form.IsShell, 0);
        // The triangles of a mesh are asked one by one, so each has corners of its own.
        int corners = IsShell ? form.Faces.Length * 3 : form.Corners.Length;
        if (Corners.Length != corners) Corners = new Vector3[corners];
        if (Faces.Length != form.Faces.Length) Faces = new Triangle[form.Faces.Length];
        for (int i = 0; i < corners; i++) Corners[i] = Vector3.Transform(form.Corners[IsShell ? form.Faces[i / 3][i % 3] : i], pose);
        Measure();
        for (int i = 0; i < Faces.Length; i++)
        {
            var face = form.Faces[i];
            var (a, b, c) = IsShell ? (Corners[i * 3], Corners[i * 3 + 1], Corners[i * 3 + 2]) : (Corners[face.A], Corners[face.B], Corners[face.C]);
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            Faces[i] = new(a, b, c, !IsShell && Vector3.Dot(normal, a - Centre) < 0 ? -normal : normal, face.Owns);
        }
        if (IsShell) SortParts();
    }

    public void PlaceRound(Vector3 a, Vector3 b, float radius)
    {
        if (Corners.Length != 2) Corners = new Vector3[2];
        (Corners[0], Corners[1], Radius) = (a, b, radius);
        Measure();
    }

    void Measure()
    {
        Version++;
        (Min, Max, Centre) = (Corners[0], Corners[0], default);
        foreach (var corner in Corners) (Min, Max, Centre) = (Vector3.Min(Min, corner), Vector3.Max(Max, corner), Centre + corner);
        (Min, Max, Centre) = (Min - new Vector3(Radius), Max + new Vector3(Radius), Centre / Corners.Length);
    }

    void SortParts()
    {
        _parts = new();
        foreach (var f in Faces) _parts.Add(Vector3.Min(Vector3.Min(f.A, f.B), f.C), Vector3.Max(Vector3.Max(f.A, f.B), f.C));
    }

    /// <summary>Whether another body, measured from this place, touches it.</summary>
    public bool Touches(in Hull body, Vector3 from)
    {
        if (!IsShell) return Hull.Touch(body, new(this, from));
        var (min, max) = body.Room;
        foreach (int i in FacesIn(from + min, from + max)) if (Hull.Touch(body, Part(i, from))) return true;
        return false;
    }

    /// <summary>One triangle of a mesh alone.</summary>
    public Hull Part(int face, Vector3 from) => new(Corners, face * 3, 3, (Faces[face].A + Faces[face].B + Faces[face].C) / 3, 0, from);

    /// <summary>The faces of a mesh that lie in a box; the list is good until the next question.</summary>
    public List<int> FacesIn(Vector3 min, Vector3 max)
    {
        _found.Clear();
        _parts!.Find(min, max, _found);
        return _found;
    }
}
