namespace Clankdown.Game;

/// <content>Amounts that the price table may set.</content>
public static partial class Globals
{
    public static int FacebookRewardCash => Amount("FB_LOGIN_REWARD", CurrencyPricingTool.GOLD_POINTS, 5);
    public static int StarterPackRealCoinsQty => Amount("STARTERPACK", CurrencyPricingTool.IAP, 20000);
    public static int StarterPackGoldCoinsQty => Amount("STARTERPACK", CurrencyPricingTool.GOLD_POINTS, 20);
    public static int StarterPackBatteryQty => Amount("STARTERPACK", CurrencyPricingTool.DIGI_POINTS, 7);

    static int Amount(string item, CurrencyPricingTool currency, int usual) =>
        PricingPlugin.Instance.GetItem(item)?.GetPrice_Int(currency) is > 0 and var amount ? amount : usual;
}
