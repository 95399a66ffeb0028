namespace Brelvo.Game.App.Loading;

/// <summary>The open connection to the other players of a session.</summary>
public interface INetworkRunner
{
    /// <summary>Leaves the session and drops the connection; done when the others know.</summary>
    Task Shutdown();
}
