namespace Clankdown.Engine;

/// <summary>One playback of a clip.</summary>
public sealed class ClipRun
{
    internal ClipRun(Clip clip, float speed, float from, float fade)
    {
        Clip = clip;
        Speed = speed;
        At = from;
        Fade = fade;
    }

    public Clip Clip { get; }

    /// <summary>How far it is, in the clip's seconds; its length once it has ended.</summary>
    public float Time => (float)At;

    /// <summary>Playback speed: 1 as authored, 0 holds it.</summary>
    public float Speed { get; set; }

    /// <summary>False once it has ended, was stopped or was replaced by another.</summary>
    public bool IsPlaying { get; internal set; } = true;

    /// <summary>Whether it replaced the older clips at once, without a cross-fade.</summary>
    public bool IsCut => Fade <= 0;

    /// <summary>Its weight while it is cross-faded over the older ones.</summary>
    public float Weight => Fade <= 0 ? 1 : Math.Min(1, (float)Faded / Fade);

    /// <summary>Whether the clip still moves: false at its end and after ClipPlayer.Stop. One that fades out still moves.</summary>
    internal bool Moves { get; set; } = true;
    internal bool HasBegun { get; set; }
    internal double At { get; set; }
    internal double Faded { get; set; }
    float Fade { get; }
}
