using System.Reflection;
using System.Runtime.Loader;
using Brelvo.Game.Level;
using Brelvo.Game.Menu;
using Brelvo.Game.Setup;

namespace Brelvo.Tests;

/// <summary>
/// A whole game beside the others of this process, with a copy of the code and of all its static state. What is done in it must
/// take nothing from outside; plain values come back.
/// </summary>
sealed class SeparateGame : AssemblyLoadContext
{
    readonly Assembly _code;

    public SeparateGame() => _code = LoadFromAssemblyPath(typeof(SeparateGame).Assembly.Location);

    protected override Assembly? Load(AssemblyName name) =>
        name.Name!.StartsWith("Brelvo") ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;

    public void Do(Action deed) => Inside(deed);
    public T Ask<T>(Func<T> question) => (T)Inside(question)!;

    // The same lambda in this game's copy of the code.
    object? Inside(Delegate deed)
    {
        if (deed.Target?.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).Length > 0)
            throw new ArgumentException("It takes something from outside.");
        var method = _code.ManifestModule.ResolveMethod(deed.Method.MetadataToken)!;
        return method.Invoke(method.IsStatic ? null : Activator.CreateInstance(method.DeclaringType!, true), null);
    }
}

public class SeparateGameTests
{
    static void Frame() { FrameLoop.Run(1 / 60f); FrameLoop.End(); }

    [Fact]
    public void Two_players_run_in_one_process_and_know_nothing_of_each_other()
    {
        SeparateGame newcomer = new(), other = new();
        newcomer.Do(() => GameProgram.Start(null));
        other.Do(() =>
        {
            SaveManager.OnBeforeDatabaseLoaded.Add(() => { SaveManager.COMPLETED_LEVELS.Add(1); SaveManager.TUTORIALS_COMPLETED.Add("goals"); });
            GameProgram.Start(null);
        });
        // Side by side
        for (int i = 0; i < 600 && !(newcomer.Ask(() => Play.IsOn) && other.Ask(() => MenuController.InstanceOrNone is { IsLoaded: true })); i++)
        {
            newcomer.Do(() => { Frame(); if (GameProcess.InstanceOrNone is { IsIntro: true }) GameEventsManager.SkipIntro(); });
            other.Do(Frame);
        }
        newcomer.Do(() => CurrencyWallet.EarnCurrency("test", 7, false));
        Assert.Equal((SceneNames.Gameplay, 5007L, 0), newcomer.Ask(() => (Scenes.Current.Name, SaveManager.CURRENCY_LONG, Log.Errors)));
        Assert.Equal((SceneNames.Menu, 5000L, 0), other.Ask(() => (Scenes.Current.Name, SaveManager.CURRENCY_LONG, Log.Errors)));
    }
}
