using System.Runtime.InteropServices;
using Clankdown.Engine;
using Clankdown.Engine.Playing;
using Clankdown.Engine.Synthesis;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Gives the sounds of a game to the computer's sound card. Without one the game is silent and runs as always.</summary>
sealed unsafe class Loudspeaker : IDisposable
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Ask(void* buffer, uint frames);

    /// <summary>A card that has still not answered does not keep the game from ending.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    readonly Mixer _mixer;
    readonly Ask _ask;         // kept here, or it would be collected while the sound card calls it
    readonly HashSet<string> _mistakes = [];
    Task _opening;
    AudioStream _stream;
    bool _isSilent;

    public Loudspeaker(string cache)
    {
        SampleShelf shelf = new(cache);
        _mixer = new(shelf);
        _ask = (buffer, frames) => _mixer.Fill(new Span<float>(buffer, (int)frames * 2));
        _opening = Task.Run(Open);
        shelf.Prepare(Cookbook.Shipped.Sounds.Values.Where(sound => sound is { Owner: "", Loops: false }));
    }

    /// <summary>Takes over what should be heard now. A game that cannot be heard in full is still better than none.</summary>
    public void Follow()
    {
        try
        {
            _mixer.Follow(Sounds.Voices, Sounds.Music.Heat);
        }
        catch (Exception e)
        {
            if (_mistakes.Add(e.Message))
                Log.Error($"Some sounds could not be played: {e}");
        }
    }

    /// <summary>Lets the sound card sleep, and wakes it again.</summary>
    public void Silence(bool isSilent)
    {
        if (isSilent == _isSilent || !_opening.IsCompleted)
            return;
        _isSilent = isSilent;
        if (isSilent)
            Close();
        else
            _opening = Task.Run(Open);
    }

    public void Dispose()
    {
        if (Task.WaitAny([_opening], Patience) >= 0)
            Close();
    }

    void Close()
    {
        if (!Raylib.IsAudioDeviceReady())
            return;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Opens the sound card. Runs on a worker, because some systems take their time.</summary>
    void Open()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Warning("No sound card was found: the game runs without sound.");
            return;
        }
        _stream = Raylib.LoadAudioStream(Dsp.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_ask));
        Raylib.PlayAudioStream(_stream);
    }
}
