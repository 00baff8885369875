namespace Clankdown.Game;

/// <summary>Older names for what lies on the counter, and for the till's own ways to hand it over.</summary>
public static class PurchaseNames
{
    extension(InAppPurchase counter)
    {
        public int productValueInGold => counter.Price.Gold.ToPay;
        public int productValueInDigi => counter.Price.Digi.ToPay;
        public int synergyGoldTotalValue => counter.Price.Gold.ToPay;
        public int synergyDigiTotalValue => counter.Price.Digi.ToPay;
        public List<eRobotCardName> GetSynergyRobotList() => counter.synergyRobots;
        public static void SellProduct() => InAppPurchase.sellSuccessfull?.Invoke(InAppPurchase.productPurchaseId);
        public bool UnlockProduct(string? productId, ePurchaseType purchaseType) => Till.UnlockProduct(productId, purchaseType);
    }
}
