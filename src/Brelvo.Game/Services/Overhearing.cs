using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>
/// How services hear of the game, like achievements, analytics and the cloud: after everybody else, and each alone. What fails
/// in one of them is logged and costs the player nothing. Who counts wins hangs in the game scene: the run's end is told to
/// nobody beyond it.
/// </summary>
static class Overhearing
{
    public static void Overhear(this Component service, GameEvent happening, Action handler) =>
        service.Listen(happening, () => Alone(service, handler), Turn.Service);

    public static void Overhear<T>(this Component service, GameEvent<T> happening, Action<T> handler) =>
        service.Listen(happening, told => Alone(service, () => handler(told)), Turn.Service);

    public static void Overhear<T1, T2>(this Component service, GameEvent<T1, T2> happening, Action<T1, T2> handler) =>
        service.Listen(happening, (a, b) => Alone(service, () => handler(a, b)), Turn.Service);

    public static void Overhear<T1, T2, T3, T4>(this Component service, GameEvent<T1, T2, T3, T4> happening, Action<T1, T2, T3, T4> handler) =>
        service.Listen(happening, (a, b, c, d) => Alone(service, () => handler(a, b, c, d)), Turn.Service);

    static void Alone(Component service, Action handler)
    {
        try { handler(); }
        catch (Exception error) { Log.Unhandled(service.ToString(), error); }
    }
}
