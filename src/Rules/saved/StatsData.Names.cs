namespace Clankdown.Game;

/// <content>The figures under the names that older code uses.</content>
public sealed partial class StatsData
{
    public float FightTime { get => m_FightTime; set => m_FightTime = value; }
    public float TimeLimit { get => m_TimeLimit; set => m_TimeLimit = value; }
    public int SupportCardCount { get => m_SupportCardCount; set => m_SupportCardCount = value; }
    public int WonFightWith3OverClockedRobot { get => m_WonFightWith3OverClockedRobot; set => m_WonFightWith3OverClockedRobot = value; }
    public int DigiCoinsEarned { get => m_DigiCoinsEarned; set => m_DigiCoinsEarned = value; }
    public int WonFightWithSynergisedTeam { get => m_WonFightWithSynergisedTeam; set => m_WonFightWithSynergisedTeam = value; }
    public int UseSpecialPower { get => m_UseSpecialPower; set => m_UseSpecialPower = value; }
    public int RobotLevel { get => m_RobotLevel; set => m_RobotLevel = value; }
    public int MaxDamageQTCount { get => m_MaxDamageQTCount; set => m_MaxDamageQTCount = value; }
    public int WonDifferentFight { get => m_WonDifferentFight; set => m_WonDifferentFight = value; }
    public int PromotionCount { get => m_PromotionCount; set => m_PromotionCount = value; }
    public int MaxSPLevel { get => m_MaxSPLevel; set => m_MaxSPLevel = value; }
    public int WonFightWithOpponentSynergised { get => m_WonFightWithOpponentSynergised; set => m_WonFightWithOpponentSynergised = value; }
    public int WonFightsWithoutSP { get => m_WonFightsWithoutSP; set => m_WonFightsWithoutSP = value; }
    public bool IsOppTeamSynergised { get => m_IsOppTeamSynergised; set => m_IsOppTeamSynergised = value; }
    public bool IsPlayerTeamSynergised { get => m_IsPlayerTeamSynergised; set => m_IsPlayerTeamSynergised = value; }
    public int DefeatBoss_1_to_3 { get => m_DefeatBoss_1_to_3; set => m_DefeatBoss_1_to_3 = value; }
    public int DefeatBoss_4_to_6 { get => m_DefeatBoss_4_to_6; set => m_DefeatBoss_4_to_6 = value; }
    public int DefeatBoss_7_to_9 { get => m_DefeatBoss_7_to_9; set => m_DefeatBoss_7_to_9 = value; }
    public int ExporeSynergy { get => m_ExporeSynergy; set => m_ExporeSynergy = value; }
    public int ExporeSynergyBible { get => m_ExporeSynergyBible; set => m_ExporeSynergyBible = value; }
    public int ExporeSpecialSkills { get => m_ExporeSpecialSkills; set => m_ExporeSpecialSkills = value; }
    public int ExporeOverclock { get => m_ExporeOverclock; set => m_ExporeOverclock = value; }
    public int DailyBonusClaimed { get => m_DailyBonusClaimed; set => m_DailyBonusClaimed = value; }
    public bool IsSPButtonPressed { get => m_SPButtonPressed; set => m_SPButtonPressed = value; }
}
