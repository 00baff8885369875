namespace Clankdown.Compatibility;

/// <summary>A sound of the crowd, and how it is played.</summary>
public sealed class Crowd_Sound_Specs
{
    public string? soundclip;

    /// <summary>How loudness falls with distance: 0 by halves.</summary>
    public int rolloffMode;

    public float sound_volume = 1;
    public float minDist = 50;
    public float maxDist = 500;
    public int priority;
    public bool loop;

    /// <summary>Whether the sound may come from several places at once.</summary>
    public bool multiplePlay = true;

    public float fadeSeconds = 1;
}
