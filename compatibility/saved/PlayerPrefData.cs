/*
 * Turns the records of older games into single values in CustomPlayerPref, which does the storing;
 * PlayerPrefData keeps no state of its own. Each key is built from fixed text and, where needed, a
 * robot's name, an enum member or a number, so a save and its load have to build the same one.
 * Lists are a count and entries numbered from 1: SaveEntry writes them, and LoadEntries reads them
 * through Numbers. LoadRobotStatsInfo gathers nine values into a RobotStats, which from then on
 * counts in memory.
 */
namespace Clankdown.Compatibility;

/// <summary>
/// Keys use only the number, so a cast such as (eAchievement)12 needs no named member and leads to
/// Achievement12.
/// </summary>
public enum eAchievement { Achievement0, Achievement57 = 57 }

/// <summary>
/// The member's name is itself the key, as in HallofFrame3, so renaming a member loses the records
/// saved under it.
/// </summary>
public enum eHallofFame { HallofFrame1, HallofFrame2, HallofFrame3, HallofFrame4, HallofFrame5, HallofFrame6 }

/// <summary>
/// These names become part of the upgrade keys, as in X_EquippedCoolent for a robot X, so their
/// spelling has to stay.
/// </summary>
public enum eRobotInternalParts { MainFrame, PowerCore, MotherBoard, Hydraulics, Coolent }

/// <summary>The decals between have only numbers.</summary>
public enum eCustomizationDecal { Base, MAX_COUNT = 8 }

/// <summary>Records of older games, enciphered, under the keys that those games gave them.</summary>
public static class PlayerPrefData
{
    public static string GetSavedGameVersion() => CustomPlayerPref.GetString("Key_LAST_SAVED_GAME_VERSION");
    public static int MultiplayerFightsWon { get => CustomPlayerPref.GetInt("mp_fights_won"); set => CustomPlayerPref.SetInt("mp_fights_won", value); }

    public static void LoadContinueSession() { }
    public static void SaveContinueSession(int tier, int gameMode, int difficulty)
    {
        CustomPlayerPref.SetInt("CONTINUE_SESSION_TIER", tier);
        CustomPlayerPref.SetInt("CONTINUE_SESSION_GAMEMODE", gameMode);
        CustomPlayerPref.SetInt("CONTINUE_SESSION_FSDIFFICULTY", difficulty);
    }

    // achievements had only numbers
    public static void SaveAchievementData(eAchievement number) => CustomPlayerPref.SetInt($"Achievement{(int)number}", 1);
    public static bool LoadAchievementData(eAchievement number) => CustomPlayerPref.GetInt($"Achievement{(int)number}") != 0;
    /// <summary>
    /// The reward has a flag of its own, such as Achievement57RewardColledted, so an achievement
    /// can be reached while its reward is still open.
    /// </summary>
    public static void SetAchRewardColleted(eAchievement number) => CustomPlayerPref.SetInt($"Achievement{(int)number}RewardColledted", 1);
    public static bool IsAchRewardColleted(eAchievement number) => CustomPlayerPref.GetInt($"Achievement{(int)number}RewardColledted") != 0;
    public static void SaveHOFData(eHallofFame place) => CustomPlayerPref.SetInt($"{place}", 1);
    /// <summary>
    /// Only 1 counts here, the value that SaveHOFData writes; the reward flag accepts anything but
    /// 0.
    /// </summary>
    public static bool LoadHOFData(eHallofFame place) => CustomPlayerPref.GetInt($"{place}") == 1;
    public static void SetHOFRewardColleted(eHallofFame place) => CustomPlayerPref.SetInt($"{place}RewardColledted", 1);
    public static bool IsHOFRewardColleted(eHallofFame place) => CustomPlayerPref.GetInt($"{place}RewardColledted") != 0;

    /// <summary>
    /// From here to the damage level, the robot's name enters the key as it is given, so its case
    /// matters. Decals and statistics put it in lower case first.
    /// </summary>
    public static void SaveRobotEquippedUpgradeInfo(string robot, eRobotInternalParts part, int stage) => CustomPlayerPref.SetInt($"{robot}_Equipped{part}", stage);
    public static void SaveRobotPurchasedUpgradeInfo(string robot, eRobotInternalParts part, int stage) => CustomPlayerPref.SetInt($"{robot}_Purchased{part}", stage);
    /// <summary>
    /// Kept as text because ticks are a long and soon exceed what SetInt can take.
    /// </summary>
    public static void SaveRobotUpgradeDeliveryTime(string robot, eRobotInternalParts part, long ticks) => CustomPlayerPref.SetString($"{robot}_{part}DeliveryTime", $"{ticks}");
    public static void SaveRobotRank(string robot, int rank) => CustomPlayerPref.SetInt($"{robot}_Rank", rank);
    public static void SaveRobotTier(string robot, int tier) => CustomPlayerPref.SetInt($"{robot}_Tier", tier);
    public static void SavePlayerDamageLevel(string robot, int level) => CustomPlayerPref.SetInt($"{robot}_DamageLevel", level);
    public static int LoadPlayerDamageLevel(string robot) => CustomPlayerPref.GetInt($"{robot}_DamageLevel");

