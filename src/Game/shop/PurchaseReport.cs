/*
 * Turns one finished purchase into analytics events. The public Send picks an event by product
 * category and leaves the special powers to SendSpecialEvent; a crate adds one event for each
 * thing in it. The private Send decides whether an event carries the price, depending on how the
 * player paid.
 */
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Sends the analytics events of a purchase.</summary>
/// <param name="Way">How the player has paid.</param>
sealed record PurchaseReport(Offer Offer, ePurchaseType Way)
{
    const string NoCoins = "-1";

    static PlayerGameData Saved => PlayerGameData.Instance;

    ShopItemData Item => Offer.Item;
    int Price => Offer.Price.In(Way).ToPay;

    public void Send(StructPackInfo contents)
    {
        // The order of the robot cases matters: a purchase during the course counts as that even
        // if the offer is a one-time one, and the case without a condition must stay last.
        switch (Item.m_ProductCategory)
        {
            case eProductCategory.GOLD_POINTS:
                // Gold is reported as earned, with the quantity received, so neither Way nor Price
                // is used here.
                Analytics.SendCoins("Store", MoneyLine.Earned(Item.ShortId), ePurchaseType.GOLD_POINTS, Item.m_iQuantity);
                break;
            case eProductCategory.ROBOT_CARD when Course.IsActive:
                Send("FTUE", "Confirm_Purchase_Ok", Item.ShortId);
                break;
            case eProductCategory.ROBOT_CARD when Offer.IsOneTime:
                Send("OTO_Buy_Completed", Item.ShortId, "Buy");
                break;
            case eProductCategory.ROBOT_CARD:
                Send("Robot_Card_Buy", Item.ShortId);
                break;
            case eProductCategory.SUPPORT_CARD:
                Send("Powercard", Item.ShortId);
                break;
            case eProductCategory.ENERGY:
                Send("Recharge", Item.ShortId, Wallet.Instance.EnergyUnits);
                break;
            case eProductCategory.PACK_DATA:
                Send("Pack", Item.ShortId);
                break;
            case eProductCategory.SYNERGY_PACK:
                // The spread keeps the fields flat: the product and three robots make four fields,
                // not a list within a field.
                Send("Synergy", [Item.ShortId, .. Team()]);
                break;
            case eProductCategory.BUFF:
                Send("Buy_Consumable", Item.ShortId, BuffCards.All.Sum(buff => Saved.GetBuffCardQuantity(buff)));
                break;
            default:
                SendSpecialEvent();
                break;
        }
        // Comes on top of the event for the pack itself, so a crate with four things sends five
        // events.
        if (GachaSystem.IsCrate(contents.packId))
            contents.m_objPackContentsList.ForEach(SendContentEvent);
    }

    void SendSpecialEvent()
    {
        // Categories without a case above also end up here, and send nothing unless there are both
        // a robot and a special.
        if (Offer.Robot is not { } robot || Item.Special is not { } number)
            return;

        // Specials are counted from zero in the code but from one in the report: number 0 becomes
        // Special_1.
        string special = $"Special_{(int)number + 1}";
        if (Item.m_ProductCategory == eProductCategory.SP_UNLOCK)
            Analytics.SendCoins("Unlock_SP", MoneyLine.Spent(number, robot.m_eRobotName), Way, Price);
        else if (Item.m_ProductCategory != eProductCategory.SP_UPGRADE || Course.IsActive)
            return;
        else if (Item.IsForAllLevels)
            Send("Special_Full_Upgrade", special, robot.m_eRobotName, robot.CurrentLevel);
        else
        {
            // Reads the level at the time of sending, so the upgrade must already be applied for
            // "Yes" to be right.
            bool isComplete = robot.m_objSpecialPower.GetDamageLevel((int)number) >= SpecialPowerData.MaxDamageLevel;
            Send("Upgrade_Robot", robot.m_eRobotName, "Special", special, isComplete ? "Yes" : "No", robot.CurrentLevel);
        }
    }

    void SendContentEvent(StructPackItem thing)
    {
        if (thing.categoryName == eProductCategory.GOLD_POINTS)
            Analytics.SendCoins("Myst_Pack", MoneyLine.Earned(Item.ShortId, thing.itemName), ePurchaseType.GOLD_POINTS, thing.quantity);
        else if (thing.categoryName == eProductCategory.DIGI_POINTS)
            Analytics.SendCoins("Myst_Pack", MoneyLine.Earned(Item.ShortId, thing.itemName), ePurchaseType.DIGI_POINTS, thing.quantity);
        else
            Analytics.Send("Myst_Pack", $"{Item.ShortId};{thing.itemName};{thing.quantity}");
    }

    IEnumerable<object> Team()
    {
        // Gives three robots or none, so the number of fields is four or one. An unknown synergy
        // counts as an empty team.
        List<eRobotCardName> robots = PassiveSkills.Instance.GetSkillInfo(Item.Synergy)?.robotList ?? [];
        return robots.Count > 2 ? robots.Take(3).Cast<object>() : [];
    }

    void Send(string name, params object[] fields)
    {
        // A purchase for a reel has no amount in a currency, so its event gets the same line but
        // -1 in the three coin fields.
        string line = MoneyLine.Spent(fields);
        if (Way is ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS)
            Analytics.SendCoins(name, line, Way, Price);
        else
            Analytics.Send(name, line, NoCoins, NoCoins, NoCoins);
    }
}
