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

    static void Alone(Component service, Action handler)
    {
        try { handler(); }
        catch (Exception error) { Log.Unhandled(service.ToString(), error); }
    }
}
