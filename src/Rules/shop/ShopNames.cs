namespace Clankdown.Rules;

/// <summary>What the saved game and the career need from the shop.</summary>
public static class ShopNames
{
    extension(PlayerGameData saved)
    {
        /// <summary>Gives the player what was paid for.</summary>
        public void purchaseSuccessfull(string purchaseId, ePurchaseType purchaseType)
        {
            Log.Debug($"PlayerGameData purchaseSuccessfull ==> {purchaseId}  :   purchaseType ==> {purchaseType}");
            if (ShopData.Instance.GetItemData(purchaseId) is { } item)
                Till.HandOver(item, purchaseType);
        }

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
