using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>Where the game plays: with a window or without.</summary>
interface IStage : IDisposable
{
    IHost Host { get; }

    /// <summary>All errors of the log since it opened.</summary>
    IReadOnlyList<string> Errors { get; }

    /// <summary>Times real time; null: as fast as possible, or in a window as a player sees it.</summary>
    double? Speed { set; }

    /// <summary>Moves the game by a step, at the stage's pace.</summary>
    void Step(App app, Hands hands);

    /// <summary>The player draws the window to another size.</summary>
    void Resize(int width, int height);

    /// <summary>The longest that a picture has let the player wait since this was last asked; nothing without a window.</summary>
    TimeSpan LongestPause();

    /// <summary>What is to be seen, as PNG; null without a window.</summary>
    byte[]? Picture(App app);
}
