namespace Clankdown.Art;

/// <summary>Detects when a trunk hits the floor.</summary>
sealed class FloorImpact
{
    const float Touches = 0.05f, Softest = 1.2f;        // metres; metres a second

    float _height;

    /// <summary>Speed of the fall in this picture; 0 without a fall.</summary>
    public float Speed { get; private set; }

    /// <summary>A new picture.</summary>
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
