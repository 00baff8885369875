/*
 * Offers names for shop, reward, save and career members to code that compiles against them, and
 * keeps those names out of editor completion. EditorBrowsable(Never) affects the editor alone: a
 * call by one of these names compiles and runs as usual. Each property reads or writes a member of
 * its receiver, or of PackTable for the packs, and holds no value itself.
 */
using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the shop.</summary>
[EditorBrowsable(Never)]
public static class ShopwindowNames
{
    extension(PromotionalDeals it)
    {
        [EditorBrowsable(Never)] public PromotionalDeals.ePROMO_MODE getPomoMode() => it.eCurrentMode;
        [EditorBrowsable(Never)] public void createStarterPackOffer() { }
    }

    extension(QuestRewardData reward)
    {
        // Reads and writes go straight to the reward's own quantity, with no range check on the
        // way; the other properties of this block work alike.
        [EditorBrowsable(Never)] public int Quantity { get => reward.quantity; set => reward.quantity = value; }
        [EditorBrowsable(Never)] public ePassiveSkills SynergyPack { get => reward.synergyPack; set => reward.synergyPack = value; }
        [EditorBrowsable(Never)] public eRewardTypes RewardTypes { get => reward.rewardType; set => reward.rewardType = value; }
        [EditorBrowsable(Never)] public eRobotCardTypes RobotCardTypes { get => reward.cardType; set => reward.cardType = value; }
        [EditorBrowsable(Never)] public eSupportCardType SupportCardTyp { get => reward.sptCardType; set => reward.sptCardType = value; }
        [EditorBrowsable(Never)] public eRobotCardName RobotCardName { get => reward.robotCard; set => reward.robotCard = value; }
        [EditorBrowsable(Never)] public eSupportCardID SupportCardID { get => reward.supportCard; set => reward.supportCard = value; }
        [EditorBrowsable(Never)] public ePackCardID PackCardID { get => reward.pack; set => reward.pack = value; }
        [EditorBrowsable(Never)] public eBuffs BuffID { get => reward.buff; set => reward.buff = value; }
        [EditorBrowsable(Never)] public ePurchaseType Gacha_Pack_Pch_Type { get => reward.gacha_pack_pch_type; set => reward.gacha_pack_pch_type = value; }
        [EditorBrowsable(Never)] public void PrintData() { }
    }

    extension(PlayerGameData saved)
    {
        [EditorBrowsable(Never)] public ePassiveSkills m_ePlayerActiveSynergy { get => saved.ActivePlayerSynergy; set => saved.ActivePlayerSynergy = value; }
        // The lists have no setter, so callers can't put another list in the save through these
        // names.
        [EditorBrowsable(Never)] public List<ePassiveSkills> m_eOwnSynergyList => saved.OwnedSynergyList;
        [EditorBrowsable(Never)] public List<eRobotCardName> m_eOwnRobotCardNameList => saved.OwnedRobotCardNameList;
        [EditorBrowsable(Never)] public List<eSupportCardID> m_eOwnSupportCardNameList => saved.OwnSupportCardNameList;
        /// <summary>The purchase front end takes sold cards away itself.</summary>
        [EditorBrowsable(Never)] public void sellSuccessfull(string purchaseId) { }
    }

    extension(GameProgressionController career)
    {
        // The career is not looked at: whichever one is asked, the dictionary comes from the
        // shared PackTable.
        [EditorBrowsable(Never)] public Dictionary<ePackCardID, StructPackInfo> m_objPackBasicInfoList => PackTable.Instance.Packs;
    }

    extension(PurchaseData)
    {
        // Called on the type, since the extension block names no receiver. It clears the shared
        // slot, and an object already handed out lives on with whoever holds it.
        [EditorBrowsable(Never)] public static void ClearInstance() => Single<PurchaseData>.It = null;
    }
}
