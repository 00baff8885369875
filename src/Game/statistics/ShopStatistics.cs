/*
 * Notes what the player buys, declines, sells, promotes or gets for free in the shop. NotePurchase
 * picks the event by the category of the item and sends it through its local Note, which adds the
 * price paid. NoteAnswer covers the decision on a robot's offer, and NoteSale and NotePromotion
 * are called through HeardStatistics. Income is told from spending by the method used: NoteEarned
 * for the one, NoteSpent for the other.
 */
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>What is written down of purchases, sales and upgrades.</summary>
static class ShopStatistics
{
    const int CopiesWorthCounting = 5;

    /// <param name="way">How the player has paid.</param>
    public static void NotePurchase(Offer offer, ePurchaseType way, StructPackInfo contents)
    {
        ShopItemData item = offer.Item;
        string id = item.m_ItemName;
        switch (item.m_ProductCategory)
        {
            // Gold points are what the player receives, so they are noted as earned and not as
            // spent.
            case eProductCategory.GOLD_POINTS:
                Statistics.NoteEarned("Store", eRewardTypes.GoldPoint, item.m_iQuantity, id);
                break;
            // The first case that fits wins: during the course a robot card is an "FTUE" event
            // even if its offer is a one-time one.
            case eProductCategory.ROBOT_CARD when Course.IsActive:
                Note("FTUE", "Confirm_Purchase_Ok", id);
                break;
            case eProductCategory.ROBOT_CARD when offer.IsOneTime:
                Note("OTO_Buy_Completed", id, "Buy");
                break;
            case eProductCategory.ROBOT_CARD:
                Note("Robot_Card_Buy", id);
                break;
            case eProductCategory.SUPPORT_CARD:
                Note("Powercard", id);
                break;
            case eProductCategory.ENERGY:
                Note("Recharge", id, Saved.Wallet.EnergyUnits);
                break;
            case eProductCategory.PACK_DATA:
                Note("Pack", id);
                break;
            case eProductCategory.SYNERGY_PACK:
                Note("Synergy", [id, .. TeamOf(item.Synergy)]);
                break;
            case eProductCategory.BUFF:
                Note("Buy_Consumable", id, BuffSystem.Cards.Sum(buff => buff.Copies));
                break;
            case eProductCategory.SP_UNLOCK when offer.Robot is { } robot:
                Note("Unlock_SP", item.Special, robot.m_eRobotName);
                break;
            // During the course no case fits an upgrade, so none is noted.
            case eProductCategory.SP_UPGRADE when offer.Robot is { } robot && !Course.IsActive:
                NoteUpgrade(robot);
                break;
        }
        // Comes on top of the event above: a crate also gets an event for each gift it held.
        if (GachaSystem.IsCrate(contents.packId))
            foreach (Gift gift in contents.m_objPackContentsList)
                NoteContent(id, gift);

        void NoteUpgrade(PlayerRobotCardInfo robot)
        {
            // Specials count from 0 and their names from 1, so special 0 is "Special_1". The item
            // must have a special here.
            int special = (int)item.Special!;
            string name = $"Special_{special + 1}";
            // Compares the damage level that the robot has at the time of the call.
            bool isComplete = robot.m_objSpecialPower.GetDamageLevel(special) >= SpecialPowerData.MaxDamageLevel;
            if (item.IsForAllLevels)
                Note("Special_Full_Upgrade", name, robot.m_eRobotName, robot.CurrentLevel);
            else
                Note("Upgrade_Robot", robot.m_eRobotName, "Special", name, isComplete ? "Yes" : "No", robot.CurrentLevel);
        }

        // Notes the price in the currency the player chose, as the offer gives it at this moment.
        void Note(string name, params ReadOnlySpan<object?> fields) => Statistics.NoteSpent(name, way, offer.Price.In(way).ToPay, fields);
    }

    /// <summary>The player has answered the offer of a robot, with yes or no.</summary>
    public static void NoteAnswer(Offer offer, bool isBought)
    {
        ShopItemData item = offer.Item;
        if (item.Gift.Kind != eRewardTypes.RobotCard)
            return;

        int copies = item.Robot.Copies;
        // The limits differ by one: with exactly 5 copies a "Cancel" is noted but a "Buy" is not,
        // which needs 6.
        if (isBought && copies > CopiesWorthCounting)
            Statistics.Note("Robot_Card_Max", item.m_ItemName, "Buy");
        else if (!isBought && copies >= CopiesWorthCounting)
            Statistics.Note("Robot_Card_Max", item.m_ItemName, "Cancel");
        // Only the refusal is noted here, because NotePurchase writes the "Buy" of a one-time
        // offer.
        if (!isBought && offer.IsOneTime)
            Statistics.Note("OTO_Buy_Completed", item.m_ItemName, "Cancel");
    }

    /// <summary>The player has got something for a reel, or for opening a page.</summary>
    public static void NoteFreeOffer(eRewardTypes kind, int amount, string offer)
    {
        // Null when there is no menu or no page behind it; the event is written all the same.
        string? page = MainMenuContoller.Instance?.PageBehind?.Node.Name;
        if (kind == eRewardTypes.GoldPoint)
            Statistics.NoteEarned("Free_Coins", kind, amount, page, offer);
        else
            Statistics.Note("Free_Recharge", page, offer, amount);
    }

    public static void NoteSale(ShopItemData item) => Statistics.NoteEarned("Sell", eRewardTypes.DigiPoint, item.SellPrice, item.m_ItemName);

    public static void NotePromotion(eRobotCardName robot, eRobotRanks rank)
    {
        // The level is null if the robot has no card.
        Statistics.Note("Upgrade_Robot", robot, "Promote", $"Promote_Rank_{rank}", "", robot.Card?.CurrentLevel);
        Statistics.Note("Upgrade_Robot_Clicked", Statistics.Page, "Yes");
    }

    static void NoteContent(string crate, Gift gift)
    {
        if (gift.Kind is eRewardTypes.GoldPoint or eRewardTypes.DigiPoint)
            Statistics.NoteEarned("Myst_Pack", gift.Kind, gift.Amount, crate, gift.Thing);
        else
            Statistics.Note("Myst_Pack", crate, gift.Thing, gift.Amount);
    }

    static IEnumerable<object?> TeamOf(ePassiveSkills synergy)
    {
        List<eRobotCardName> robots = synergy.Info?.robotList ?? [];
        // Gives the first three robots or none: a synergy with two robots, or without known info,
        // leaves only the item's id in the event.
        return robots.Count > 2 ? robots.Take(3).Cast<object?>() : [];
    }
}
