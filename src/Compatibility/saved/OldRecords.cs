/*
 * Reads and writes a player's records as ints and strings under fixed or composed keys, all
 * through CustomPlayerPref, and exposes them as static members on PlayerPrefData. Single values
 * and flags go straight to the store, lists go through SaveEntry and LoadEntries, and stages of
 * parts go through SaveStage. Enum member names become part of many keys, so renaming a member
 * cuts off what was saved under it. RobotStats holds fight counts in memory: loading fills a new
 * one, and its own methods change only that object.
 */
using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>Records of older games, enciphered, under the keys that those games gave them.</summary>
public static class OldRecords
{
    extension(PlayerPrefData)
    {
        public static int MultiplayerFightsWon
        {
            get => CustomPlayerPref.GetInt("mp_fights_won");
            set => CustomPlayerPref.SetInt("mp_fights_won", value);
        }

        // Three separate keys hold the session, and each call overwrites them all.
        public static void SaveContinueSession(int tier, int gameMode, int difficulty)
        {
            CustomPlayerPref.SetInt("CONTINUE_SESSION_TIER", tier);
            CustomPlayerPref.SetInt("CONTINUE_SESSION_GAMEMODE", gameMode);
            CustomPlayerPref.SetInt("CONTINUE_SESSION_FSDIFFICULTY", difficulty);
        }

        public static void LoadContinueSession() { }

        // The member's name is the whole key, such as "Achievement7", and a 1 marks it as reached.
        public static void SaveAchievementData(eAchievement achievement) => CustomPlayerPref.SetInt($"{achievement}", 1);
        public static bool LoadAchievementData(eAchievement achievement) => CustomPlayerPref.GetInt($"{achievement}") != 0;
        // Kept apart from the achievement itself, under a key such as
        // "Achievement7RewardColledted". The spelling of the suffix must stay the same here and in
        // the reader below, or collected rewards would seem uncollected.
        public static void SetAchRewardColleted(eAchievement achievement) => CustomPlayerPref.SetInt($"{achievement}RewardColledted", 1);
        public static bool IsAchRewardColleted(eAchievement achievement) => CustomPlayerPref.GetInt($"{achievement}RewardColledted") != 0;

        // Works like the achievements, with keys such as "HallofFrame1".
        public static void SaveHOFData(eHallofFame place) => CustomPlayerPref.SetInt($"{place}", 1);
        // Accepts exactly 1, the value that the save writes, where the other flags accept anything
        // but 0.
        public static bool LoadHOFData(eHallofFame place) => CustomPlayerPref.GetInt($"{place}") == 1;
        public static void SetHOFRewardColleted(eHallofFame place) => CustomPlayerPref.SetInt($"{place}RewardColledted", 1);
        public static bool IsHOFRewardColleted(eHallofFame place) => CustomPlayerPref.GetInt($"{place}RewardColledted") != 0;
    }

    extension(PlayerPrefData)
    {
        // The number is the entry's place, counted from 1, and becomes the new count as well.
        public static void SavetOwnedRobotsList(string robot, int number) => SaveEntry("OwnedRobotsListCount", "OwnedRobot", robot, number);
        public static List<string> LoadOwnedRobotList() => LoadEntries("OwnedRobotsListCount", "OwnedRobot");

        public static void SaveTicketinRecievedList(string path, int number) => SaveEntry("TicketRecievedCount", "TicketRecieved", path, number);
        public static List<string> LoadTicketList() => LoadEntries("TicketRecievedCount", "TicketRecieved");
        // Clears only the count. The texts stay under their keys, unread until a later save raises
        // the count over them again.
        public static void DeleteTicketinRecievedList() => CustomPlayerPref.SetInt("TicketRecievedCount", 0);

        public static void SaveFreeRobotTicket(string ticket, int number) => SaveEntry("FreeRobotTicketCount", "FreeRobotTicket", ticket, number);
        public static List<string> LoadFreeRobotTicketList() => LoadEntries("FreeRobotTicketCount", "FreeRobotTicket");

        /// <summary>Drops the oldest tickets; the others move up.</summary>
        public static void DeleteFreeRobotTicket(int dropped)
        {
            // Works from a copy in memory, so writing to the lower keys cannot disturb texts still
            // to be moved.
            List<string> tickets = LoadFreeRobotTicketList();
            // With 5 tickets and 2 dropped, number runs from 3 to 5 and fills keys 1 to 3. When as
            // many or more are dropped than exist, nothing moves.
            for (int number = dropped + 1; number <= tickets.Count; number++)
                CustomPlayerPref.SetString($"FreeRobotTicket{number - dropped}", tickets[number - 1]);
            // Dropping 4 of 3 tickets gives 0 and not -1, since a negative count would make
            // LoadEntries throw.
            CustomPlayerPref.SetInt("FreeRobotTicketCount", Math.Max(0, tickets.Count - dropped));
        }
    }

