/*
 * Plays interface sounds by name through Sounds, on direct calls from other code or on events that
 * Init subscribes to. Init also keeps the overall volume in step with the settings, when the save
 * is loaded and when the audio settings change. A control that was used without any sound in that
 * frame gets a default click, which rests on the frame number kept in _heardIn.
 */
using Brelvo.Game.Cases;

namespace Brelvo.Game.App.Sound;

/// <summary>The interface's sounds, and the volume of all sounds.</summary>
public class SoundPlayer : MonoSingleton<SoundPlayer>
{
    public string _openWindow = "Open window", _closeWindow = "Close window", _checkboxOn = "Checkbox on", _checkboxOff = "Checkbox off",
        _click = "Interface click 1", _click2 = "Interface click 2", _buyCase = "Buy case", _metalJingle8 = "Metal Jingle 8";

    /// <summary>
    /// Frame of the latest sound; -1 until one is heard.
    /// </summary>
    int _heardIn = -1;

    protected override void Init()
    {
        // The music waits for its own player, who knows how loud it may be.
        Music.Volume = 0;
        Listen(SaveManager.OnDatabaseLoaded, ChangeVolume);
        Listen(SettingsSetup.OnUpdateAudio, ChangeVolume);
        Listen(CaseStore.OnBuyCase, PlayBuyCase);
        // What has no sound of its own clicks.
        Listen(Sounds.Played, _ => _heardIn = Clock.Frame);
        // Compares frames, so a control's own sound must be reported before OnUsed is raised;
        // otherwise the click is heard as well.
        Listen(Control.OnUsed, () => { if (_heardIn != Clock.Frame) PlayInterfaceClick2(); });
    }

    public void ChangeVolume() => Sounds.Volume = SaveSettingsValues.SOUNDS_VOLUME;

    public void PlayBtOpenWindow() => Sounds.Play(_openWindow);
    public void PlayBtExitWindow() => Sounds.Play(_closeWindow);
    public void PlayCheckBoxOn() => Sounds.Play(_checkboxOn);
    public void Switched(bool isOn) { if (isOn) PlayCheckBoxOn(); else PlayCheckBoxOff(); }
    public void PlayCheckBoxOff() => Sounds.Play(_checkboxOff);
    public void PlayBuyCase() => Sounds.Play(_buyCase);
    public void PlayInterfaceClick1() => Sounds.Play(_click);
    public void PlayInterfaceClick2() => Sounds.Play(_click2);
    public void PlayInterfaceClick3() => Sounds.Play("Switch windows bt 2");
    public void PlayInterfaceClick4() => Sounds.Play("Interface click 3");
    public void PlayInterfaceClick5() => Sounds.Play("Interface click 4");
    public void MetalJingle8() => Sounds.Play(_metalJingle8);
}
