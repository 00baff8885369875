namespace Clankdown.Rules;

/// <summary>The support cards that the player has.</summary>
public static class OwnedSupportCards
{
    static List<eSupportCardID> Owned => PlayerGameData.Instance.OwnSupportCardNameList;

    extension(SupportCardInfo cards)
    {
        public bool IsPlayerHaveThisCard(eSupportCardID id) => Owned.Contains(id);

        /// <summary>All that help this robot, including those for any robot.</summary>
        internal IEnumerable<StructSupportCard> OwnedFor(eRobotCardName robot) => cards.Details(Owned).Where(card => card.AppliesTo(robot));

        public List<StructSupportCard>? GetOwnedSupportCardListForRobot(eRobotCardName robot) =>
            cards.GetSupportCardListForRobot(robot)?.FindAll(card => cards.IsPlayerHaveThisCard(card.m_eSupportCardId));

        public List<StructSupportCard>? GetCommonOwnedSupportCardListForRobot() =>
            Owned.Count == 0 ? null : [.. cards.Details(Owned).Where(SupportCardInfo.IsCommon)];
    }
}
