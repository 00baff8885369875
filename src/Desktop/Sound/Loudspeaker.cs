using System.Runtime.InteropServices;
using Clankdown.Engine;
using Clankdown.Engine.Playing;
using Clankdown.Engine.Synthesis;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Sends the game's sounds to the sound card. Without one the game is silent and runs as always.</summary>
sealed unsafe class Loudspeaker : IDisposable
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Ask(void* buffer, uint frames);

    const long LongestPause = 5000;     // ms in which a card that is there has asked for samples again
    const int Farewell = 80;            // ms in which the last samples fade and leave the card

    /// <summary>The time-out for a card that does not answer, so that it does not keep the game from ending.</summary>
    static readonly TimeSpan Timeout = TimeSpan.FromSeconds(1);

    readonly Mixer _mixer;
    readonly Ask _ask;         // kept here, or it would be collected while the sound card calls it
    readonly HashSet<string> _mistakes = [];
    Task _changing;            // opens or closes the card, which may take its time or never end
    AudioStream _stream;
    long _asked = Environment.TickCount64;
    bool _isSilent, _isMissed;
    volatile bool _isClosing;
    float _volume;             // reached by the sound card's thread

    public Loudspeaker(string cache)
    {
        SampleCache samples = new(cache);
        _mixer = new(samples);
        _ask = (buffer, frames) =>
        {
            Volatile.Write(ref _asked, Environment.TickCount64);
            PlayingThread.Meet();
            Span<float> stereo = new(buffer, (int)frames * 2);
            _mixer.Fill(stereo);
            Fade(stereo);
        };
        _changing = Task.Run(Open);
        samples.Prepare(Cookbook.Shipped.Sounds.Values.Where(sound => sound is { Owner: "", Loops: false }));
    }

    /// <summary>Updates what should be heard now. A mistake in one sound must not end the game.</summary>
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

    /// <summary>Suspends the sound card, and resumes it.</summary>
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

    /// <summary>The card was pulled out, or there was none: tries again.</summary>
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
        Thread.Sleep(Farewell);
        Raylib.UnloadAudioStream(_stream);
        PlayingThread.End(Raylib.CloseAudioDevice);
    }

    void Open()
    {
        if (SoundCard.IsThere)
            Raylib.InitAudioDevice();
        Volatile.Write(ref _asked, Environment.TickCount64);
        if (!Raylib.IsAudioDeviceReady())
        {
            if (!_isMissed)
                Log.Warning("No sound card was found: the game runs without sound until there is one.");
            _isMissed = true;
            return;
        }
        _isMissed = _isClosing = false;
        _volume = 0;
        _stream = Raylib.LoadAudioStream(Dsp.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_ask));
        Raylib.PlayAudioStream(_stream);
    }

    /// <summary>Fades in and out: a wave that is cut off clicks.</summary>
    void Fade(Span<float> stereo)
    {
        float wanted = _isClosing ? 0 : 1, step = (wanted - _volume) / stereo.Length;
        if (wanted + _volume == 2)
            return;

        foreach (ref float sample in stereo)
            sample *= _volume += step;
        _volume = wanted;
    }
}
