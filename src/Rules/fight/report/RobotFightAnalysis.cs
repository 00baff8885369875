namespace Clankdown.Game;

/// <summary>What one robot did in the fight.</summary>
public sealed partial class RobotFightAnalysis
{
    const int Specials = 3;

    public int m_iTotalBlocked;
    public int m_iTotalBlockedSuccessfully;
    public int m_iTotalHitsTaken;

    /// <summary>The best health, in per cent, with which it knocked out a rival.</summary>
    public float m_fHPRemainingInPercentage;

    public List<SPData> SPDataList = [.. Enumerable.Range(0, Specials).Select(_ => new SPData())];
    public int m_iMissedLPCount;
    public int m_iMissedHPCount;
    public int m_iTotalHeavyAttacks;
    public int m_iTotalLightAttacks;

    public int TotalSPPerformed() => SPDataList.Sum(special => special.m_iSPPerformed);
    public int TotalSPBlocked() => SPDataList.Sum(special => special.m_iSPBlocked);
}
