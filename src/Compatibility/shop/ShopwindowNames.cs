namespace Clankdown.Compatibility;

/// <summary>What the shop could be asked as well, and nobody asks.</summary>
public static class ShopwindowNames
{
    extension(PromotionalDeals it)
    {
        public PromotionalDeals.ePROMO_MODE getPomoMode() => it.eCurrentMode;
        public void createStarterPackOffer() { }
    }

    extension(QuestRewardData reward)
    {
        public int Quantity { get => reward.quantity; set => reward.quantity = value; }
        public ePassiveSkills SynergyPack { get => reward.synergyPack; set => reward.synergyPack = value; }
        public eRewardTypes RewardTypes { get => reward.rewardType; set => reward.rewardType = value; }
        public eRobotCardTypes RobotCardTypes { get => reward.cardType; set => reward.cardType = value; }
        public eSupportCardType SupportCardTyp { get => reward.sptCardType; set => reward.sptCardType = value; }
        public eRobotCardName RobotCardName { get => reward.robotCard; set => reward.robotCard = value; }
        public eSupportCardID SupportCardID { get => reward.supportCard; set => reward.supportCard = value; }
        public ePackCardID PackCardID { get => reward.pack; set => reward.pack = value; }
        public eBuffs BuffID { get => reward.buff; set => reward.buff = value; }
        public ePurchaseType Gacha_Pack_Pch_Type { get => reward.gacha_pack_pch_type; set => reward.gacha_pack_pch_type = value; }
        public void PrintData() { }
    }

    extension(PlayerGameData saved)
    {
        public ePassiveSkills m_ePlayerActiveSynergy { get => saved.ActivePlayerSynergy; set => saved.ActivePlayerSynergy = value; }
        public List<ePassiveSkills> m_eOwnSynergyList => saved.OwnedSynergyList;
        public List<eRobotCardName> m_eOwnRobotCardNameList => saved.OwnedRobotCardNameList;
        public List<eSupportCardID> m_eOwnSupportCardNameList => saved.OwnSupportCardNameList;
        /// <summary>The purchase front end takes sold cards away itself.</summary>
        public void sellSuccessfull(string purchaseId) { }
    }

    extension(GameProgressionController career)
    {
        public Dictionary<ePackCardID, StructPackInfo> m_objPackBasicInfoList => PackTable.Instance.Packs;
    }
}
