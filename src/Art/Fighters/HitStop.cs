namespace Clankdown.Art;

/// <summary>Hit-stop: when a blow lands, both fighters freeze for a moment on the screen. The clip's time goes on, so that the frame data stays valid.</summary>
sealed class HitStop
{
    float _left;                        // seconds

    public bool IsRunning => _left > 0;

    /// <summary>Whether it ended in the last step.</summary>
    public bool Ended { get; private set; }

    /// <summary>Metres by which the fighter who takes the blow trembles to and fro.</summary>
    public float Shake { get; private set; }

    public void Begin(int frames) => _left = frames / Movement.FramesPerSecond;

    /// <summary>Begins the hit-stop of the fighter who takes the blow.</summary>
    public void BeginShaken(int frames)
    {
        Begin(frames);
        Shake = frames * 0.006f;
    }

    /// <returns>Whether the fighter is frozen.</returns>
    public bool Step(float dt)
    {
        bool wasRunning = IsRunning;
        _left = MathF.Max(0, _left - dt);
        Ended = wasRunning && !IsRunning;
        Shake = IsRunning ? -Shake : 0;
        return IsRunning;
    }
}