    /// <summary>
    /// Sets the count to the number, whatever it was before: saving number 2 into a list of 5
    /// leaves a list of 2. Appending therefore means passing the present count plus one.
    /// </summary>
    static void SaveEntry(string countKey, string key, string text, int number)
    {
        CustomPlayerPref.SetInt(countKey, number);
        CustomPlayerPref.SetString($"{key}{number}", text);
    }

    /// <summary>
    /// Reads keys 1 up to the count in order, so a count of 3 under "OwnedRobot" reads
    /// "OwnedRobot1" to "OwnedRobot3". A count of 0 gives an empty list.
    /// </summary>
    static List<string> LoadEntries(string countKey, string key) =>
        [.. Enumerable.Range(1, CustomPlayerPref.GetInt(countKey)).Select(number => CustomPlayerPref.GetString($"{key}{number}"))];

    extension(PlayerPrefData)
    {
        // Equipped and purchased stages have separate keys, such as "Ace_EquippedHydraulics" and
        // "Ace_PurchasedHydraulics", so saving one leaves the other as it was.
        public static void SaveRobotEquippedUpgradeInfo(string robot, eRobotInternalParts part, int stage) =>
            SaveStage(part, $"{robot}_Equipped{part}", stage);

        public static void SaveRobotPurchasedUpgradeInfo(string robot, eRobotInternalParts part, int stage) =>
            SaveStage(part, $"{robot}_Purchased{part}", stage);

        // Stores the ticks as text because a long does not fit SetInt, and in the invariant
        // culture so that the text is the same on every machine. Undefined parts are ignored.
        public static void SaveRobotUpgradeDeliveryTime(string robot, eRobotInternalParts part, long ticks)
        {
            if (Enum.IsDefined(part))
                CustomPlayerPref.SetString($"{robot}_{part}DeliveryTime", ticks.ToString(CultureInfo.InvariantCulture));
        }

        // The name goes into the key as given, so "Ace" and "ace" have different ranks here,
        // unlike in the decals and fights below.
        public static void SaveRobotRank(string robot, int rank) => CustomPlayerPref.SetInt($"{robot}_Rank", rank);
        public static void SaveRobotTier(string robot, int tier) => CustomPlayerPref.SetInt($"{robot}_Tier", tier);
        public static void SavePlayerDamageLevel(string robot, int level) => CustomPlayerPref.SetInt($"{robot}_DamageLevel", level);
        public static int LoadPlayerDamageLevel(string robot) => CustomPlayerPref.GetInt($"{robot}_DamageLevel");

        /// <summary>All robots share one count of decals.</summary>
        public static void SavePurchaseCustomizationDecal(string robot, eCustomizationDecal decal, int number)
        {
            // Raising this count for one robot lengthens the list that loading gives for the
            // others too.
            CustomPlayerPref.SetInt("DecallCnt", number);
            // Decals are stored as numbers, so changing the values of the enum would change what
            // saved entries mean.
            CustomPlayerPref.SetInt($"{robot.ToLowerInvariant()}_Decal{number}", (int)decal);
        }

        // Base comes first without being stored. A count of 2 thus gives three decals: Base, then
        // entries 1 and 2 of this robot. Nothing removes duplicates, so a decal saved twice
        // appears twice.
        public static List<eCustomizationDecal> LoadSavedPurchaseCustomizationDecal(string robot) =>
        [
            eCustomizationDecal.Base,
            .. Enumerable.Range(1, CustomPlayerPref.GetInt("DecallCnt"))
                .Select(number => (eCustomizationDecal)CustomPlayerPref.GetInt($"{robot.ToLowerInvariant()}_Decal{number}")),
        ];

        // The decal comes before the robot here, the reverse of the order in the purchase method.
        public static void SaveEquipCustomizationDecal(eCustomizationDecal decal, string robot) =>
            CustomPlayerPref.SetInt($"{robot.ToLowerInvariant()}_DecalEQUIP", (int)decal);

        public static eCustomizationDecal LoadEquipCustomizationDecal(string robot)
        {
            // Numbers from 1 to 7 have no named member but still pass through the cast unchanged.
            var decal = (eCustomizationDecal)CustomPlayerPref.GetInt($"{robot.ToLowerInvariant()}_DecalEQUIP");
            if (decal != eCustomizationDecal.MAX_COUNT)
                return decal;

            // Writes Base over the stored MAX_COUNT, so this load also changes the store, and the
            // next one returns at the check above.
            SaveEquipCustomizationDecal(eCustomizationDecal.Base, robot);
            return eCustomizationDecal.Base;
        }

