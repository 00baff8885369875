namespace Clankdown.Rules;

/// <content>The support cards that the player has.</content>
public sealed partial class SupportCardInfo
{
    static List<eSupportCardID> Owned => PlayerGameData.Instance.OwnSupportCardNameList;

    public bool IsPlayerHaveThisCard(eSupportCardID id) => Owned.Contains(id);

    /// <summary>All that help this robot, including those for any robot.</summary>
    internal IEnumerable<StructSupportCard> OwnedFor(eRobotCardName robot) => Details(Owned).Where(card => card.AppliesTo(robot));

    /// <summary>What all cards of a kind add, as a fraction; overclocked ones count double.</summary>
    public float BonusOf(eSupportCardType type)
    {
        float sum = 0;
        foreach (StructSupportCard card in Details(Owned))
            if (card.m_eSupportCardType == type)
                sum += card.m_fPercentage * (Boosted.Contains(card.m_eSupportCardId) ? 2 : 1);
        return sum;
    }

    public List<StructSupportCard>? GetOwnedSupportCardListForRobot(eRobotCardName robot) =>
        GetSupportCardListForRobot(robot)?.FindAll(card => IsPlayerHaveThisCard(card.m_eSupportCardId));

    public List<StructSupportCard>? GetCommonOwnedSupportCardListForRobot() =>
        Owned.Count == 0 ? null : [.. Details(Owned).Where(IsCommon)];
}
