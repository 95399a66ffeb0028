using Brelvo.Crowd;
using Brelvo.Network.Server;

// Crowds for the server on which players meet. Each prints what it saw.
//   ./crowd [SESSIONS…]     what ten racers in so many sessions cost
//   ./crowd bad-line        three programs race over a line that loses, delays and mixes up
if (LastingServer.HasServed(args)) return 0;
return args switch
{
    ["bad-line"] => BadLineTry.Run(),
    ["server"] => Programs.Serve(),
    ["game", var port] => Programs.Open(int.Parse(port)),
    ["racer", var port, var name] => BadLineTry.Race(int.Parse(port), name),
    [] => Costs.Measure([1, 10, 100]),
    _ when args.All(a => int.TryParse(a, out int sessions) && sessions > 0) => Costs.Measure(args.Select(int.Parse)),
    _ => Misunderstood(),
};

static int Misunderstood()
{
    Console.Error.WriteLine("./crowd --help says what there is.");
    return 2;
}
