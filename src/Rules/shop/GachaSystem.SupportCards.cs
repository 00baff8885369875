namespace Clankdown.Rules;

/// <content>Support cards are drawn among the robots of the player first: one for somebody else is of no use.</content>
public sealed partial class GachaSystem
{
    /// <summary>The card of the same kind for a robot that the player owns, if possible one as good as that of the drawn card.</summary>
    static GachaItem ForOwnRobot(GachaItem card)
    {
        if (card.itemName.Split('_') is not [var name, var kind] || !Strings.TryParseMember(name, out eRobotCardName drawn))
            return card;

        List<eRobotCardName> owned = PlayerGameData.Instance.OwnedRobotCardNameList.FindAll(robot =>
            Strings.TryParseMember($"{robot}_{kind}", out eSupportCardID _) && PlayerGameData.Instance.HasRoomFor(eProductCategory.SUPPORT_CARD, $"{robot}_{kind}"));
        if (owned.Contains(drawn))
            return card;

        eRobotCardTypes? grade = RobotCatalogue.Instance.Find(drawn)?.cardType;
        eRobotCardName own = CardChoice.OneOf(App.Current.Random, owned.FindAll(robot => RobotCatalogue.Instance.Find(robot)?.cardType == grade), owned);
        return own == eRobotCardName.none ? card : card with { itemName = $"{own}_{kind}" };
    }
}
