using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>Runs the game, with a window or without.</summary>
interface IStage : IDisposable
{
    IHost Host { get; }

    /// <summary>All errors of the log since it opened.</summary>
    IReadOnlyList<string> Errors { get; }

    /// <summary>As a multiple of real time; null: real time in a window, otherwise as fast as possible.</summary>
    double? Speed { set; }

    /// <summary>Runs one step of the game, at this speed.</summary>
    void Step(App app, Hands hands);

    void Resize(int width, int height);

    /// <summary>The longest frame time since the last call; 0 without a window.</summary>
    TimeSpan LongestPause();

    /// <summary>A screenshot as PNG; null without a window.</summary>
    byte[]? Picture(App app);
}
