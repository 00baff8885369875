namespace Clankdown.Compatibility;

/// <summary>Older names for what lies on the counter, and for the till's own ways to hand it over.</summary>
public static class PurchaseNames
{
    extension(InAppPurchase counter)
    {
        public ref PlayerRobotCardInfo? m_cardInfo => ref Till.Robot;
        public ref List<eRobotCardName> synergyRobots => ref Till.SynergyRobots;
        public int productValueInGold => counter.Price.Gold.ToPay;
        public int productValueInDigi => counter.Price.Digi.ToPay;
        public int synergyGoldTotalValue => counter.Price.Gold.ToPay;
        public int synergyDigiTotalValue => counter.Price.Digi.ToPay;
        public List<eRobotCardName> GetSynergyRobotList() => Till.SynergyRobots;
        public static void SellProduct() => Till.Sold?.Invoke(InAppPurchase.productPurchaseId);
        public bool UnlockProduct(string? productId, ePurchaseType purchaseType) => Till.UnlockProduct(productId, purchaseType);
    }

    extension(InAppPurchase)
    {
        public static ref Action<string, ePurchaseType>? purchaseSuccessfull => ref Till.Bought;
        public static ref Action<string>? sellSuccessfull => ref Till.Sold;
    }

    extension(GachaSystem it)
    {
        public void Clear() => it.packs.Clear();
    }
}
