namespace Clankdown.Game;

/// <summary>Films the two robots in the ring.</summary>
public sealed partial class GameCamera : Component
{
    public void Snap() { }
}
