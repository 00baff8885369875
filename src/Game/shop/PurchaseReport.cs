using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Sends the analytics events of a purchase.</summary>
/// <param name="Special">The special that was bought, from 0.</param>
/// <param name="IsOneTime">Whether it was a one-time offer.</param>
/// <param name="OwnPrice">The price of items that have none in the catalogue.</param>
sealed record PurchaseReport(ShopItemData Item, ePurchaseType Way, PlayerRobotCardInfo? Card, int Special, bool IsOneTime, int OwnPrice)
{
    const string NoCoins = "-1";

    /// <summary>The price that was paid. Read at once, because the price of a special rises with its level.</summary>
    readonly int _price = PriceOf(Item, Way) > 0 ? PriceOf(Item, Way) : OwnPrice;

    static PlayerGameData Saved => PlayerGameData.Instance;

    static int PriceOf(ShopItemData item, ePurchaseType way) => way == ePurchaseType.GOLD_POINTS ? item.GoldPrice : item.DigiPrice;

    public void Count(StructPackInfo? contents)
    {
        switch (Item.m_ProductCategory)
        {
            case eProductCategory.GOLD_POINTS:
                Analytics.SendCoins("Store", MoneyLine.Earned(Item.ShortId), ePurchaseType.GOLD_POINTS, Item.m_iQuantity);
                break;
            case eProductCategory.ROBOT_CARD when Course.IsActive:
                Send("FTUE", "Confirm_Purchase_Ok", Item.ShortId);
                break;
            case eProductCategory.ROBOT_CARD when IsOneTime:
                Send("OTO_Buy_Completed", Item.ShortId, "Buy");
                break;
            case eProductCategory.ROBOT_CARD:
                Send("Robot_Card_Buy", Item.ShortId);
                break;
            case eProductCategory.SUPPORT_CARD:
                Send("Powercard", Item.ShortId);
                break;
            case eProductCategory.ENERGY:
                Send("Recharge", Item.ShortId, Saved.m_Wallet.EnergyUnits);
                break;
            case eProductCategory.PACK_DATA when Way == ePurchaseType.INAPP:
                Analytics.Send("Store", Item.ShortId);
                break;
            case eProductCategory.PACK_DATA:
                Send("Pack", Item.ShortId);
                break;
            case eProductCategory.SYNERGY_PACK:
                Send("Synergy", [Item.ShortId, .. Team()]);
                break;
            case eProductCategory.BUFF:
                Send("Buy_Consumable", Item.ShortId, Buffs.All.Sum(buff => Saved.GetBuffCardQuantity(buff)));
                break;
            default:
                CountSpecial();
                break;
        }
        if (contents != null && Till.IsDrawn(Item))
            contents.m_objPackContentsList.ForEach(CountContent);
    }

    void CountSpecial()
    {
        if (Card == null)
            return;

        string special = $"Special_{Special + 1}";
        if (Item.m_ProductCategory == eProductCategory.SP_UNLOCK)
            Analytics.SendCoins("Unlock_SP", MoneyLine.Spent(Special == 1 ? "SP_2" : "SP_3", Card.m_eRobotName), Way, OwnPrice);
        else if (Item.m_ProductCategory != eProductCategory.SP_UPGRADE || Course.IsActive)
            return;
        else if (Item.IsForAllLevels)
            Send("Special_Full_Upgrade", special, Card.m_eRobotName, Card.CurrentLevel);
        else
            Send("Upgrade_Robot", Card.m_eRobotName, "Special", special,
                Card.m_objSpecialPower.GetDamageLevel(Special) >= SpecialPowerData.MaxDamageLevel ? "Yes" : "No", Card.CurrentLevel);
    }

    void CountContent(StructPackItem thing)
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
        List<eRobotCardName> robots = PassiveSkills.Instance.GetSkillInfo(Strings.ParseEnum(ePassiveSkills.None, Item.m_ItemName))?.robotList ?? [];
        return robots.Count > 2 ? robots.Take(3).Cast<object>() : [];
    }

    /// <summary>Reports a purchase at the catalogue's price.</summary>
    void Send(string name, params object[] fields)
    {
        string line = MoneyLine.Spent(fields);
        if (Way is ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS)
            Analytics.SendCoins(name, line, Way, _price);
        else
            Analytics.Send(name, line, Way == ePurchaseType.INAPP ? Analytics.RealMoney : NoCoins, NoCoins, NoCoins);
    }
}
