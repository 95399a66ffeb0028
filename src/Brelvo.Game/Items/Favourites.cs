namespace Brelvo.Game.Items;

/// <summary>Things that the player wants to find first. Items, cases and patterns have a list each, in the save.</summary>
public static class Favourites
{
    /// <summary>Marks one, or takes its mark away. Who turns it tells the lists.</summary>
    public static void Turn(List<int> favourites, int id)
    {
        bool isOne = !favourites.Remove(id);
        if (isOne) favourites.Add(id);
        SoundPlayer.InstanceOrNone?.Switched(isOne);
    }
}
