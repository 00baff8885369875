namespace Clankdown.Game;

/// <summary>A challenge: a short run of fights.</summary>
public sealed partial class CChallenge
{
    public List<CFight> m_fights = [];

    /// <summary>Dates in the server's time; "NA": at any time.</summary>
    public string m_sStartTime = "NA", m_sEndTime = "NA", m_sChallengeNameTxtId = "";

    public List<LevelBasedXp> m_ListLevelBasedXpInfo = [];

    public string GetChallengeNameText() => Texts.Of(m_sChallengeNameTxtId);
}
