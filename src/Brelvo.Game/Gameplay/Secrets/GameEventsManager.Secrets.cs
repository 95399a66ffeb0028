/*
 * Announces collected keys, requests for a secret's key view, and collected secrets by their id.
 * Callers use the methods, which raise the matching events for whoever listens.
 */
using Brelvo.Game.Gameplay.Secrets;

namespace Brelvo.Game.Core;

/// <summary>Keys and secrets.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent OnCollectKey = new();
    public static void CollectKey() => OnCollectKey.Raise();
    public static readonly GameEvent<SecretWithKeysOpen> OnSpawnKey3dView = new();
    public static void SpawnKey3dView(SecretWithKeysOpen secret) => OnSpawnKey3dView.Raise(secret);
    public static readonly GameEvent<string> OnSecretCollected = new();
    public static void CollectSecret(string id) => OnSecretCollected.Raise(id);
    /// <summary>
    /// Raised on its own: CollectSecret doesn't trigger it, so the caller decides what counts as
    /// first.
    /// </summary>
    public static readonly GameEvent<string> OnFirstSecretCollected = new();
    public static void FirstCollectSecret(string id) => OnFirstSecretCollected.Raise(id);
}
