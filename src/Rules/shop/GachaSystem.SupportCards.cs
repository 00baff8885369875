namespace Clankdown.Rules;

/// <content>Support cards are preferably drawn for robots that the player has: others would be of no use.</content>
public sealed partial class GachaSystem
{
    /// <summary>The card of the same kind for a robot that the player owns, if possible as good as the drawn one.</summary>
    static GachaItem ForOwnRobot(GachaItem card)
    {
        if (card.itemName.Split('_') is not [var name, var kind] || !Strings.TryParseMember(name, out eRobotCardName drawn))
            return card;

        List<eRobotCardName> owned = PlayerGameData.Instance.OwnedRobotCardNameList.FindAll(robot =>
            Strings.TryParseMember($"{robot}_{kind}", out eSupportCardID _));
        if (owned.Contains(drawn))
            return card;

        eRobotCardTypes? grade = RobotCatalogue.Instance.Find(drawn)?.cardType;
        eRobotCardName own = CardChoice.OneOf(App.Current.Random, owned.FindAll(robot => RobotCatalogue.Instance.Find(robot)?.cardType == grade), owned);
        return own == eRobotCardName.none ? card : card with { itemName = $"{own}_{kind}" };
    }
}