    public static void SavetOwnedRobotsList(string robot, int number) => SaveEntry("OwnedRobotsListCount", "OwnedRobot", robot, number);
    public static List<string> LoadOwnedRobotList() => LoadEntries("OwnedRobotsListCount", "OwnedRobot");
    public static void SaveTicketinRecievedList(string path, int number) => SaveEntry("TicketRecievedCount", "TicketRecieved", path, number);
    public static List<string> LoadTicketList() => LoadEntries("TicketRecievedCount", "TicketRecieved");
    /// <summary>
    /// Only the count is reset. The old texts stay under their keys, but LoadTicketList no longer
    /// reaches them, and new entries overwrite them from number 1.
    /// </summary>
    public static void DeleteTicketinRecievedList() => CustomPlayerPref.SetInt("TicketRecievedCount", 0);
    public static void SaveFreeRobotTicket(string ticket, int number) => SaveEntry("FreeRobotTicketCount", "FreeRobotTicket", ticket, number);
    public static List<string> LoadFreeRobotTicketList() => LoadEntries("FreeRobotTicketCount", "FreeRobotTicket");

    /// <summary>Drops the oldest tickets; the others move up.</summary>
    public static void DeleteFreeRobotTicket(int dropped)
    {
        // The remaining tickets are all read into a list before anything is written, because the
        // loop below overwrites the keys they come from. Dropping as many as there are, or more,
        // leaves an empty list.
        List<string> left = [.. LoadFreeRobotTicketList().Skip(dropped)];
        CustomPlayerPref.SetInt("FreeRobotTicketCount", left.Count);
        // With tickets A, B, C and one dropped, B goes to number 1 and C to number 2. Number 3
        // still holds C, but the count of 2 hides it.
        for (int i = 0; i < left.Count; i++)
            CustomPlayerPref.SetString($"FreeRobotTicket{i + 1}", left[i]);
    }

    /// <summary>All robots share one count of decals.</summary>
    public static void SavePurchaseCustomizationDecal(string robot, eCustomizationDecal decal, int number)
    {
        // The number is the new shared count and also the place of this decal, so it has to go on
        // from the purchases of all robots, not just of this one.
        CustomPlayerPref.SetInt("DecallCnt", number);
        CustomPlayerPref.SetInt($"{robot.ToLowerInvariant()}_Decal{number}", (int)decal);
    }

    /// <summary>
    /// Base comes first even if nothing was bought. Then every number up to the shared count is
    /// looked up for this robot, including numbers that were used for another robot's purchase.
    /// </summary>
    public static List<eCustomizationDecal> LoadSavedPurchaseCustomizationDecal(string robot) =>
        [eCustomizationDecal.Base, .. Numbers("DecallCnt").Select(number => (eCustomizationDecal)CustomPlayerPref.GetInt($"{robot.ToLowerInvariant()}_Decal{number}"))];
    public static void SaveEquipCustomizationDecal(eCustomizationDecal decal, string robot) =>
        CustomPlayerPref.SetInt($"{robot.ToLowerInvariant()}_DecalEQUIP", (int)decal);
    /// <summary>
    /// The remainder brings a stored number of 8 or more back below MAX_COUNT: 3 stays 3, 8 becomes
    /// Base and 10 becomes 2.
    /// </summary>
    public static eCustomizationDecal LoadEquipCustomizationDecal(string robot) =>
        (eCustomizationDecal)(CustomPlayerPref.GetInt($"{robot.ToLowerInvariant()}_DecalEQUIP") % (int)eCustomizationDecal.MAX_COUNT);

    public static void SaveRobotStatsInfo() { }
    public static RobotStats LoadRobotStatsInfo(string robot)
    {
        // Each call builds a new object from the stored values, so counting on it changes neither
        // the store nor an object loaded earlier.
        return new()
        {
            m_Global_TotalFightCnt = Read("_gl_stats_total"),
            m_Global_WinFightCnt = Read("_gl_stats_win"),
            m_Local_TotalFightCnt = Read("_lo_stats_total"),
            m_Local_WinFightCnt = Read("_lo_stats_win"),
            m_Career_TotalFightCnt = Read("_ca_stats_total"),
            m_Career_WinFightCnt = Read("_ca_stats_win"),
            m_RipOff_TotalCnt = Read("_robotstats_ripoff_total"),
            m_RipOff_SucessCnt = Read("_robotstats_ripoff_sucess"),
            m_totalEarning = Read("_robotstats_total_earning"),
        };

        // The invariant lower case gives the same key under every system language.
        int Read(string key) => CustomPlayerPref.GetInt(robot.ToLowerInvariant() + key);
    }

    // a list: a count, and an entry under a key for each number from 1
    static void SaveEntry(string countKey, string key, string text, int number)
    {
        // The number is both the place of the entry and the new length of the list, so entries are
        // to be saved with 1, 2, 3 and so on. A lower number overwrites that entry and hides those
        // behind it.
        CustomPlayerPref.SetInt(countKey, number);
        CustomPlayerPref.SetString($"{key}{number}", text);
    }

