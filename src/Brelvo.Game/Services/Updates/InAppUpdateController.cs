namespace Brelvo.Game.Services.Updates;

/// <summary>Asks the store for a newer version whenever the menu has stood for a while, and brings it if the player agrees.</summary>
public sealed class InAppUpdateController : Component
{
    const double SecondsBeforeCheck = 5;

    protected override void OnEnable()
    {
        SaveManager.WhenLoaded(this, () => Run(CheckForUpdate));
        Listen(MenuEventsManager.OnStartAppUpdate, StartUpdate);
    }

    static async Task CheckForUpdate(CancellationToken life)
    {
        await MainThread.RealSeconds(SecondsBeforeCheck, life);
        if (StoreUpdates.Available != "") MenuWindowsLoader.Offer(() => MenuWindowsLoader.Open<InAppUpdateView>(), asks: true);
    }

    void StartUpdate() => Run(async life =>
    {
        var window = MenuWindowsLoader.Load<InAppUpdateView>();
        window.End(await StoreUpdates.Download(window.UpdateLoader, life));
    });
}
