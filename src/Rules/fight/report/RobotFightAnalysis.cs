namespace Clankdown.Rules;

/// <summary>A robot's part of the fight's record: who it is, and how it stood at the end.</summary>
/// <param name="place">In its team.</param>
public sealed class RobotFightAnalysis(RobotType side, int place)
{
    public readonly bool IsPlayers = side == RobotType.PLAYER;
    public readonly int Place = place;

    /// <summary>Null for an empty place.</summary>
    public RobotCardInfo Card = null!;

    // at the end
    public float Health;
    public float HealthShare;
    public bool IsBeaten;

    /// <summary>Its full health, and its power at the start.</summary>
    public APS Strength = new();

    /// <summary>How long it was in the ring.</summary>
    public float Seconds;

    public float DamageDone;
}
