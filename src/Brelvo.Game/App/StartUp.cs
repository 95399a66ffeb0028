using System.Collections;

namespace Brelvo.Game.App;

/// <summary>
/// What a scene starts, written as a list in the order in which it happens. A step may name what it starts:
/// <c>(QuestManager quests) => quests.Initialize()</c> finds it in the scene.
/// </summary>
public sealed class StartUp : IEnumerable
{
    readonly List<Func<CancellationToken, Task>> _steps = [];

    /// <summary>Between two groups the loading screen gets a frame.</summary>
    public static Task Frame(CancellationToken life) => MainThread.NextFrame(life);

    public void Add(Func<CancellationToken, Task> step) => _steps.Add(step);
    public void Add(Func<Task> step) => _steps.Add(life => step().WaitAsync(life));
    public void Add(Action step) => Add(() => { step(); return Task.CompletedTask; });
    public void Add<T>(Func<T, Task> step) where T : Component => Add(() => step(Find<T>()));
    public void Add<T>(Action<T> step) where T : Component => Add(() => step(Find<T>()));

    static T Find<T>() where T : Component => Scenes.Find<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name} to start.");

    /// <summary>For a scene that is worth nothing without any one of its steps: the first that fails ends the start.</summary>
    public async Task Run(CancellationToken life) { foreach (var step in _steps) await step(life); }

    /// <summary>For a scene that must come in any case: a step that fails is logged, and the others follow.</summary>
    public async Task RunAll(CancellationToken life)
    {
        foreach (var step in _steps)
            try { await step(life); }
            catch (Exception error) when (!life.IsCancellationRequested) { Log.Unhandled("the start of a scene", error); }
    }

    IEnumerator IEnumerable.GetEnumerator() => _steps.GetEnumerator();
}
