namespace Clankdown.Rules;

/// <summary>All achievements. They hear from <see cref="AchievementReports"/> what the player has done, and <c>Presents</c> pays their rewards.</summary>
public static class AchievementsController
{
    /// <summary>All achievements, in the order of their table.</summary>
    public static List<Achievement> achievements => Kept.Achievements;

    /// <summary>One entry for each level that was reached since the game started.</summary>
    public static List<ACHIEVEMENTS> recentAchievementsAccomplished => Kept.Recent;

    static Data Kept => App.State<Data>();

    public static void Init()
    {
        achievements.Clear();
        foreach (Row row in Table.Rows("achievements"))
            if (Read(row) is { } achievement)
                achievements.Add(achievement);
    }

    /// <summary>Null if the row has a mistake.</summary>
    static Achievement? Read(Row row)
    {
        bool isGood = row.Enum("name", out ACHIEVEMENTS mission);
        Achievement achievement = new(mission);
        isGood &= row.Enum("currency", out achievement.coinType);
        for (int i = 0; i < Achievement.Levels; i++)
        {
            string level = $"level_{i + 1}";
            string[] asked = row[level].Split(';');
            isGood &= (int.TryParse(asked[0], out achievement.levelTargets[i]) || row.Wrong(level, asked[0], "is not a whole number"))
                & row.Int($"reward_{i + 1}", out achievement.levelRewards[i]);
            achievement.extraTargets[i] = asked.ElementAtOrDefault(1);
        }
        if (!isGood)
            return null;

        achievement.LoadFromPrefs();
        return achievement;
    }

    public static Achievement? GetAchievementInfo(ACHIEVEMENTS achievement) => achievements.Find(entry => entry.Mission == achievement);

    /// <summary>For what is counted over all fights: the total so far.</summary>
    public static void SetAchievementProgress(ACHIEVEMENTS achievement, int progress) =>
        GetAchievementInfo(achievement)?.UpdateAchievementInfoWRTProgress(progress);

    /// <summary>The player's medals: one for each level reached.</summary>
    public static int Medals => achievements.Sum(achievement => achievement.curlevel + 1);

    public static int GetNoOfUnclaimedReward() =>
        achievements.Where(achievement => achievement.HasReward).Sum(achievement => achievement.curlevel - achievement.pendingReward + 1);

    sealed class Data
    {
        public readonly List<Achievement> Achievements = [];
        public readonly List<ACHIEVEMENTS> Recent = [];
    }
}
