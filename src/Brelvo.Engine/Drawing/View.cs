namespace Brelvo.Engine.Drawing;

/// <summary>A camera's place and axes in one frame, and what it can see.</summary>
public readonly struct View
{
    public readonly Vector3 Eye, Right, Up, Forward;
    /// <summary>Half the picture's size one metre ahead.</summary>
    public readonly float Wide, Tall;
    public readonly float Near, Far;

    public View(Vector3 eye, Quaternion rotation, float fieldOfView, float aspect, float near, float far)
    {
        Eye = eye;
        Right = Vector3.Transform(Vector3.UnitX, rotation);
        Up = Vector3.Transform(Vector3.UnitY, rotation);
        Forward = Vector3.Transform(Vector3.UnitZ, rotation);
        Tall = MathF.Tan(fieldOfView * MathF.PI / 360) * 3 / 4;
        Wide = Tall * aspect;
        (Near, Far) = (near, far);
    }

    public bool Sees(in Sphere thing)
    {
        var away = thing.Center - Eye;
        float ahead = Vector3.Dot(away, Forward);
        return ahead > -thing.Radius && ahead < Far + thing.Radius
            && MathF.Abs(Vector3.Dot(away, Right)) < ahead * Wide + thing.Radius * MathF.Sqrt(1 + Wide * Wide)
            && MathF.Abs(Vector3.Dot(away, Up)) < ahead * Tall + thing.Radius * MathF.Sqrt(1 + Tall * Tall);
    }

    /// <summary>Turns what lies around the eye so that x is right, y up and z ahead.</summary>
    public Matrix4x4 Turned => new(Right.X, Up.X, Forward.X, 0, Right.Y, Up.Y, Forward.Y, 0, Right.Z, Up.Z, Forward.Z, 0, 0, 0, 0, 1);

    /// <summary>From there to the picture, as a graphics card wants it: -1 to 1 on all axes.</summary>
    public Matrix4x4 Projection => new(
        1 / Wide, 0, 0, 0, 0, 1 / Tall, 0, 0, 0, 0, (Far + Near) / (Far - Near), 1, 0, 0, -2 * Far * Near / (Far - Near), 0);

    /// <summary>Where what lies this far away from the eye is seen: 0 to 1 from the picture's lower left, and metres ahead (negative behind).</summary>
    public Vector3 OnPicture(Vector3 away)
    {
        float ahead = Vector3.Dot(away, Forward), scale = 0.5f / (MathF.Abs(ahead) + 1e-9f);
        return new(0.5f + Vector3.Dot(away, Right) / Wide * scale, 0.5f + Vector3.Dot(away, Up) / Tall * scale, ahead);
    }

    /// <summary>The direction that leads through a point of the picture, 0 to 1 from the lower left.</summary>
    public Vector3 Through(Vector2 point) =>
        Vector3.Normalize(Forward + Right * (point.X * 2 - 1) * Wide + Up * (point.Y * 2 - 1) * Tall);
}
