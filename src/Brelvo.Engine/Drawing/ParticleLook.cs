namespace Brelvo.Engine.Drawing;

/// <summary>A number between two.</summary>
public readonly record struct FromTo(float From, float To)
{
    public float Pick(Random random) => From + (To - From) * random.NextSingle();
}

/// <summary>How sparks, motes or splinters are born, fly and fade, as designers write it.</summary>
public sealed record ParticleLook
{
    /// <summary>How many come at once at the start, and how many each second while <see cref="Seconds"/> last.</summary>
    public int Burst { get; init; }
    public float PerSecond { get; init; }
    public float Seconds { get; init; }
    public FromTo Life { get; init; } = new(0.3f, 0.6f);

    /// <summary>They leave along this direction of the object, within so many degrees of it.</summary>
    public Vector3 Direction { get; init; } = Vector3.UnitY;
    public float Spread { get; init; } = 180;
    public FromTo Speed { get; init; } = new(1, 3);
    /// <summary>They are born within this distance of the object.</summary>
    public float Around { get; init; }
    public float Gravity { get; init; }
    /// <summary>Share of the speed that air takes in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Half width in metres, at birth and at death.</summary>
    public FromTo Size { get; init; } = new(0.02f, 0);
    /// <summary>Seconds of their way that they are drawn over: sparks are threads, motes are round.</summary>
    public float Trail { get; init; }

    public Color Color { get; init; } = Color.White;
    /// <summary>Takes the colour of the stage instead.</summary>
    public bool Glows { get; init; }
}
