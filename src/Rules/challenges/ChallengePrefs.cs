namespace Clankdown.Rules;

/// <summary>
/// Which rewards of the challenges are won: a record for each challenge, a group of digits for each of its fights, a digit for each reward ("01,00,11").
/// A fight is passed with its first reward.
/// </summary>
public static class ChallengePrefs
{
    internal const char Open = '0', Won = '1', Between = ',';
    const string Groups = "groups";

    static Categories Catalogue => Categories.Instance;

    public static void AddNewRecord(string aChKey)
    {
        if (CustomPlayerPref.HasKey(aChKey))
            return;

        IEnumerable<string> fights = Catalogue.GetRewardsInAllFightsInCh(aChKey).Select(rewards => new string(Open, rewards));
        CustomPlayerPref.SetString(aChKey, string.Join(Between, fights));
    }

    public static bool HasPlayerWonRewardFor(string aChKey, int aFtIdx, int aRewardIndex) =>
        Read(aChKey).ElementAtOrDefault(aFtIdx)?.ElementAtOrDefault(aRewardIndex) == Won;

    public static void ModifyChFtRecord(string aChKey, int aFtIdx, int aRewardIdx)
    {
        string[] fights = Read(aChKey);
        string before = fights[aFtIdx];
        fights[aFtIdx] = $"{before[..aRewardIdx]}{Won}{before[(aRewardIdx + 1)..]}";
        CustomPlayerPref.SetString(aChKey, string.Join(Between, fights));
    }

    /// <summary>The first fight that has not been passed; -1 if there is none.</summary>
    public static int FightIndexNeedToWin(string aChKey) => Array.FindIndex(Read(aChKey), fight => !fight.Contains(Won));

    public static bool IsChComplete(string aChKey) => FightIndexNeedToWin(aChKey) == -1;
    public static bool HasPlayerWonAllRewardsFor(string aChKey) => Array.TrueForAll(Read(aChKey), fight => !fight.Contains(Open));
    public static int TotalRewardsWonFor(string aChKey) => Read(aChKey).Sum(fight => fight.Count(sign => sign == Won));
    public static int RewardsWonForFight(string aChKey, int aFtIdx) => Read(aChKey)[aFtIdx].Count(sign => sign == Won);

    /// <summary>The big prizes that were paid, a digit for each group.</summary>
    public static void AddNewMegaRewardRecord(string CatKey)
    {
        if (CustomPlayerPref.HasKey(CatKey + Groups))
            return;

        int groups = Math.Max(1, PrizesOf(CatKey));
        CustomPlayerPref.SetString(CatKey + Groups, string.Join(Between, Enumerable.Repeat(Open, groups)));
    }

    public static void ModifyMegaRewardRecord(string catKey, int groupId)
    {
        string[] groups = ReadPrizes(catKey);
        groups[groupId] = $"{Won}";
        CustomPlayerPref.SetString(catKey + Groups, string.Join(Between, groups));
    }

    public static bool IsMegaRewardRecieved(string catkey, int groupId) => ReadPrizes(catkey).ElementAtOrDefault(groupId) == $"{Won}";

    /// <summary>Adapts a record to the files of today (a migration): they may have changed since it was written.</summary>
    internal static string[] Read(string key)
    {
        AddNewRecord(key);
        string[] stored = CustomPlayerPref.GetString(key).Split(Between, StringSplitOptions.TrimEntries);
        return [.. Catalogue.GetRewardsInAllFightsInCh(key)
            .Select((rewards, fight) => (stored.ElementAtOrDefault(fight) ?? "").PadRight(rewards, Open)[..rewards])];
    }

    static string[] ReadPrizes(string key)
    {
        AddNewMegaRewardRecord(key);
        string[] stored = CustomPlayerPref.GetString(key + Groups).Split(Between, StringSplitOptions.TrimEntries);
        return [.. Enumerable.Range(0, Math.Max(stored.Length, PrizesOf(key))).Select(group => stored.ElementAtOrDefault(group) ?? $"{Open}")];
    }

    static int PrizesOf(string key) => Catalogue.m_categories.Find(category => category.m_sKey == key)?.m_sRewardsPerGroup.Count ?? 0;
}
