using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for cards and robots.</summary>
[EditorBrowsable(Never)]
public static class CardNames
{
    extension(Buff buff)
    {
        [EditorBrowsable(Never)] public bool IsValid => buff.m_eBuffType != eBuffs.NONE && buff.state != Buff.BuffState.None;
    }

    extension(BuffSystem buffs)
    {
        [EditorBrowsable(Never)] public static BuffSystem instance => BuffSystem.Instance;

        [EditorBrowsable(Never)] public bool isThisBuffIsTimeBase(eBuffs type) => buffs.BuffInfoList.TryGetValue(type, out Buff? info) && info.isThisTimeBase;
    }

    extension(RobotCardInfo card)
    {
        [EditorBrowsable(Never)] public eRobotSoundType m_eRoboSoundtype { get => card.RobotSoundType; set => card.RobotSoundType = value; }
        [EditorBrowsable(Never)] public RobotHitReachType m_eRobotHitReach { get => card.HitReach; set => card.HitReach = value; }
        [EditorBrowsable(Never)] public eRobotBehavior m_eRobotBehavior { get => card.RobotBehavior; set => card.RobotBehavior = value; }
        [EditorBrowsable(Never)] public int m_iNoOfPromotionsDone { get => card.NoOfPromotionsDone; set => card.NoOfPromotionsDone = value; }
        [EditorBrowsable(Never)] public int m_iCurrentLevel { get => card.CurrentLevel; set => card.CurrentLevel = value; }
        [EditorBrowsable(Never)] public eRobotCardTypes m_eRobotCardType { get => card.RobotCardType; set => card.RobotCardType = value; }
        [EditorBrowsable(Never)] public APS m_objBaseAPS { get => card.BaseAPS; set => card.BaseAPS = value; }
        [EditorBrowsable(Never)] public APS m_objMaxAPS { get => card.MaxAPs; set => card.MaxAPs = value; }
        [EditorBrowsable(Never)] public int MaxlevelUp => card.m_iMaxLevel;
        [EditorBrowsable(Never)] public APS EqualizedAPS => card.equalizeAps;

        [EditorBrowsable(Never)] public string RobotName { get => card.m_strRobotName; set => card.m_strRobotName = value; }
        [EditorBrowsable(Never)] public RobotType Type { get => card.m_eRobotType; set => card.m_eRobotType = value; }
    }

    extension(SpecialPowerData it)
    {
        [EditorBrowsable(Never)] public eSpecialPowerType SpecialPowerType => it.m_eSpecialPowerType;
        [EditorBrowsable(Never)] public string SPName => it.m_strSPName;

        [EditorBrowsable(Never)] public void Print() => Log.Debug($"m_eSpecialPowerType : {it.m_eSpecialPowerType} m_iDamageLevel : {it.m_iDamageLevel} m_strSPName : {it.m_strSPName}");
    }

    extension(StructSupportCard card)
    {
        [EditorBrowsable(Never)] public eSupportCardID SupportCardId { get => card.m_eSupportCardId; set => card.m_eSupportCardId = value; }
        [EditorBrowsable(Never)] public eSupportCardType SupportCardType { get => card.m_eSupportCardType; set => card.m_eSupportCardType = value; }
        [EditorBrowsable(Never)] public eSupportCardInfluenceType SupportCardInfluenceType { get => card.m_eSupportCardInfluenceType; set => card.m_eSupportCardInfluenceType = value; }
        [EditorBrowsable(Never)] public List<eRobotCardName> RobotNameList { get => card.m_RobotNameList; set => card.m_RobotNameList = value; }
        [EditorBrowsable(Never)] public void PrintData() { }

        [EditorBrowsable(Never)] public float Percentage { get => card.m_fPercentage; set => card.m_fPercentage = value; }
    }

    extension(SupportCardInfo it)
    {
        [EditorBrowsable(Never)] public Dictionary<eSupportCardID, StructSupportCard> m_SupportCardList => it.SupportCardList;
        [EditorBrowsable(Never)]
        public List<StructSupportCard>? GetSupportCardListForAllRobots() =>
            it.SupportCardList.Count == 0 ? null : [.. it.SupportCardList.Values.Where(SupportCardInfo.IsCommon)];
    }

    extension(RobotCardHandler it)
    {
        [EditorBrowsable(Never)] public eRobotCardName m_RobotName => it.RobotName;
        /// <summary>Does nothing: no card is shown without an object of its own.</summary>
        [EditorBrowsable(Never)] public void SetCard(StructRobotBasicInfo info) { }
    }

    extension(SupportCardHandler it)
    {
        /// <summary>Does nothing: no support card has a battery.</summary>
        [EditorBrowsable(Never)] public void SetEnergyLevel(int level) { }

        /// <summary>Does nothing: no support card is made from a robot.</summary>
        [EditorBrowsable(Never)] public void SetCard(StructRobotBasicInfo info) { }
    }

    extension(APS strength)
    {
        [EditorBrowsable(Never)] public void DecreaseHealthByPercentage(float percentage) => strength.Armor -= strength.Armor * percentage;
        [EditorBrowsable(Never)] public void DecreaseDamageByPercentage(float percentage) => strength.Power -= strength.Power * percentage;
    }

    extension(SpecialPower it)
    {
        [EditorBrowsable(Never)] public List<SpecialPowerData> m_objSpecialPowerInfoList => it.SpecialPowerInfoList;
        [EditorBrowsable(Never)] public eSpecialPowerType m_eMaxSPUnlockLevel { get => it.MaxSPUnlockLevel; set => it.MaxSPUnlockLevel = value; }
    }

    extension(Buff it)
    {
        [EditorBrowsable(Never)] public static ref Action<Buff>? OnBuffCompletedEvent => ref App.State<Unheard>().Completed;
    }

    extension(BuffSystem)
    {
        [EditorBrowsable(Never)] public static void ClearInstance() => Node.Named("BuffSystem")?.Destroy();
    }

    /// <summary>Nothing tells of it any more.</summary>
    sealed class Unheard
    {
        public Action<Buff>? Completed;
    }
}
