namespace Brelvo.Engine.Physics;

/// <summary>
/// An upright capsule moved along a straight line, and what it meets first. The capsule is a sphere plus a vertical
/// segment, so the sphere is swept against everything stretched by that segment. Without a segment it is a sphere,
/// without a radius too it is a ray.
/// </summary>
struct CapsuleSweep(Vector3 from, Vector3 move, float radius, float halfSegment)
{
    /// <summary>The share of the way that is free.</summary>
    public float Time = 1;
    public Vector3 Normal;
    public Collider? Hit;
    /// <summary>How far out the capsule has to come to go on along the normal's face.</summary>
    public float Lift;

    public readonly Vector3 From = from, Move = move;
    readonly Vector3 _up = new(0, halfSegment, 0);
    float _reach;
    bool _bothSides;

    public void Against(Collider collider)
    {
        var solid = collider.Solid;
        float before = Time;
        (_reach, _bothSides) = (radius + solid.Radius, solid.IsShell);
        if (solid.Faces.Length == 0) Round(solid.Corners[0], solid.Corners[1]);
        else if (solid.IsShell) foreach (int i in Near(solid)) Against(in solid.Faces[i]);
        else foreach (ref readonly var face in solid.Faces.AsSpan()) Against(in face);

        if (Time >= before) return;
        Hit = collider;
        if (radius > 0) SnapToFace(solid);
    }

    readonly List<int> Near(Solid mesh)
    {
        var room = new Vector3(radius, radius + halfSegment, radius);
        return mesh.FacesIn(Vector3.Min(From, From + Move) - room, Vector3.Max(From, From + Move) + room);
    }

    // Beside a flush seam the nearest feature can be the seam's edge, whose normal is a fraction of a degree off.
    // Such a normal throws a fast player off the surface; the face's own normal does not.
    void SnapToFace(Solid solid)
    {
        const float Same = .9995f;
        var (best, own) = (Same, Normal);
        Lift = 0;
        if (solid.IsShell) foreach (int i in Near(solid)) Snap(solid.Faces[i].Normal * MathF.Sign(Vector3.Dot(solid.Faces[i].Normal, own)), own, ref best);
        else foreach (ref readonly var face in solid.Faces.AsSpan()) Snap(face.Normal, own, ref best);
        if (best == Same && !solid.IsShell) StepOnto(solid);
    }

    // Where a surface bends, its next piece begins with an edge that stands a few millimetres proud. Nobody runs into that:
    // the way goes on along the face behind the edge. A face that lies across the way is a front and stops him.
    void StepOnto(Solid solid)
    {
        const float Highest = .02f, Alike = .96f; // an edge so high turns a capsule's normal by 16 degrees
        float across = -Move.Length() / 2;
        foreach (ref readonly var face in solid.Faces.AsSpan())
        {
            if (Vector3.Dot(face.Normal, Normal) < Alike || Vector3.Dot(face.Normal, Move) < across) continue;
            float deep = radius + halfSegment * MathF.Abs(face.Normal.Y) - Vector3.Dot(From + Move * Time - face.A, face.Normal);
            if (deep > Highest) continue;
            (Normal, Lift) = (face.Normal, MathF.Max(deep, 0));
            return;
        }
    }

    void Snap(Vector3 face, Vector3 own, ref float best)
    {
        if (Vector3.Dot(face, own) is var likeness && likeness > best) (best, Normal) = (likeness, face);
    }

    void Round(Vector3 a, Vector3 b)
    {
        Edge(a, b);
        if (halfSegment <= 0) return;
        Bar(a - _up, a + _up);
        Bar(b - _up, b + _up);
    }

