namespace Clankdown.Compatibility;

/// <summary>Amounts that the price table may set.</summary>
public static class Amounts
{
    extension(Globals)
    {
        public static int FacebookRewardCash => Of("FB_LOGIN_REWARD", CurrencyPricingTool.GOLD_POINTS, 5);
        public static int StarterPackRealCoinsQty => Of("STARTERPACK", CurrencyPricingTool.IAP, 20000);
        public static int StarterPackGoldCoinsQty => Of("STARTERPACK", CurrencyPricingTool.GOLD_POINTS, 20);
        public static int StarterPackBatteryQty => Of("STARTERPACK", CurrencyPricingTool.DIGI_POINTS, 7);
    }

    static int Of(string item, CurrencyPricingTool currency, int usual) =>
        PricingPlugin.Instance.GetItem(item)?.GetPrice_Int(currency) is > 0 and var amount ? amount : usual;
}
