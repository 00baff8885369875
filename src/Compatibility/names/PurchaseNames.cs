using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for purchases.</summary>
[EditorBrowsable(Never)]
public static class PurchaseNames
{
    extension(InAppPurchase counter)
    {
        [EditorBrowsable(Never)] public ref PlayerRobotCardInfo? m_cardInfo => ref Till.Robot;
        [EditorBrowsable(Never)] public ref List<eRobotCardName> synergyRobots => ref Till.SynergyRobots;
        [EditorBrowsable(Never)] public int productValueInGold => counter.Price.Gold.ToPay;
        [EditorBrowsable(Never)] public int productValueInDigi => counter.Price.Digi.ToPay;
        [EditorBrowsable(Never)] public int synergyGoldTotalValue => counter.Price.Gold.ToPay;
        [EditorBrowsable(Never)] public int synergyDigiTotalValue => counter.Price.Digi.ToPay;
        [EditorBrowsable(Never)] public List<eRobotCardName> GetSynergyRobotList() => Till.SynergyRobots;
        [EditorBrowsable(Never)] public static void SellProduct() => Till.Sold?.Invoke(InAppPurchase.productPurchaseId);
        [EditorBrowsable(Never)] public bool UnlockProduct(string? productId, ePurchaseType purchaseType) => Till.UnlockProduct(productId, purchaseType);
    }

    extension(InAppPurchase)
    {
        [EditorBrowsable(Never)] public static ref Action<string, ePurchaseType>? purchaseSuccessfull => ref Till.Bought;
        [EditorBrowsable(Never)] public static ref Action<string>? sellSuccessfull => ref Till.Sold;
    }

    extension(GachaSystem it)
    {
        [EditorBrowsable(Never)] public void Clear() => it.packs.Clear();
    }

    extension(RobotVisiblityHandler)
    {
        [EditorBrowsable(Never)] public static void ClearInstance() => Single<RobotVisiblityHandler>.It = null;
    }
}
