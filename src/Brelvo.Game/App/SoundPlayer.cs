namespace Brelvo.Game.App;

/// <summary>The interface's sounds by name. There is nothing to hear yet.</summary>
public class SoundPlayer : MonoSingleton<SoundPlayer>
{
    public void MetalJingle8() { }
}
