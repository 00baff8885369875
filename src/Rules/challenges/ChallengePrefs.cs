namespace Clankdown.Rules;

/// <summary>
/// Which rewards of the challenges are won: a record for each challenge, a group of digits for each of its fights, a digit for each reward ("01,00,11").
/// A fight is passed with its first reward.
/// </summary>
public static class ChallengePrefs
{
    const char Open = '0', Won = '1', Between = ',';
    const string Groups = "groups";

    public static bool HasPlayerWonRewardFor(CFight fight, int reward) => Read(fight)[reward] == Won;

    public static void ModifyChFtRecord(CFight fight, int reward)
    {
        string[] fights = Read(fight.Challenge);
        string before = fights[fight.Number];
        fights[fight.Number] = $"{before[..reward]}{Won}{before[(reward + 1)..]}";
        Prefs.Set(fight.Challenge.m_skey, string.Join(Between, fights));
    }

    /// <summary>The first fight that has not been passed; -1 if there is none.</summary>
    public static int FightIndexNeedToWin(CChallenge challenge) => Array.FindIndex(Read(challenge), fight => !fight.Contains(Won));

    public static bool IsChComplete(CChallenge challenge) => FightIndexNeedToWin(challenge) == -1;
    public static bool HasPlayerWonAllRewardsFor(CChallenge challenge) => Array.TrueForAll(Read(challenge), fight => !fight.Contains(Open));
    public static int TotalRewardsWonFor(CChallenge challenge) => challenge.m_fights.Sum(RewardsWonForFight);
    public static int RewardsWonForFight(CFight fight) => Read(fight).Count(sign => sign == Won);

    public static void ModifyMegaRewardRecord(CCategory category, int group)
    {
        string[] groups = ReadPrizes(category);
        groups[group] = $"{Won}";
        Prefs.Set(category.m_sKey + Groups, string.Join(Between, groups));
    }

    public static bool IsMegaRewardRecieved(CCategory category, int group) => ReadPrizes(category)[group] == $"{Won}";

    static string Read(CFight fight) => Read(fight.Challenge)[fight.Number];

    /// <summary>A record as the tables of today need it (a migration): they may have changed since it was written. Without a record, nothing is won.</summary>
    static string[] Read(CChallenge challenge)
    {
        string[] stored = Prefs.GetText(challenge.m_skey).Split(Between, StringSplitOptions.TrimEntries);
        return [.. challenge.m_fights.Select((fight, i) => (stored.ElementAtOrDefault(i) ?? "").PadRight(fight.m_iNoOfRewards, Open)[..fight.m_iNoOfRewards])];
    }

    /// <summary>The big prizes that were paid, a digit for each group.</summary>
    static string[] ReadPrizes(CCategory category)
    {
        string[] stored = Prefs.GetText(category.m_sKey + Groups).Split(Between, StringSplitOptions.TrimEntries);
        return [.. category.m_sRewardsPerGroup.Select((_, group) => stored.ElementAtOrDefault(group) == $"{Won}" ? $"{Won}" : $"{Open}")];
    }
}
