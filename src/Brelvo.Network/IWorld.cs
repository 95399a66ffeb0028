namespace Brelvo.Network;

/// <summary>Gives the objects of a session their bodies.</summary>
public interface IWorld
{
    /// <summary>
    /// Builds what the template's name stands for, and answers its networked parts, on every computer in the same order. The name
    /// may come from a stranger: build only what is meant for sessions.
    /// </summary>
    IReadOnlyList<INetworked> Build(string template, int owner, Vector3 position, Quaternion rotation);

    /// <summary>The object enters the world. Its parts know their values by now.</summary>
    void Add(NetworkObject thing);
    void Remove(NetworkObject thing);

    /// <summary>An error in a method that the session called. It ended that call alone.</summary>
    void Failed(string where, Exception error);
}
