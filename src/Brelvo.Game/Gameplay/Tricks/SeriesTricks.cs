using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>The same thing done again and again, with little time in between.</summary>
public abstract class SeriesTrick : Trick
{
    public int _countForComplete = 1;
    /// <summary>Seconds after which the chain is broken.</summary>
    public float _delayToContinue;

    int _count;
    float _time;

    private protected void Count()
    {
        _count++;
        _time = 0;
        if (_count >= _countForComplete) Credit();
    }

    public override void UpdateTrickState()
    {
        _time += Clock.Delta;
        if (IsCompleted && _time > _delayToContinue) LoseTrick();
    }

    public override void LoseTrick()
    {
        base.LoseTrick();
        _count = 0;
    }
}

/// <summary>Breaks money cases in a row.</summary>
public sealed class TrickDestroyBonuses : SeriesTrick
{
    protected override void OnEnable() => Listen(GameEventsManager.OnMoneyCaseDestroy, _ => Count());
}

/// <summary>Destroys turrets in a row.</summary>
public sealed class TrickDestroyer : SeriesTrick
{
    protected override void OnEnable() => Listen(GameEventsManager.OnDestroyTurret, Count);
}

/// <summary>Lets one push follow the other at speed.</summary>
public sealed class TricksDynamic : SeriesTrick
{
    /// <summary>Share of the highest speed.</summary>
    public float _minSpeedInPercentFromMax;

    protected override void OnEnable() => Listen(GameEventsManager.OnAddedMovementElement, Push);

    void Push(MovementElementState push)
    {
        if (push.dynamicTrick && Speed > _minSpeedInPercentFromMax * Controller.GetFinalCurrentMaxSpeed()) Count();
    }
}

/// <summary>Passes close by what kills. Each obstacle counts once in an attempt.</summary>
public sealed class TrickNearObstacle : SeriesTrick
{
    /// <summary>Nothing counts before the player has been so fast once.</summary>
    public float _minSpeed;
    /// <summary>Seconds between two obstacles, so that one made of several parts is one.</summary>
    public float _delayTrickTrigger;
    /// <summary>Metres around the player that count as close.</summary>
    public float _reach = 5;

    readonly HashSet<int> _obstaclesWasTriggered = [];
    float _sinceTrigger;
    bool _startedGame;

    protected override void OnAwake() =>
        Object.Add(new SceneObject("Near")
        {
            Layer = Object.Layer,
            Components = { new BoxCollider { Size = new(_reach), IsTrigger = true }, new Feeler { Left = Pass } },
        });

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnTeleportToSpawn, LoseTrick);
        Listen(GameEventsManager.OnLose, _obstaclesWasTriggered.Clear);
    }

    void Pass(Collider other)
    {
        if (!_startedGame || _sinceTrigger < _delayTrickTrigger
            || other.Object is not { Tag: Player.Player.Obstacle, IsActive: true } || !_obstaclesWasTriggered.Add(other.Id))
            return;
        _sinceTrigger = 0;
        Count();
    }

    public override void UpdateTrickState()
    {
        base.UpdateTrickState();
        _startedGame |= Speed >= _minSpeed;
        _sinceTrigger += Clock.Delta;
    }

    sealed class Feeler : Component
    {
        public required Action<Collider> Left { get; init; }

        protected override void OnTriggerExit(Collider other) => Left(other);
    }
}
