namespace Clankdown.Engine;

/// <summary>One playing of a clip.</summary>
public sealed class ClipRun(Clip clip, float from, float speed)
{
    internal double At = from;
    internal bool Fresh = true;
    internal double FadeAt;
    internal float Fade;
    public Clip Clip => clip;
    public float Length => clip.Length;
    public float Speed { get; set; } = speed;
    public float Time => (float)At;
    public bool IsPlaying { get; internal set; } = true;
    internal float Weight => Fade <= 0 ? 1 : Math.Min(1, (float)FadeAt / Fade);
}