    void Against(in Triangle t)
    {
        Face(t.A + _up, t.B + _up, t.C + _up, t.Normal, false, _bothSides);
        if (halfSegment > 0) Face(t.A - _up, t.B - _up, t.C - _up, t.Normal, false, _bothSides);
        if (_reach <= 0 || t.Owns == 0) return;
        if ((t.Owns & 1) != 0) Edge(t.A, t.B);
        if ((t.Owns & 2) != 0) Edge(t.B, t.C);
        if ((t.Owns & 4) != 0) Edge(t.C, t.A);
        if (halfSegment <= 0) return;
        if ((t.Owns & 8) != 0) Bar(t.A - _up, t.A + _up);
        if ((t.Owns & 16) != 0) Bar(t.B - _up, t.B + _up);
        if ((t.Owns & 32) != 0) Bar(t.C - _up, t.C + _up);
    }

    void Edge(Vector3 a, Vector3 b)
    {
        Bar(a + _up, b + _up);
        if (halfSegment <= 0) return;
        Bar(a - _up, b - _up);
        var side = new Vector3(b.Z - a.Z, 0, a.X - b.X);
        if (side.LengthSquared() > 1e-10f) Face(a - _up, b - _up, a + _up, Vector3.Normalize(side), true, true);
    }

    // Sphere against the flat part of a triangle, or of a parallelogram.
    void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 n, bool parallelogram, bool bothSides)
    {
        const float Rim = -1e-5f; // so that a ray can't slip through between two triangles
        float gap = Vector3.Dot(From - a, n);
        if (gap < 0)
        {
            if (!bothSides) return;
            (gap, n) = (-gap, -n);
        }
        float approach = -Vector3.Dot(Move, n);
        if (approach <= 1e-7f) return;
        float time = MathF.Max((gap - _reach) / approach, 0);
        if (time >= Time) return;
        Vector3 q = From + Move * time - a, e0 = b - a, e1 = c - a;
        float d00 = Vector3.Dot(e0, e0), d01 = Vector3.Dot(e0, e1), d11 = Vector3.Dot(e1, e1), d20 = Vector3.Dot(q, e0), d21 = Vector3.Dot(q, e1);
        float det = d00 * d11 - d01 * d01, x = (d11 * d20 - d01 * d21) / det, y = (d00 * d21 - d01 * d20) / det;
        if (!(x >= Rim && y >= Rim && (parallelogram ? x <= 1 && y <= 1 : x + y <= 1 - Rim))) return;
        (Time, Normal) = (time, n);
    }

    // Sphere against a segment: a ray against a capsule round it.
    void Bar(Vector3 a, Vector3 b)
    {
        Vector3 e = b - a, ap = From - a;
        float length = e.Length();
        if (length < 1e-6f) { Ball(a); return; }
        e /= length;
        float me = Vector3.Dot(Move, e), pe = Vector3.Dot(ap, e);
        Vector3 m = Move - e * me, p = ap - e * pe;
        float qa = Vector3.Dot(m, m), qb = Vector3.Dot(p, m), qc = Vector3.Dot(p, p) - _reach * _reach;
        if (qa <= 1e-9f) { Ball(me > 0 ? a : b); return; }
        float root = qb * qb - qa * qc;
        if (root < 0) return;
        float time = (-qb - MathF.Sqrt(root)) / qa;
        if (time > Time) return;
        float along = pe + MathF.Max(time, 0) * me;
        if (along < 0) Ball(a);
        else if (along > length) Ball(b);
        else Touch(a + e * along, time, qc <= 0);
    }

    void Ball(Vector3 centre)
    {
        var p = From - centre;
        float qa = Vector3.Dot(Move, Move), qb = Vector3.Dot(p, Move), qc = Vector3.Dot(p, p) - _reach * _reach, root = qb * qb - qa * qc;
        if (root >= 0 && qb < 0) Touch(centre, (-qb - MathF.Sqrt(root)) / qa, qc <= 0);
    }

    void Touch(Vector3 feature, float time, bool inside)
    {
        if (time < 0 && !inside) return;
        time = MathF.Max(time, 0);
        if (time > Time - 1e-5f) return; // a tie goes to the face that was tested first
        var n = Vector3.Normalize(From + Move * time - feature);
        if (Vector3.Dot(n, Move) < -1e-7f) (Time, Normal) = (time, n);
    }
}
