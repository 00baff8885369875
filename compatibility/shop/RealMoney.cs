using static Clankdown.Rules.ShopData;

namespace Clankdown.Compatibility;

/// <summary>In-app purchases: an external store that sells for real money.</summary>
public interface IMoneyStore
{
    /// <summary>Calls back once, now or later. The player has paid if it says so, and only then.</summary>
    void Buy(string productId, Action<MoneyStoreAnswer> answer);
}

public enum MoneyStoreAnswer { Paid, Failed, Cancelled }

/// <summary>Purchases for real money. This game has none: without a store, every purchase is refused.</summary>
public static class RealMoney
{
    public static ref IMoneyStore? Store => ref Attached.Value<IMoneyStore?>();

    public static void Buy(ShopItemData item)
    {
        if (Store is { } store)
            store.Buy(item.m_ProductID, answer => End(item, answer));
        else
            End(item, MoneyStoreAnswer.Failed);
    }

    static void End(ShopItemData item, MoneyStoreAnswer answer)
    {
        if (answer == MoneyStoreAnswer.Paid)
        {
            Globals.UserSpentValue += UserInAppInfo.Instance.m_UserInAppInfoData.GetValueOrDefault(item.m_ProductID);
            Checkout.Buy(item, price: 0, ePurchaseType.INAPP);
        }
        (string title, string text) = answer switch
        {
            MoneyStoreAnswer.Paid => ("success_text", "pruchase_successful_msg"),
            MoneyStoreAnswer.Failed => ("error_text", "pruchase_failed_msg"),
            _ => ("cancel_text", "pruchase_cancelled_msg"),
        };
        PopUpController.Note(title, Texts.Of(text));
    }

    extension(ShopData shop)
    {
        /// <summary>Labels of real-money buttons by product id.</summary>
        public Dictionary<string, string> m_InappProductList => shop.Items
            .Where(item => PricingPlugin.Instance.IsInitialized
                ? PricingPlugin.Instance.GetItem(item.m_ProductID)?.GetPrice(CurrencyPricingTool.IAP) > 0
                : item.m_ePurchaseType == ePurchaseType.INAPP)
            .ToDictionary(item => item.m_ProductID, _ => Texts.Capitals("buy_text"));
    }
}

/// <summary>How much each real-money product adds to the sum that a player has spent.</summary>
public sealed class UserInAppInfo
{
    const string Path = "UserPurchaseInfo/user_inapp_info_data.txt";

    /// <summary>Amounts by product id.</summary>
    public Dictionary<string, float> m_UserInAppInfoData = [];

    public UserInAppInfo() => ReadUserInAppInfoData();

    public static UserInAppInfo Instance => App.State<UserInAppInfo>();

    public void Init() { }

    public void ReadUserInAppInfoData()
    {
        m_UserInAppInfoData.Clear();
        foreach (TableRow row in GameTable.Open(Path).Rows(untilEnd: true))
            if (row.Text(0, "product id", out string product) & row.Float(1, "amount", out float amount))
                m_UserInAppInfoData[product] = amount;
    }

    public void print()
    {
        foreach ((string product, float amount) in m_UserInAppInfoData)
            Log.Error($"Key = {product}, Value = {amount}");
    }
}

/// <summary>Amounts need no more than their product: <see cref="UserInAppInfo"/>.</summary>
public sealed record UserInAppInfoData;

/// <summary>Whether a product can be bought again.</summary>
public enum eConsumableType { consumable, nonconsumable }
