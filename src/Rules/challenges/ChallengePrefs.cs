namespace Clankdown.Rules;

/// <summary>
/// Which rewards of the challenges are won: a record for each challenge, a group of digits for each of its fights, a digit for each reward ("01,00,11").
/// A fight is passed with its first reward.
/// </summary>
public static class ChallengePrefs
{
    internal const char Open = '0', Won = '1', Between = ',';
    internal const string Groups = "groups";

    static Categories Catalogue => Categories.Instance;

    public static bool HasPlayerWonRewardFor(string aChKey, int aFtIdx, int aRewardIndex) =>
        Read(aChKey).ElementAtOrDefault(aFtIdx)?.ElementAtOrDefault(aRewardIndex) == Won;

    public static void ModifyChFtRecord(string aChKey, int aFtIdx, int aRewardIdx)
    {
        string[] fights = Read(aChKey);
        string before = fights[aFtIdx];
        fights[aFtIdx] = $"{before[..aRewardIdx]}{Won}{before[(aRewardIdx + 1)..]}";
        Prefs.Set(aChKey, string.Join(Between, fights));
    }

    /// <summary>The first fight that has not been passed; -1 if there is none.</summary>
    public static int FightIndexNeedToWin(string aChKey) => Array.FindIndex(Read(aChKey), fight => !fight.Contains(Won));

    public static bool IsChComplete(string aChKey) => FightIndexNeedToWin(aChKey) == -1;
    public static bool HasPlayerWonAllRewardsFor(string aChKey) => Array.TrueForAll(Read(aChKey), fight => !fight.Contains(Open));
    public static int TotalRewardsWonFor(string aChKey) => Read(aChKey).Sum(fight => fight.Count(sign => sign == Won));
    public static int RewardsWonForFight(string aChKey, int aFtIdx) => Read(aChKey)[aFtIdx].Count(sign => sign == Won);

    public static void ModifyMegaRewardRecord(string catKey, int groupId)
    {
        string[] groups = ReadPrizes(catKey);
        groups[groupId] = $"{Won}";
        Prefs.Set(catKey + Groups, string.Join(Between, groups));
    }

    public static bool IsMegaRewardRecieved(string catkey, int groupId) => ReadPrizes(catkey).ElementAtOrDefault(groupId) == $"{Won}";

    /// <summary>A record as the files of today need it (a migration): they may have changed since it was written. Without a record, nothing is won.</summary>
    internal static string[] Read(string key)
    {
        string[] stored = Prefs.GetText(key).Split(Between, StringSplitOptions.TrimEntries);
        List<int> rewards = Catalogue.GetRewardsInAllFightsInCh(key);
        string[] fights = new string[rewards.Count];
        for (int i = 0; i < fights.Length; i++)
        {
            string won = stored.ElementAtOrDefault(i) ?? "";
            fights[i] = won.PadRight(rewards[i], Open)[..rewards[i]];
        }
        return fights;
    }

    /// <summary>The big prizes that were paid, a digit for each group.</summary>
    internal static string[] ReadPrizes(string key)
    {
        string[] stored = Prefs.GetText(key + Groups).Split(Between, StringSplitOptions.TrimEntries);
        int groups = Catalogue.m_categories.Find(category => category.m_sKey == key)?.m_sRewardsPerGroup.Count ?? 0;
        string[] prizes = new string[Math.Max(stored.Length, groups)];
        for (int i = 0; i < prizes.Length; i++)
        {
            string? paid = stored.ElementAtOrDefault(i);
            prizes[i] = string.IsNullOrEmpty(paid) ? $"{Open}" : paid;
        }
        return prizes;
    }
}
