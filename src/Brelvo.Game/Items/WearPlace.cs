namespace Brelvo.Game.Items;

/// <summary>A place where the player wears an item of one kind.</summary>
/// <param name="Name">Its text, where there are several.</param>
/// <param name="Action">What the player chooses to wear something there.</param>
/// <param name="Pays">What is worn here counts in the reward of a win.</param>
public sealed record WearPlace(string Name, string Action, string Sound, Func<int> Now, Action<int> Equip, bool Pays = true)
{
    public SkinInfo Item => ItemsInformationController.Asset.Find(Now())!;

    public void Wear(SkinInfo item)
    {
        Sounds.Play(Sound);
        Equip(item.ID);
    }
}
