using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the saved game.</summary>
[EditorBrowsable(Never)]
public static class SavedNames
{
    extension(RobotBattery battery)
    {
        [EditorBrowsable(Never)] public int m_iLevel { get => battery.Level; set => battery.Level = value; }
        [EditorBrowsable(Never)] public long m_fLastFillingTick => battery.LastFillingTick;
        [EditorBrowsable(Never)] public int MaxBatteryLevel => RobotBattery.m_maxBatteryLevel;
        [EditorBrowsable(Never)] public int BatteryStartIndex => battery.m_iStartBatteryIndex;
        [EditorBrowsable(Never)] public int BatteryEndIndex => battery.m_iEndBatteryIndex;
        [EditorBrowsable(Never)] public bool BatteryConsumed { get => battery.m_bBatteryConsumed; set => battery.m_bBatteryConsumed = value; }
        [EditorBrowsable(Never)] public bool BatteryMadeFull { get => battery.m_bBatteryMadeFull; set => battery.m_bBatteryMadeFull = value; }
    }

    extension(StatsData figures)
    {
        [EditorBrowsable(Never)] public bool isOwnAllRobotInSynergy(SkillInfo skill) => PlayerGameData.Instance.OwnsAllRobotsOf(skill);
        [EditorBrowsable(Never)] public int TotalGrindCurrencyEarnedCoin => figures.m_iTotalGrindCurrencyEarnedCoin;
        [EditorBrowsable(Never)] public float FightTime { get => figures.m_FightTime; set => figures.m_FightTime = value; }
        [EditorBrowsable(Never)] public float TimeLimit { get => figures.m_TimeLimit; set => figures.m_TimeLimit = value; }
        [EditorBrowsable(Never)] public int SupportCardCount { get => figures.m_SupportCardCount; set => figures.m_SupportCardCount = value; }
        [EditorBrowsable(Never)] public int WonFightWith3OverClockedRobot { get => figures.m_WonFightWith3OverClockedRobot; set => figures.m_WonFightWith3OverClockedRobot = value; }
        [EditorBrowsable(Never)] public int DigiCoinsEarned { get => figures.m_DigiCoinsEarned; set => figures.m_DigiCoinsEarned = value; }
        [EditorBrowsable(Never)] public int WonFightWithSynergisedTeam { get => figures.m_WonFightWithSynergisedTeam; set => figures.m_WonFightWithSynergisedTeam = value; }
        [EditorBrowsable(Never)] public int UseSpecialPower { get => figures.m_UseSpecialPower; set => figures.m_UseSpecialPower = value; }
        [EditorBrowsable(Never)] public int RobotLevel { get => figures.m_RobotLevel; set => figures.m_RobotLevel = value; }
        [EditorBrowsable(Never)] public int MaxDamageQTCount { get => figures.m_MaxDamageQTCount; set => figures.m_MaxDamageQTCount = value; }
        [EditorBrowsable(Never)] public int WonDifferentFight { get => figures.m_WonDifferentFight; set => figures.m_WonDifferentFight = value; }
        [EditorBrowsable(Never)] public int PromotionCount { get => figures.m_PromotionCount; set => figures.m_PromotionCount = value; }
        [EditorBrowsable(Never)] public int MaxSPLevel { get => figures.m_MaxSPLevel; set => figures.m_MaxSPLevel = value; }
        [EditorBrowsable(Never)] public int WonFightWithOpponentSynergised { get => figures.m_WonFightWithOpponentSynergised; set => figures.m_WonFightWithOpponentSynergised = value; }
        [EditorBrowsable(Never)] public int WonFightsWithoutSP { get => figures.m_WonFightsWithoutSP; set => figures.m_WonFightsWithoutSP = value; }
        [EditorBrowsable(Never)] public bool IsOppTeamSynergised { get => figures.m_IsOppTeamSynergised; set => figures.m_IsOppTeamSynergised = value; }
        [EditorBrowsable(Never)] public bool IsPlayerTeamSynergised { get => figures.m_IsPlayerTeamSynergised; set => figures.m_IsPlayerTeamSynergised = value; }
        [EditorBrowsable(Never)] public int DefeatBoss_1_to_3 { get => figures.m_DefeatBoss_1_to_3; set => figures.m_DefeatBoss_1_to_3 = value; }
        [EditorBrowsable(Never)] public int DefeatBoss_4_to_6 { get => figures.m_DefeatBoss_4_to_6; set => figures.m_DefeatBoss_4_to_6 = value; }
        [EditorBrowsable(Never)] public int DefeatBoss_7_to_9 { get => figures.m_DefeatBoss_7_to_9; set => figures.m_DefeatBoss_7_to_9 = value; }
        [EditorBrowsable(Never)] public int ExporeSynergy { get => figures.m_ExporeSynergy; set => figures.m_ExporeSynergy = value; }
        [EditorBrowsable(Never)] public int ExporeSynergyBible { get => figures.m_ExporeSynergyBible; set => figures.m_ExporeSynergyBible = value; }
        [EditorBrowsable(Never)] public int ExporeSpecialSkills { get => figures.m_ExporeSpecialSkills; set => figures.m_ExporeSpecialSkills = value; }
        [EditorBrowsable(Never)] public int ExporeOverclock { get => figures.m_ExporeOverclock; set => figures.m_ExporeOverclock = value; }
        [EditorBrowsable(Never)] public int DailyBonusClaimed { get => figures.m_DailyBonusClaimed; set => figures.m_DailyBonusClaimed = value; }
        [EditorBrowsable(Never)] public bool IsSPButtonPressed { get => figures.m_SPButtonPressed; set => figures.m_SPButtonPressed = value; }
    }

