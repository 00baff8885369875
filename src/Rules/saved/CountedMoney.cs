namespace Clankdown.Rules;

/// <summary>Reports income and spending to the statistics.</summary>
public static class CountedMoney
{
    extension(QNPluginsManager)
    {
        /// <summary>Reports coins that were received or spent, with the new balance.</summary>
        /// <param name="currency">Gold points; otherwise digi points.</param>
        public static void SendCoinsEvent(string eventName, string subEvent, ePurchaseType currency, string amount)
        {
            Wallet wallet = PlayerGameData.Instance.m_Wallet;
            (string name, int balance) = currency == ePurchaseType.GOLD_POINTS
                ? (QNPluginsManager.Gold, wallet.GoldPoint) : (QNPluginsManager.DigiPoints, wallet.DigiPoint);
            QNPluginsManager.SendAnalyticsEvent(eventName, subEvent, name, amount, $"{balance}");
        }

        public static void SendCoinsEvent(string eventName, string subEvent, ePurchaseType currency, int amount) =>
            QNPluginsManager.SendCoinsEvent(eventName, subEvent, currency, $"{amount}");

        /// <summary>Reports a present: points count as coins, anything else by itself.</summary>
        public static void SendRewardEvent(string eventName, string subEvent, eRewardTypes kind, string amount)
        {
            if (kind == eRewardTypes.GoldPoint)
                QNPluginsManager.SendCoinsEvent(eventName, subEvent, ePurchaseType.GOLD_POINTS, amount);
            else if (kind == eRewardTypes.DigiPoint)
                QNPluginsManager.SendCoinsEvent(eventName, subEvent, ePurchaseType.DIGI_POINTS, amount);
            else
                QNPluginsManager.SendAnalyticsEvent(eventName, subEvent);
        }
    }
}
