namespace Clankdown.Art;

/// <summary>Detects when a trunk hits the floor.</summary>
sealed class FloorImpact
{
    const float Touches = 0.05f, Softest = 1.2f;        // metres; metres a second

    float _height;

    /// <summary>The speed at which it hit the floor in this frame; 0 if it did not.</summary>
    public float Speed { get; private set; }

    /// <summary>Called at the start of each frame.</summary>
    public void Begin() => Speed = 0;

    /// <param name="height">Of its lowest point above the floor.</param>
    public void Follow(float height, float dt)
    {
        float speed = dt > 0 ? (_height - height) / dt : 0;
        if (height < Touches && _height >= Touches && speed > Softest)
            Speed = speed;
        _height = height;
    }
}