    static List<string> LoadEntries(string countKey, string key) => [.. Numbers(countKey).Select(number => CustomPlayerPref.GetString($"{key}{number}"))];

    /// <summary>
    /// A count of 3 gives 1, 2, 3 and a count of 0 gives nothing. A negative count makes Range
    /// throw.
    /// </summary>
    static IEnumerable<int> Numbers(string countKey) => Enumerable.Range(1, CustomPlayerPref.GetInt(countKey));
}

/// <summary>How often a robot has fought in older games, by kind of fight.</summary>
public sealed class RobotStats
{
    /// <summary>
    /// The totals include the fights won. Losses are not stored but derived, so whoever changes one
    /// of a pair has to keep the wins within the total.
    /// </summary>
    public int m_Global_TotalFightCnt, m_Global_WinFightCnt, m_Local_TotalFightCnt, m_Local_WinFightCnt, m_Career_TotalFightCnt, m_Career_WinFightCnt;
    public int m_RipOff_TotalCnt, m_RipOff_SucessCnt, m_totalEarning;
    /// <summary>
    /// 10 fights with 6 won give 4 lost. A further win makes it 11 and 7, which still leaves 4.
    /// </summary>
    public int m_Global_LoseFightCnt => m_Global_TotalFightCnt - m_Global_WinFightCnt;
    public int m_Local_LoseFightCnt => m_Local_TotalFightCnt - m_Local_WinFightCnt;
    public int m_Career_LoseFightCnt => m_Career_TotalFightCnt - m_Career_WinFightCnt;
    public int m_RipOff_FailCnt => m_RipOff_TotalCnt - m_RipOff_SucessCnt;

    public void setGlobalFightsData(int total, int won) => (m_Global_TotalFightCnt, m_Global_WinFightCnt) = (total, won);
    /// <summary>
    /// Raises the total alone, so by itself it has the same effect as a loss.
    /// IncrementGlobalWinFights and IncrementGlobalLoseFights already count the fight; calling this
    /// as well would count it twice.
    /// </summary>
    public void IncrementGlobalTotalNoOfFights() => m_Global_TotalFightCnt++;
    public void IncrementGlobalWinFights() => setGlobalFightsData(m_Global_TotalFightCnt + 1, m_Global_WinFightCnt + 1);
    public void IncrementGlobalLoseFights() => m_Global_TotalFightCnt++;
    public int getGlobalTotalNoOfFights() => m_Global_TotalFightCnt;
    public int getGlobalWinFights() => m_Global_WinFightCnt;
    public int getGlobalLoseFights() => m_Global_LoseFightCnt;

    public void setLocalFightsData(int total, int won) => (m_Local_TotalFightCnt, m_Local_WinFightCnt) = (total, won);
    public void IncrementLocalTotalNoOfFights() => m_Local_TotalFightCnt++;
    public void IncrementLocalWinFights() => setLocalFightsData(m_Local_TotalFightCnt + 1, m_Local_WinFightCnt + 1);
    public void IncrementLocalLoseFights() => m_Local_TotalFightCnt++;
    public int getLocalTotalNoOfFights() => m_Local_TotalFightCnt;
    public int getLocalWinFights() => m_Local_WinFightCnt;
    public int getLocalLoseFights() => m_Local_LoseFightCnt;

    public void setCareerFightsData(int total, int won) => (m_Career_TotalFightCnt, m_Career_WinFightCnt) = (total, won);
    public void IncrementCareerTotalNoOfFights() => m_Career_TotalFightCnt++;
    public void IncrementCareerWinFights() => setCareerFightsData(m_Career_TotalFightCnt + 1, m_Career_WinFightCnt + 1);
    public void IncrementCareerLoseFights() => m_Career_TotalFightCnt++;
    public int getCareerTotalNoOfFights() => m_Career_TotalFightCnt;
    public int getCareerWinFights() => m_Career_WinFightCnt;
    public int getCareerLoseFights() => m_Career_LoseFightCnt;

    /// <summary>
    /// Rip-offs follow the same scheme as fights: a success raises both counts, a failure only the
    /// total.
    /// </summary>
    public void setRipOffFightsData(int total, int won) => (m_RipOff_TotalCnt, m_RipOff_SucessCnt) = (total, won);
    public void IncrementRipOfFights() => m_RipOff_TotalCnt++;
    public void IncrementSucessRipOffFights() => setRipOffFightsData(m_RipOff_TotalCnt + 1, m_RipOff_SucessCnt + 1);
    public void IncrementFailRipOffFights() => m_RipOff_TotalCnt++;
    public int getRipOffTotalCount() => m_RipOff_TotalCnt;
    public int getRipOffSucessCount() => m_RipOff_SucessCnt;
    public int getRipOfFailCount() => m_RipOff_FailCnt;

    public void setTotalEarning(int earning) => m_totalEarning = earning;
    /// <summary>
    /// Adds to the sum, and a negative amount lowers it; setTotalEarning replaces it.
    /// </summary>
    public void AddTotalEarning(int earning) => m_totalEarning += earning;
    public int getTotalEarning() => m_totalEarning;
}
