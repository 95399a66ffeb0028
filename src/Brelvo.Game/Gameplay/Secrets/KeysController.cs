/*
 * Keeps the count of taken keys and passes it to the locks. A lock announces itself through
 * OnSpawnKey3dView and gets the present count at once; every later change, be it a key, a restart
 * or a return to a checkpoint, goes through Count, which updates all known locks.
 */
namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>Counts the keys that the player has taken in this run, and tells the locks.</summary>
public sealed class KeysController : MonoSingleton<KeysController>, ISavedState
{
    readonly List<SecretWithKeysOpen> _keys3dViews = [];
    int? _collectedKeysSaved;

    /// <summary>How many the level holds.</summary>
    public int TotalKeys { get; private set; }
    public int CollectedKeys { get; private set; }

    protected override void OnEnable()
    {
        _keys3dViews.Clear();
        Listen(GameEventsManager.OnSpawnKey3dView, AddKey3dView);
        Listen(GameEventsManager.OnCreatedCheckpoint, SaveStateCheckpoint);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
    }

    /// <summary>Once the level stands.</summary>
    public void Initialize(int totalKeys)
    {
        Listen(GameEventsManager.OnRestart, ResetKeys);
        Listen(GameEventsManager.OnCollectKey, AddKey);
        // Must be set before Count: a lock that needs all keys compares with the total, and 0 of 0
        // would open it.
        TotalKeys = totalKeys;
        Count(0);
    }

    void AddKey() => Count(CollectedKeys + 1);
    void ResetKeys() => Count(0);

    void AddKey3dView(SecretWithKeysOpen opened)
    {
        _keys3dViews.Add(opened);
        opened.UpdateKeys(CollectedKeys, TotalKeys);
    }

    public void SaveStateCheckpoint() => _collectedKeysSaved = CollectedKeys;
    /// <summary>
    /// With no checkpoint made yet, the count stays as it is.
    /// </summary>
    public void LoadStateCheckpoint() { if (_collectedKeysSaved is { } saved) Count(saved); }

    void Count(int collected)
    {
        CollectedKeys = collected;
        foreach (var opened in _keys3dViews) opened.OrNone()?.UpdateKeys(collected, TotalKeys);
    }
}
