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

        /// <summary>Whether the player can still use something in it; of a crate, something of each group from which it is filled.</summary>
        public bool HasRoomFor(ShopData.ShopItemData item)
        {
            if (item.m_ProductCategory != eProductCategory.PACK_DATA)
                return saved.HasRoomFor(item.m_ProductCategory, item.m_ItemName);

            ePackCardID id = Strings.ParseEnum(ePackCardID.None, item.m_ItemName);
            if (GachaSystem.IsCrate(id))
                return GachaSystem.Instance.GetPackData((int)id) is not { } crate
                    || crate.sets.SelectMany(set => set.items).Where(group => group.noOfProducts > 0)
                        .All(group => group.items.Exists(thing => saved.HasRoomFor(group.eProduct, thing.itemName)));

            return PackTable.Instance.Find(id) is not { } pack
                || pack.m_objPackContentsList.Exists(thing => saved.HasRoomFor(thing.categoryName, thing.itemName));
        }

        /// <summary>Whether another copy of a card would still be counted.</summary>
        public bool HasRoomFor(eProductCategory category, string name) => byte.MaxValue > category switch
        {
            eProductCategory.ROBOT_CARD => saved.GetRobotCardQuantity(Strings.ParseEnum(eRobotCardName.none, name)),
            eProductCategory.SUPPORT_CARD => saved.GetSupportCardQuantity(Strings.ParseEnum(eSupportCardID.None, name)),
            eProductCategory.BUFF => saved.GetBuffCardQuantity(Strings.ParseEnum(eBuffs.NONE, name)),
            _ => 0,
        };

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
