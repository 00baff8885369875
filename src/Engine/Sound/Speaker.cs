namespace Clankdown.Engine;

public sealed class Speaker : Component
{
    double _began = double.NaN;
    public string Sound { get; set; } = "";
    public float Volume { get; set; } = 1;
    public float Near { get; set; } = 50;
    public float Far { get; set; } = 500;
    public bool Loops { get; set; }
    public void Play() => _began = Clock.Real.Now;
    public void Stop() => _began = double.NaN;
    public bool IsPlaying => !double.IsNaN(_began) && (Loops || Clock.Real.Since(_began) < 1);
}
