/*
 * Starts a session server and two players in one program and follows one shared object from its
 * spawn, through a scene change, to its end. Player() builds a runner for the port the server
 * listens on, so the server has to be started first. The Lantern records what it knew when it
 * woke, which lets the test tell state that arrived with the spawn from state that came later.
 */
using Brelvo.Engine.Sessions;
using Brelvo.Network;
using Brelvo.Network.Server;

namespace Brelvo.Tests;

/// <summary>Scene objects that two players share; both play in this program.</summary>
public sealed class NetworkComponentTests : Fresh, IDisposable
{
    /// <summary>
    /// Port 0 asks for a free port; Player() reads the real one from the server.
    /// </summary>
    readonly SessionServer _server = new(new() { Port = 0 });

    public void Dispose() => _server.Dispose();

    class Lantern : NetworkComponent
    {
        public int LightWhenAwake;
        [Networked] public int Light { get; set; }
        protected override void OnAwake() => LightWhenAwake = Light;
        /// <summary>
        /// The owner alone writes 7, so a 7 in the other player's copy has travelled through the
        /// server.
        /// </summary>
        protected override void OnSpawned() { if (IsMine) Light = 7; }
    }

    SessionRunner Player()
    {
        var runner = Live(new SessionRunner
        {
            Templates = ["Lantern"], SingleTemplates = ["Lantern"], Regions = new([new("home", "127.0.0.1", _server.Port)]),
        });
        runner.Session.Start(new());
        return runner;
    }

    [Fact]
    public void A_shared_object_outlives_scenes_but_not_its_owner()
    {
        AssetCatalogue.All = new();
        AssetCatalogue.All.AddTemplate("Lantern", () => new("Lantern") { Components = { new Lantern(), new NetworkTransform() } });
        AssetCatalogue.All.AddTemplate("Door", () => new("Door") { Components = { new Lantern() } });
        Assert.True(_server.Start());
        SessionRunner a = Player(), b = Player();
        Until(() => a.Session.Players.Count == 2 && b.Session.Players.Count == 2);

        var lantern = a.Session.Spawn("Lantern", new(1, 2, 3), Quaternion.Identity);
        ((NetworkTransform)lantern.Parts[1]).Teleport(new(4, 5, 6));
        Assert.Throws<ArgumentException>(() => a.Session.Spawn("Door", default, default)); // isn't meant for sessions
        Assert.Throws<ArgumentException>(() => a.Session.Spawn("Lantern", default, default)); // he has one
        Until(() => b.Session.Objects.Count == 1);
        var copy = (Lantern)b.Session.Find(lantern.Id)!.Parts[0];
        // LightWhenAwake is 7 because the copy gets its values before OnAwake. Its position is the
        // teleport's, not the spawn's 1, 2, 3.
        Assert.Equal((7, 7, new(4, 5, 6)), (copy.LightWhenAwake, copy.Light, copy.Object.Position));

        Scenes.Open(new Scene("race"));
        Frames(2);
        Assert.False(copy.IsDestroyed);

        var left = a.Shutdown();
        Until(() => left.IsCompleted && copy.IsDestroyed);
        Assert.True(((Lantern)lantern.Parts[0]).IsDestroyed);
        Assert.Equal([], Errors);
    }
}
