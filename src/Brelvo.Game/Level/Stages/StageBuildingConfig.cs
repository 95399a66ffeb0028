using Brelvo.Game.Gameplay.MoneyCases;

namespace Brelvo.Game.Level.Stages;

/// <summary>A branch that is built anew for every piece. Its sample, which never lives, tells kind and tag beforehand.</summary>
public sealed class PieceTemplate<T>(Func<SceneObject> build) where T : Component
{
    readonly Lazy<T> _sample = new(() => build().Get<T>()!);

    public T Sample => _sample.Value;
    public string Tag => Sample.Object.Tag;

    public T Instantiate(SceneObject parent) => parent.Add(build()).Get<T>()!;
}

/// <summary>What the records of all stages are built from. Within each list every kind has one template.</summary>
public sealed class StageBuildingConfig
{
    public PieceTemplate<TransitionEffects>? TransitionPrefab { get; init; }
    public PieceTemplate<MoneyCase>? MoneyCasePrefab { get; init; }
    public IReadOnlyList<PieceTemplate<Platform>?> PlatformPrefabs { get; init; } = [];
    public IReadOnlyList<PieceTemplate<ObstacleBuild>?> ObstaclePrefabs { get; init; } = [];
    public IReadOnlyList<PieceTemplate<StageWallBuild>?> WallPrefabs { get; init; } = [];
}
