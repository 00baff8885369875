namespace Clankdown.Rules;

/// <summary>A robot's part of the fight's record.</summary>
/// <param name="place">In its team.</param>
public sealed class RobotFightAnalysis(RobotCardInfo card, RobotType side, int place)
{
    public readonly bool IsPlayers = side == RobotType.PLAYER;
    public readonly int Place = place;
    public RobotCardInfo Card = card;

    /// <summary>How long it was in the ring.</summary>
    public float Seconds;

    public float DamageDone;

    // known at the end
    /// <summary>The share of its full health that it has left.</summary>
    public float Health = 1;

    /// <summary>Its full health, and its power at the start.</summary>
    public APS Strength = new();
}