        public static void SaveRobotStatsInfo() { }

        // Builds a new object on each call from nine stored numbers. Losses are not read, as the
        // setters work them out from the total and the wins. Later increments on the object do not
        // reach the store.
        public static RobotStats LoadRobotStatsInfo(string robot)
        {
            RobotStats stats = new();
            stats.setGlobalFightsData(Read("_gl_stats_total"), Read("_gl_stats_win"));
            stats.setLocalFightsData(Read("_lo_stats_total"), Read("_lo_stats_win"));
            stats.setCareerFightsData(Read("_ca_stats_total"), Read("_ca_stats_win"));
            stats.setRipOffFightsData(Read("_robotstats_ripoff_total"), Read("_robotstats_ripoff_sucess"));
            stats.setTotalEarning(Read("_robotstats_total_earning"));
            return stats;

            // Lower-cases the name to form the key, so "Ace" and "ACE" read the same records.
            int Read(string key) => CustomPlayerPref.GetInt(robot.ToLowerInvariant() + key);
        }
    }

    /// <summary>
    /// Shared by the equipped and purchased saves, which pass a finished key. A part outside the
    /// enum leaves the store untouched.
    /// </summary>
    static void SaveStage(eRobotInternalParts part, string key, int stage)
    {
        if (Enum.IsDefined(part))
            CustomPlayerPref.SetInt(key, stage);
    }
}

/// <summary>How often a robot has fought in older games, by kind of fight: won, lost and in all.</summary>
public sealed class RobotStats
{
    /// <summary>
    /// After a setter, wins and losses add up to the total. The fields are public and the total can
    /// be raised alone, so later code should not rely on that sum.
    /// </summary>
    public int m_Global_WinFightCnt, m_Global_LoseFightCnt, m_Global_TotalFightCnt;
    public int m_Local_WinFightCnt, m_Local_LoseFightCnt, m_Local_TotalFightCnt;
    public int m_Career_WinFightCnt, m_Career_LoseFightCnt, m_Career_TotalFightCnt;
    /// <summary>
    /// The same three counts for the fourth kind of fight, with success and failure in place of win
    /// and loss.
    /// </summary>
    public int m_RipOff_SucessCnt, m_RipOff_FailCnt, m_RipOff_TotalCnt;
    public int m_totalEarning;

    /// <summary>
    /// Takes the total first and the wins second: 10 and 7 give 7 won, 3 lost and 10 in all. Wins
    /// above the total would give negative losses, as nothing checks the range.
    /// </summary>
    public void setGlobalFightsData(int total, int won) => (m_Global_WinFightCnt, m_Global_LoseFightCnt, m_Global_TotalFightCnt) = (won, total - won, total);
    /// <summary>
    /// Counts a fight without a result. The win and lose methods below raise the total themselves,
    /// so calling this as well for the same fight counts it twice.
    /// </summary>
    public void IncrementGlobalTotalNoOfFights() => m_Global_TotalFightCnt++;
    public void IncrementGlobalWinFights() => (m_Global_WinFightCnt, m_Global_TotalFightCnt) = (m_Global_WinFightCnt + 1, m_Global_TotalFightCnt + 1);
    public void IncrementGlobalLoseFights() => (m_Global_LoseFightCnt, m_Global_TotalFightCnt) = (m_Global_LoseFightCnt + 1, m_Global_TotalFightCnt + 1);
    public int getGlobalTotalNoOfFights() => m_Global_TotalFightCnt;
    public int getGlobalWinFights() => m_Global_WinFightCnt;
    public int getGlobalLoseFights() => m_Global_LoseFightCnt;

    /// <summary>
    /// Replaces all three local counts at once, discarding earlier increments, and leaves the other
    /// kinds alone.
    /// </summary>
    public void setLocalFightsData(int total, int won) => (m_Local_WinFightCnt, m_Local_LoseFightCnt, m_Local_TotalFightCnt) = (won, total - won, total);
    public void IncrementLocalTotalNoOfFights() => m_Local_TotalFightCnt++;
    public void IncrementLocalWinFights() => (m_Local_WinFightCnt, m_Local_TotalFightCnt) = (m_Local_WinFightCnt + 1, m_Local_TotalFightCnt + 1);
    public void IncrementLocalLoseFights() => (m_Local_LoseFightCnt, m_Local_TotalFightCnt) = (m_Local_LoseFightCnt + 1, m_Local_TotalFightCnt + 1);
    public int getLocalTotalNoOfFights() => m_Local_TotalFightCnt;
    public int getLocalWinFights() => m_Local_WinFightCnt;
    public int getLocalLoseFights() => m_Local_LoseFightCnt;

