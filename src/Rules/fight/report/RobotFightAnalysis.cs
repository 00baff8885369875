namespace Clankdown.Rules;

/// <summary>A robot's part of the fight's report: who it is, its condition, and what it did.</summary>
/// <param name="place">In its team.</param>
public sealed class RobotFightAnalysis(int place)
{
    readonly int[] _tallies = new int[Enum.GetValues<Tally>().Length];

    public readonly int Place = place;

    /// <summary>Null for an empty place.</summary>
    public RobotCardInfo Card = null!;

    // how it stood at the last knock-out, or at the end
    public float Health;
    public float HealthShare;
    public bool IsBeaten;

    /// <summary>The robot's strength at the start of the fight.</summary>
    public APS Strength = new();

    /// <summary>How long it was in the ring.</summary>
    public float Seconds;

    public float DamageDone;

    /// <summary>For a rival: the least health, in per cent, that it had when the player's first, second and third special began.</summary>
    public readonly float[] HealthAtSpecials = [100, 100, 100];

    /// <summary>How often it did something.</summary>
    public ref int this[Tally what] => ref _tallies[(int)what];
}
