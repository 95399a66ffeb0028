using Brelvo.Network;

namespace Brelvo.Engine.Sessions;

/// <summary>The object stands, relative to its parent, where its owner last put it.</summary>
public sealed class NetworkTransform : NetworkComponent
{
    [Networked(nameof(Follow))] public Vector3 Place { get; private set; }

    protected override void OnSpawned() { if (IsMine) Place = Object.LocalPosition; }

    public void Teleport(Vector3 position)
    {
        Object.Position = position;
        Place = Object.LocalPosition;
    }

    void Follow() { if (!IsMine) Object.LocalPosition = Place; }
}
