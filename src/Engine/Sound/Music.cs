namespace Clankdown.Engine;

public sealed class Music : Bus
{
    double _began;
    public string Playlist { get; private set; } = "";
    public bool IsPlaying { get; private set; }
    public float Fade { get; set; } = 1;
    public float Length { get; set; } = 60;
    public float Position => IsPlaying ? Clock.Real.Since(_began) % Length : 0;
    public void Play(string playlist, bool start = true) => (Playlist, IsPlaying, _began) = (playlist, start, Clock.Real.Now);
    public void Stop() => IsPlaying = false;
}
