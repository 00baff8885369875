namespace Clankdown.Compatibility;

/// <summary>A sound of the crowd, and how it is played. In a scene's file it stands beside or below the <see cref="CrowdSFXManager"/>.</summary>
public sealed class Crowd_Sound_Specs : Component
{
    public string? soundclip { get; set; }

    /// <summary>How loudness falls with distance: 0 by halves.</summary>
    public int rolloffMode { get; set; }

    public float sound_volume { get; set; } = 1;
    public float minDist { get; set; } = 50;
    public float maxDist { get; set; } = 500;
    public int priority { get; set; }
    public bool loop { get; set; }

    /// <summary>Whether the sound may come from several places at once.</summary>
    public bool multiplePlay { get; set; } = true;

    public float fadeSeconds { get; set; } = 1;
}
