namespace Clankdown.Game;

/// <summary>What the saved game and the career are asked for, but the shop knows.</summary>
public static class ShopNames
{
    extension(PlayerGameData saved)
    {
        /// <summary>What was paid for is handed over.</summary>
        public void purchaseSuccessfull(string purchaseId, ePurchaseType purchaseType)
        {
            Log.Debug($"PlayerGameData purchaseSuccessfull ==> {purchaseId}  :   purchaseType ==> {purchaseType}");
            if (ShopData.Instance.GetItemData(purchaseId) is { } item)
                Till.HandOver(item, purchaseType);
        }

        /// <summary>The purchase front end takes sold cards away itself.</summary>
        public void sellSuccessfull(string purchaseId) { }

        public bool IsCardOwned(eProductCategory category, string cardName) => category switch
        {
            eProductCategory.SUPPORT_CARD => Strings.TryParseMember(cardName, out eSupportCardID card) && saved.OwnSupportCardNameList.Contains(card),
            eProductCategory.ROBOT_CARD => Strings.TryParseMember(cardName, out eRobotCardName robot) && saved.OwnedRobotCardNameList.Contains(robot),
            _ => false,
        };
    }

    extension(GameProgressionController career)
    {
        /// <summary>The fixed contents of a pack that is not drawn.</summary>
        public StructPackInfo? GetPackCardBasicInfo(ePackCardID pack) => PackTable.Instance.Find(pack);
    }
}
