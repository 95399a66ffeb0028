namespace Brelvo.Game.App.Input;

/// <summary>Shakes the device in the player's hand. Desktop computers have nothing to shake, so there it does nothing.</summary>
public static class Vibration
{
    public static void Vibrate(int milliseconds) { }
}
