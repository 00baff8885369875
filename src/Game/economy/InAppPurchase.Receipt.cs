using static Clankdown.Game.ShopData;

namespace Clankdown.Game;

public sealed partial class InAppPurchase
{
    const string Gold = "2", Digi = "3", RealMoney = "1", None = "-1";
    const string Spent = "Sink", Earned = "Source";
    const int Fields = 10;                                     // before the last one

    /// <summary>What was bought, as the counted events tell it.</summary>
    /// <param name="Special">From 0.</param>
    /// <param name="OwnPrice">Of what the catalogue has no price for.</param>
    sealed record Receipt(ShopItemData Item, ePurchaseType Way, PlayerRobotCardInfo? Card, int Special, string? Payload, int OwnPrice)
    {
        public void Count(StructPackInfo? contents)
        {
            switch (Item.m_ProductCategory)
            {
                case eProductCategory.GOLD_POINTS:
                    Tell("Store", Line(Earned, Item.ShortId), Gold, Item.m_iQuantity, Purse.GoldPoint);
                    break;
                case eProductCategory.ROBOT_CARD when Globals.IsFTUEActive:
                    Send("FTUE", "Confirm_Purchase_Ok", Item.ShortId);
                    break;
                case eProductCategory.ROBOT_CARD when Payload == Exhibition:
                    Send("OTO_Buy_Completed", Item.ShortId, "Buy");
                    break;
                case eProductCategory.ROBOT_CARD:
                    Send("Robot_Card_Buy", Item.ShortId);
                    break;
                case eProductCategory.SUPPORT_CARD:
                    Send("Powercard", Item.ShortId);
                    break;
                case eProductCategory.ENERGY:
                    Send("Recharge", Item.ShortId, Purse.EnergyUnits);
                    break;
                case eProductCategory.PACK_DATA when Way == ePurchaseType.INAPP:
                    QNPluginsManager.SendAnalyticsEvent("Store", Item.ShortId);
                    break;
                case eProductCategory.PACK_DATA:
                    Send("Pack", Item.ShortId);
                    break;
                case eProductCategory.SYNERGY_PACK:
                    Send("Synergy", [Item.ShortId, .. Team()]);
                    break;
                case eProductCategory.BUFF:
                    Send("Buy_Consumable", Item.ShortId, Enumerable.Range((int)eBuffs.SP_OVERKILL, eBuffs.THUG_WAYS - eBuffs.SP_OVERKILL + 1).Sum(buff => Saved.GetBuffCardQuantity((eBuffs)buff)));
                    break;
                default:
                    CountSpecial();
                    break;
            }
            if (contents != null && IsDrawn(Item))
                contents.m_objPackContentsList.ForEach(CountContent);
        }

        void CountSpecial()
        {
            if (Card == null)
                return;
            string special = $"Special_{Special + 1}";
            if (Item.m_ProductCategory == eProductCategory.SP_UNLOCK)
                Tell("Unlock_SP", Line(Spent, Special == 1 ? "SP_2" : "SP_3", Card.m_eRobotName), Way == ePurchaseType.GOLD_POINTS ? Gold : Digi, OwnPrice, Balance);
            else if (Item.m_ProductCategory != eProductCategory.SP_UPGRADE || Globals.IsFTUEActive)
                return;
            else if (IsForAllLevels(Item))
                Send("Special_Full_Upgrade", special, Card.m_eRobotName, Card.CurrentLevel);
            else
                Send("Upgrade_Robot", Card.m_eRobotName, "Special", special, Card.m_objSpecialPower.GetDamageLevel(Special) >= SpecialPowerData.MaxDamageLevel ? "Yes" : "No", Card.CurrentLevel);
        }

        void CountContent(StructPackItem thing)
        {
            if (thing.categoryName == eProductCategory.GOLD_POINTS)
                Tell("Myst_Pack", Line(Earned, Item.ShortId, thing.itemName), Gold, thing.quantity, Purse.GoldPoint);
            else if (thing.categoryName == eProductCategory.DIGI_POINTS)
                Tell("Myst_Pack", Line(Earned, Item.ShortId, thing.itemName), Digi, thing.quantity, Purse.DigiPoint);
            else
                QNPluginsManager.SendAnalyticsEvent("Myst_Pack", $"{Item.ShortId};{thing.itemName};{thing.quantity}");
        }

        IEnumerable<object> Team()
        {
            List<eRobotCardName> robots = PassiveSkills.Instance.GetSkillInfo(Strings.ParseEnum(ePassiveSkills.None, Item.m_ItemName))?.robotList ?? [];
            return robots.Count > 2 ? robots.Take(3).Cast<object>() : [];
        }

        int Balance => Way == ePurchaseType.GOLD_POINTS ? Purse.GoldPoint : Purse.DigiPoint;

        /// <summary>Paid at the catalogue's price.</summary>
        void Send(string name, params object[] fields)
        {
            string line = Line(Spent, fields);
            switch (Way)
            {
                case ePurchaseType.GOLD_POINTS:
                    Tell(name, line, Gold, Item.GoldPrice, Balance);
                    break;
                case ePurchaseType.DIGI_POINTS:
                    Tell(name, line, Digi, Item.DigiPrice, Balance);
                    break;
                default:
                    QNPluginsManager.SendAnalyticsEvent(name, line, Way == ePurchaseType.INAPP ? RealMoney : None, None, None);
                    break;
            }
        }

        static void Tell(string name, string line, string currency, int amount, int balance) =>
            QNPluginsManager.SendAnalyticsEvent(name, line, currency, $"{amount}", $"{balance}");

        /// <summary>Ten fields, empty ones too, and which way the money went.</summary>
        static string Line(string direction, params object[] fields) => string.Join(';', fields) + new string(';', Fields - fields.Length + 1) + direction;
    }

    void CountEnd(ShopItemData item, bool isBought, bool isClosed, bool isOneTime)
    {
        if (item.m_ProductCategory != eProductCategory.ROBOT_CARD || !isBought && !isClosed)
            return;
        if (Saved.GetRobotCardQuantity(Strings.ParseEnum(eRobotCardName.none, item.m_ItemName)) >= CopiesWorthCounting + (isBought ? 1 : 0))
            QNPluginsManager.SendAnalyticsEvent("Robot_Card_Max", $"{item.m_ItemName};{(isBought ? "Buy" : "Cancel")}");
        if (isClosed && isOneTime)
            QNPluginsManager.SendAnalyticsEvent("OTO_Buy_Completed", $"{item.ShortId};Cancel");
    }

    /// <summary>Somebody ran out of coins.</summary>
    static void CountShortage(string answer, int place)
    {
        if (!Globals.IsFTUEActive)
            QNPluginsManager.SendAnalyticsEvent("OOC", $"{MainMenuContoller.Instance?.CurrentScreenName};{answer};{place}");
    }
}
