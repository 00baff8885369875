namespace Clankdown.Rules;

/// <summary>A robot's part of the fight's report: who it is, its condition, and what it did.</summary>
/// <param name="place">In its team.</param>
public sealed partial class RobotFightAnalysis(int place)
{
    const int Specials = 3;

    public readonly int Place = place;

    /// <summary>Null for an empty place.</summary>
    public RobotCardInfo Card = null!;

    // how it stood when something worth judging happened last
    public eCharacterState State;
    public float Health;
    public float HealthShare;

    public bool IsBeaten;

    /// <summary>The robot's strength at the start of the fight.</summary>
    public APS Strength = new();

    /// <summary>How long it was in the ring.</summary>
    public float Seconds;

    public float DamageDone;

    /// <summary>How often it raised its guard.</summary>
    public int m_iTotalBlocked;

    /// <summary>How many blows met its guard.</summary>
    public int m_iTotalBlockedSuccessfully;

    /// <summary>Guarded ones, too.</summary>
    public int m_iTotalHitsTaken;

    /// <summary>The highest health, in per cent, with which it knocked out a rival.</summary>
    public float m_fHPRemainingInPercentage;

    public List<SPData> SPDataList = [.. Enumerable.Range(0, Specials).Select(_ => new SPData())];
    public int m_iMissedLPCount;
    public int m_iMissedHPCount;
    public int m_iTotalHeavyAttacks;
    public int m_iTotalLightAttacks;

    public int TotalSPPerformed() => SPDataList.Sum(special => special.m_iSPPerformed);
}
