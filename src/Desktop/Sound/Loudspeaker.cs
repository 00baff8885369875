using System.Runtime.InteropServices;
using Clankdown.Engine;
using Clankdown.Engine.Playing;
using Clankdown.Engine.Synthesis;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Plays the game's sounds on the sound card. Without one the game runs silently.</summary>
sealed unsafe class Loudspeaker : IDisposable
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Ask(void* buffer, uint frames);

    const long LongestPause = 5000;     // ms: a card that has asked for no samples for longer is gone
    const int FadeOut = 80;             // ms until the last samples have been played

    /// <summary>How long the game waits for a card that does not answer before it ends.</summary>
    static readonly TimeSpan Timeout = TimeSpan.FromSeconds(1);

    readonly Mixer _mixer = new(new SampleCache());
    readonly Ask _ask;         // the field keeps the garbage collector from taking the callback
    readonly HashSet<string> _mistakes = [];
    Task _opening;             // may take long or never end
    AudioStream _stream;
    long _asked = Environment.TickCount64;
    float _volume;             // the present one, changed on the sound card's thread

    public Loudspeaker()
    {
        _ask = (buffer, frames) => Fill(new(buffer, (int)frames * 2));
        _opening = Task.Run(Open);
    }

    /// <summary>While it is silent, sounds and music stand still.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Updates what is heard. An error in one sound must not end the game.</summary>
    public void Follow()
    {
        if (_opening.IsCompleted && Environment.TickCount64 - Volatile.Read(ref _asked) > LongestPause)
            _opening = Task.Run(Reopen);
        try
        {
            _mixer.Follow(Sounds.Listen());
        }
        catch (Exception e)
        {
            if (_mistakes.Add(e.Message))
                Log.Failure("Some sounds could not be played: ", e);
        }
    }

    public void Dispose()
    {
        IsSilent = true;
        Thread.Sleep(FadeOut);
        if (Task.WaitAny([_opening], Timeout) >= 0)
            Task.WaitAny([Task.Run(Close)], Timeout);
    }

    /// <summary>Tries again after the card was unplugged, or if there was none.</summary>
    void Reopen()
    {
        Close();
        Open();
    }

    void Close()
    {
        if (!Raylib.IsAudioDeviceReady())
            return;

        Raylib.UnloadAudioStream(_stream);
        PlayingThread.End(Raylib.CloseAudioDevice);
    }

    void Open()
    {
        if (SoundCard.IsThere)
            Raylib.InitAudioDevice();
        Volatile.Write(ref _asked, Environment.TickCount64);
        if (!Raylib.IsAudioDeviceReady())
            return;

        _volume = 0;
        _stream = Raylib.LoadAudioStream(Dsp.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_ask));
        Raylib.PlayAudioStream(_stream);
    }

    /// <summary>The next samples for the card. Fades in and out, as a sound wave that is cut off clicks.</summary>
    void Fill(Span<float> stereo)
    {
        PlayingThread.Remember();
        Volatile.Write(ref _asked, Environment.TickCount64);
        float wanted = IsSilent ? 0 : 1;
        if (wanted == 0 && _volume == 0)
        {
            stereo.Clear();
            return;
        }
        _mixer.Fill(stereo);
        if (wanted == _volume)
            return;

        float step = (wanted - _volume) / stereo.Length;
        foreach (ref float sample in stereo)
        {
            _volume += step;
            sample *= _volume;
        }
        _volume = wanted;
    }
}
