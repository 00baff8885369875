namespace Clankdown.Engine;

/// <summary>A particle effect, by the path of its recipe. It runs in game time.</summary>
public sealed class Particles : Component
{
    double _began;
    float _held;    // how far it was when it was paused
    bool _runs;

    public string Path { get; set; } = "";

    /// <summary>Where a robot shows it, as its clips say it: "Head", "rival floor". Null: where its node is.</summary>
    public string? Place { get; set; }

    /// <summary>Where beams end and flying particles arrive, if not at the rival.</summary>
    public Node? Target { get; set; }

    /// <summary>Length in seconds; 0 runs on.</summary>
    public float Length { get; set; }

    /// <summary>Seconds since it was played, without pauses.</summary>
    public float Time => _runs ? Clock.Game.Since(_began) : _held;

    public bool IsPlaying => _runs && (Length <= 0 || Time < Length);

    /// <summary>Stops it where it is, still visible.</summary>
    public bool IsPaused => !_runs && _held > 0;

    /// <summary>Starts it from the beginning, or goes on if it was paused.</summary>
    public void Play()
    {
        if (IsPlaying)
            return;

        _began = Clock.Game.Now - (_runs ? 0 : _held);
        _runs = true;
    }

    public void Pause() => (_held, _runs) = (Time, false);
}
