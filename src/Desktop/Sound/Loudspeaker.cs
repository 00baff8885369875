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
    Task _changing;            // opens or closes the card, which may take long or never end
    AudioStream _stream;
    long _asked = Environment.TickCount64;
    bool _isSilent, _hasWarned;
    volatile bool _isClosing;
    float _volume;             // the present one, changed on the sound card's thread

    public Loudspeaker()
    {
        _ask = (buffer, frames) =>
        {
            Volatile.Write(ref _asked, Environment.TickCount64);
            Span<float> stereo = new(buffer, (int)frames * 2);
            _mixer.Fill(stereo);
            Fade(stereo);
        };
        _changing = Task.Run(Open);
    }

    /// <summary>Updates what is heard. An error in one sound must not end the game.</summary>
    public void Follow()
    {
        if (!_isSilent && _changing.IsCompleted && Environment.TickCount64 - Volatile.Read(ref _asked) > LongestPause)
            _changing = Task.Run(Reopen);
        try
        {
            _mixer.Follow(Sounds.Listen(), Sounds.Music.Heat);
        }
        catch (Exception e)
        {
            if (_mistakes.Add(e.Message))
                Log.Failure("Some sounds could not be played: ", e);
        }
    }

    /// <summary>Suspends or resumes the sound card.</summary>
    public void Silence(bool isSilent)
    {
        if (isSilent == _isSilent || !_changing.IsCompleted)
            return;

        _isSilent = isSilent;
        _changing = Task.Run(isSilent ? Close : Open);
    }

    public void Dispose()
    {
        if (Task.WaitAny([_changing], Timeout) >= 0)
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

        _isClosing = true;
        Thread.Sleep(FadeOut);
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    void Open()
    {
        if (SoundCard.IsThere)
            Raylib.InitAudioDevice();
        Volatile.Write(ref _asked, Environment.TickCount64);
        if (!Raylib.IsAudioDeviceReady())
        {
            if (!_hasWarned)
                Log.Warning("No sound card was found: the game runs without sound until there is one.");
            _hasWarned = true;
            return;
        }
        _hasWarned = false;
        _isClosing = false;
        _volume = 0;
        _stream = Raylib.LoadAudioStream(Dsp.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_ask));
        Raylib.PlayAudioStream(_stream);
    }

    /// <summary>Fades in and out, as a sound wave that is cut off clicks.</summary>
    void Fade(Span<float> stereo)
    {
        float wanted = _isClosing ? 0 : 1;
        if (wanted == 1 && _volume == 1)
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
