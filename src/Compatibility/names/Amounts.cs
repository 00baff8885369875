using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for amounts in the price table.</summary>
[EditorBrowsable(Never)]
public static class Amounts
{
    extension(Globals)
    {
        [EditorBrowsable(Never)] public static int FacebookRewardCash => Of("FB_LOGIN_REWARD", CurrencyPricingTool.GOLD_POINTS, 5);
        [EditorBrowsable(Never)] public static int StarterPackRealCoinsQty => Of("STARTERPACK", CurrencyPricingTool.IAP, 20000);
        [EditorBrowsable(Never)] public static int StarterPackGoldCoinsQty => Of("STARTERPACK", CurrencyPricingTool.GOLD_POINTS, 20);
        [EditorBrowsable(Never)] public static int StarterPackBatteryQty => Of("STARTERPACK", CurrencyPricingTool.DIGI_POINTS, 7);
    }

    static int Of(string item, CurrencyPricingTool currency, int usual) =>
        PricingPlugin.Instance.GetItem(item)?.GetPrice_Int(currency) is > 0 and var amount ? amount : usual;
}