    /// <summary>
    /// Career losses are derived too: 4 fights with 4 wins leave 0.
    /// </summary>
    public void setCareerFightsData(int total, int won) => (m_Career_WinFightCnt, m_Career_LoseFightCnt, m_Career_TotalFightCnt) = (won, total - won, total);
    public void IncrementCareerTotalNoOfFights() => m_Career_TotalFightCnt++;
    public void IncrementCareerWinFights() => (m_Career_WinFightCnt, m_Career_TotalFightCnt) = (m_Career_WinFightCnt + 1, m_Career_TotalFightCnt + 1);
    public void IncrementCareerLoseFights() => (m_Career_LoseFightCnt, m_Career_TotalFightCnt) = (m_Career_LoseFightCnt + 1, m_Career_TotalFightCnt + 1);
    public int getCareerTotalNoOfFights() => m_Career_TotalFightCnt;
    public int getCareerWinFights() => m_Career_WinFightCnt;
    public int getCareerLoseFights() => m_Career_LoseFightCnt;

    /// <summary>
    /// The second argument is the number of successes, and failures are the rest of the total.
    /// </summary>
    public void setRipOffFightsData(int total, int won) => (m_RipOff_SucessCnt, m_RipOff_FailCnt, m_RipOff_TotalCnt) = (won, total - won, total);
    /// <summary>
    /// Raises the total alone, so successes and failures then add up to one less than before in
    /// relation to it.
    /// </summary>
    public void IncrementRipOfFights() => m_RipOff_TotalCnt++;
    public void IncrementSucessRipOffFights() => (m_RipOff_SucessCnt, m_RipOff_TotalCnt) = (m_RipOff_SucessCnt + 1, m_RipOff_TotalCnt + 1);
    public void IncrementFailRipOffFights() => (m_RipOff_FailCnt, m_RipOff_TotalCnt) = (m_RipOff_FailCnt + 1, m_RipOff_TotalCnt + 1);
    public int getRipOffTotalCount() => m_RipOff_TotalCnt;
    public int getRipOffSucessCount() => m_RipOff_SucessCnt;
    public int getRipOfFailCount() => m_RipOff_FailCnt;

    /// <summary>
    /// Overwrites the sum, while AddTotalEarning adds to it and takes a negative amount as a
    /// deduction.
    /// </summary>
    public void setTotalEarning(int earning) => m_totalEarning = earning;
    public void AddTotalEarning(int earning) => m_totalEarning += earning;
    public int getTotalEarning() => m_totalEarning;
}

/// <summary>The achievements of older games, which had only numbers.</summary>
public enum eAchievement
{
    /// <summary>
    /// These names serve as keys in the store, so they must keep their spelling, while their order
    /// does not affect saved records.
    /// </summary>
    Achievement0, Achievement1, Achievement2, Achievement3, Achievement4, Achievement5, Achievement6, Achievement7, Achievement8, Achievement9,
    Achievement10, Achievement11, Achievement12, Achievement13, Achievement14, Achievement15, Achievement16, Achievement17, Achievement18, Achievement19,
    Achievement20, Achievement21, Achievement22, Achievement23, Achievement24, Achievement25, Achievement26, Achievement27, Achievement28, Achievement29,
    Achievement30, Achievement31, Achievement32, Achievement33, Achievement34, Achievement35, Achievement36, Achievement37, Achievement38, Achievement39,
    Achievement40, Achievement41, Achievement42, Achievement43, Achievement44, Achievement45, Achievement46, Achievement47, Achievement48, Achievement49,
    Achievement50, Achievement51, Achievement52, Achievement53, Achievement54, Achievement55, Achievement56, Achievement57,
}

/// <summary>The decals between have only numbers.</summary>
public enum eCustomizationDecal { Base, MAX_COUNT = 8 }

/// <summary>
/// The members are spelled "HallofFrame", unlike the type, and that spelling is what the saved keys
/// contain.
/// </summary>
public enum eHallofFame { HallofFrame1, HallofFrame2, HallofFrame3, HallofFrame4, HallofFrame5, HallofFrame6 }

/// <summary>
/// Names go into the keys of stages and delivery times, so correcting a spelling such as "Coolent"
/// would lose sight of saved values. A new member is accepted by the Enum.IsDefined checks without
/// further changes.
/// </summary>
public enum eRobotInternalParts { MainFrame, PowerCore, MotherBoard, Hydraulics, Coolent }