    extension(TauntData it)
    {
        [EditorBrowsable(Never)] public byte GetTierIntro(int tier) => it.m_TierIntro[tier];
        [EditorBrowsable(Never)] public byte GetTierCompleted(int tier) => it.m_TierCompleted[tier];
        [EditorBrowsable(Never)] public void SetTierCompleted(int tier, byte value) => it.m_TierCompleted[tier] = value;
        [EditorBrowsable(Never)] public byte GetLadderElement(int tier, int ladder) => it.m_LadderIntro[tier * Globals.MAX_LADDERS_PER_TIER + ladder];
    }

    extension(Globals)
    {
        [EditorBrowsable(Never)] public static bool gIsPremiumUser { get => CustomPlayerPref.GetInt("premium_user") != 0; set => CustomPlayerPref.SetInt("premium_user", value ? 1 : 0); }
        [EditorBrowsable(Never)] public static int FreeRobotTipBubbleShown { get => CustomPlayerPref.GetInt("FreeRobotTipShown"); set => CustomPlayerPref.SetInt("FreeRobotTipShown", value); }
        [EditorBrowsable(Never)] public static int FacebookRewardGiven { get => CustomPlayerPref.GetInt("Facebook_Reward"); set => CustomPlayerPref.SetInt("Facebook_Reward", value); }
        [EditorBrowsable(Never)] public static int FacebookLikeCoinGiven { get => CustomPlayerPref.GetInt("FacebookLikeCoinCollected"); set => CustomPlayerPref.SetInt("FacebookLikeCoinCollected", value); }
        [EditorBrowsable(Never)] public static int YoutubeLikeCoinGiven { get => CustomPlayerPref.GetInt("YoutubeLikeCoinCollected"); set => CustomPlayerPref.SetInt("YoutubeLikeCoinCollected", value); }
        [EditorBrowsable(Never)] public static int TweeterLikeCoinGiven { get => CustomPlayerPref.GetInt("TweeterLikeCoinCollected"); set => CustomPlayerPref.SetInt("TweeterLikeCoinCollected", value); }
        [EditorBrowsable(Never)] public static int DailyBattleRewardScreenShown { get => CustomPlayerPref.GetInt("DailyBattleRewardScreenShown"); set => CustomPlayerPref.SetInt("DailyBattleRewardScreenShown", value); }
        [EditorBrowsable(Never)] public static int FreeBatteryRechargeGiven { get => CustomPlayerPref.GetInt("USER_FREE_BATTERY_RECHARGE"); set => CustomPlayerPref.SetInt("USER_FREE_BATTERY_RECHARGE", value); }
        [EditorBrowsable(Never)] public static int ShowOfferInApp { get => CustomPlayerPref.GetInt("Show_Offer_Inapp"); set => CustomPlayerPref.SetInt("Show_Offer_Inapp", value); }
        [EditorBrowsable(Never)] public static int ShowFreeEnergyBubbleTip { get => CustomPlayerPref.GetInt("Show_Free_Energy_Bubble"); set => CustomPlayerPref.SetInt("Show_Free_Energy_Bubble", value); }
        [EditorBrowsable(Never)] public static int IsChristmasCalenderExpired { get => CustomPlayerPref.GetInt("ChristmasCalenderExpired"); set => CustomPlayerPref.SetInt("ChristmasCalenderExpired", value); }
        [EditorBrowsable(Never)] public static int IsGlobalMultiPlayerActive { get => CustomPlayerPref.GetInt("Global Multiplayer_Active"); set => CustomPlayerPref.SetInt("Global Multiplayer_Active", value); }
        [EditorBrowsable(Never)] public static int KeyTipBubbleShown { get => CustomPlayerPref.GetInt("BubbleTipForKeyShown"); set => CustomPlayerPref.SetInt("BubbleTipForKeyShown", value); }
    }

    extension(PlayerRobotCardInfo it)
    {
        [EditorBrowsable(Never)] public float xp { get => it.CurrentXP; set => it.CurrentXP = value; }
        [EditorBrowsable(Never)] public RobotBattery m_Energy => it.Energy;
    }

    extension(Wallet it)
    {
        [EditorBrowsable(Never)] public int m_DigiPoints { get => it.DigiPoint; set => it.DigiPoint = value; }
        [EditorBrowsable(Never)] public int m_GoldPoints { get => it.GoldPoint; set => it.GoldPoint = value; }
        [EditorBrowsable(Never)] public int m_EnergyUnits { get => it.EnergyUnits; set => it.EnergyUnits = value; }
    }

    extension(PlayerRobotCardInfo it)
    {
        [EditorBrowsable(Never)] public void DecreaseRobotSats(StructSupportCard card) => it.ApplyCard(card, -card.m_fPercentage);
    }
}
