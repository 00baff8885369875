/*
 * Stores and reads the values of a robot under keys made from its name and a suffix. Keys of
 * parts, rank, tier and damage use the name as it is given, while those of decals and fights use
 * it in lower case. Writes that concern a part pass a check that the enum defines it, and reading
 * the fights fills a new RobotStats.
 */
using System.Globalization;

namespace Clankdown.Compatibility;

/// <content>What older games kept of each robot: parts, rank, decals and its fights.</content>
public static partial class OldRecords
{
    extension(PlayerPrefData)
    {
        public static void SaveRobotEquippedUpgradeInfo(string robot, eRobotInternalParts part, int stage) =>
            SaveStage(part, $"{robot}_Equipped{part}", stage);

        public static void SaveRobotPurchasedUpgradeInfo(string robot, eRobotInternalParts part, int stage) =>
            SaveStage(part, $"{robot}_Purchased{part}", stage);

        public static void SaveRobotUpgradeDeliveryTime(string robot, eRobotInternalParts part, long ticks)
        {
            // A part that the enum does not define writes nothing. Ticks are long, so they are
            // kept as culture-free text rather than as an int.
            if (Enum.IsDefined(part))
                CustomPlayerPref.SetString($"{robot}_{part}DeliveryTime", ticks.ToString(CultureInfo.InvariantCulture));
        }

        public static void SaveRobotRank(string robot, int rank) => CustomPlayerPref.SetInt($"{robot}_Rank", rank);
        public static void SaveRobotTier(string robot, int tier) => CustomPlayerPref.SetInt($"{robot}_Tier", tier);
        public static void SavePlayerDamageLevel(string robot, int level) => CustomPlayerPref.SetInt($"{robot}_DamageLevel", level);
        public static int LoadPlayerDamageLevel(string robot) => CustomPlayerPref.GetInt($"{robot}_DamageLevel");

        /// <summary>All robots share one count of decals.</summary>
        public static void SavePurchaseCustomizationDecal(string robot, eCustomizationDecal decal, int number)
        {
            // The count is shared but the entries are not: after number 3 is saved for one robot,
            // loading another robot also reads three entries, under that robot's own keys.
            CustomPlayerPref.SetInt("DecallCnt", number);
            CustomPlayerPref.SetInt($"{robot.ToLowerInvariant()}_Decal{number}", (int)decal);
        }

        public static List<eCustomizationDecal> LoadSavedPurchaseCustomizationDecal(string robot) =>
        [
            eCustomizationDecal.Base,
            .. Enumerable.Range(1, CustomPlayerPref.GetInt("DecallCnt"))
                .Select(number => (eCustomizationDecal)CustomPlayerPref.GetInt($"{robot.ToLowerInvariant()}_Decal{number}")),
        ];

        public static void SaveEquipCustomizationDecal(eCustomizationDecal decal, string robot) =>
            CustomPlayerPref.SetInt($"{robot.ToLowerInvariant()}_DecalEQUIP", (int)decal);

        public static eCustomizationDecal LoadEquipCustomizationDecal(string robot)
        {
            // The cast accepts numbers without a named member, such as 3. Only MAX_COUNT, which is
            // 8, is replaced by Base, and the replacement is stored so that later loads find it.
            var decal = (eCustomizationDecal)CustomPlayerPref.GetInt($"{robot.ToLowerInvariant()}_DecalEQUIP");
            if (decal != eCustomizationDecal.MAX_COUNT)
                return decal;

            SaveEquipCustomizationDecal(eCustomizationDecal.Base, robot);
            return eCustomizationDecal.Base;
        }

        public static void SaveRobotStatsInfo() { }

        public static RobotStats LoadRobotStatsInfo(string robot)
        {
            RobotStats stats = new();
            stats.setGlobalFightsData(Read("_gl_stats_total"), Read("_gl_stats_win"));
            stats.setLocalFightsData(Read("_lo_stats_total"), Read("_lo_stats_win"));
            stats.setCareerFightsData(Read("_ca_stats_total"), Read("_ca_stats_win"));
            stats.setRipOffFightsData(Read("_robotstats_ripoff_total"), Read("_robotstats_ripoff_sucess"));
            stats.setTotalEarning(Read("_robotstats_total_earning"));
            return stats;

            // Joins the lower-case name and the suffix, so a robot "Ace" reads its global total
            // from "ace_gl_stats_total".
            int Read(string key) => CustomPlayerPref.GetInt(robot.ToLowerInvariant() + key);
        }
    }

    static void SaveStage(eRobotInternalParts part, string key, int stage)
    {
        // Skips undefined parts, whose key would otherwise carry a bare number in place of a name.
        if (Enum.IsDefined(part))
            CustomPlayerPref.SetInt(key, stage);
    }
}
