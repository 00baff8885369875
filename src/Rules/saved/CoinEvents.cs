namespace Clankdown.Rules;

/// <summary>Analytics events about coins.</summary>
public static class CoinEvents
{
    extension(Analytics)
    {
        /// <summary>Reports coins that were received or spent, with the new balance.</summary>
        /// <param name="currency">Gold points; otherwise digi points.</param>
        public static void SendCoins(string eventName, string subEvent, ePurchaseType currency, string amount)
        {
            Wallet wallet = Wallet.Instance;
            (string name, int balance) = currency == ePurchaseType.GOLD_POINTS
                ? (Analytics.Gold, wallet.GoldPoint) : (Analytics.DigiPoints, wallet.DigiPoint);
            Analytics.Send(eventName, subEvent, name, amount, $"{balance}");
        }

        public static void SendCoins(string eventName, string subEvent, ePurchaseType currency, int amount) =>
            Analytics.SendCoins(eventName, subEvent, currency, $"{amount}");

        /// <summary>Reports a present: points count as coins, anything else by itself.</summary>
        public static void SendReward(string eventName, string subEvent, eRewardTypes kind, string amount)
        {
            if (kind == eRewardTypes.GoldPoint)
                Analytics.SendCoins(eventName, subEvent, ePurchaseType.GOLD_POINTS, amount);
            else if (kind == eRewardTypes.DigiPoint)
                Analytics.SendCoins(eventName, subEvent, ePurchaseType.DIGI_POINTS, amount);
            else
                Analytics.Send(eventName, subEvent);
        }
    }
}
