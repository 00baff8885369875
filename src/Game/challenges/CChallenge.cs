namespace Clankdown.Game;

/// <summary>A challenge: a short run of fights.</summary>
public sealed partial class CChallenge
{
    public List<CFight> m_fights = [];
    public List<LevelBasedXp> m_ListLevelBasedXpInfo = [];
}
