using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brelvo.Engine.Sound;
using Raylib_cs;

namespace Brelvo.Engine.Desktop;

/// <summary>The sound card. It takes what the speakers are to play on a thread of its own.</summary>
static unsafe class AudioDevice
{
    public static void Open()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        if (MayExist()) Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Warning("There is no sound card: the game runs without sound.");
            return;
        }
        Speakers.Exist = true;
        new Thread(Prepare) { IsBackground = true, Name = "Sounds", Priority = ThreadPriority.BelowNormal }.Start();
        var stream = Raylib.LoadAudioStream(44100, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }

    public static void Close()
    {
        if (Raylib.IsAudioDeviceReady()) Raylib.CloseAudioDevice();
    }

    // Linux answers the question for a card that isn't there with a page of errors of its own.
    static bool MayExist() => !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse/native"));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        var samples = new Span<float>(buffer, 2 * (int)frames);
        // Nothing may leave this call but samples.
        try { Speakers.Read(samples); }
        catch (Exception error) { samples.Clear(); Log.Unhandled("the speakers", error); }
    }

    static void Prepare()
    {
        try { Sounds.Prepare(); }
        catch (Exception error) { Log.Unhandled("the sounds", error); }
    }
}
