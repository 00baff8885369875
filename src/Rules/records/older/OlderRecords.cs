using System.Text.RegularExpressions;

namespace Clankdown.Rules;

/// <summary>Save migration: the values of older records have no names, only their order, such as "7|||8|||9".</summary>
static class OlderRecords
{
    const string Bars = @"\|\|\|";

    /// <summary>The names that the values have today, in the old order; "-" is no longer saved. The oldest versions saved fewer values, but at least so many.</summary>
    static readonly (string Key, string Separator, int Least, string Names)[] Forms =
    [
        ("PlayerGameData", Bars, 14, "reachedWorks reachedLadder playingWorks playingLadder robots supportCards freeCoins freeEnergy playingFight fightRewards reachedFight team - lastWorksWon robotsReceived buffs"),
        ("Wallet", Bars, 3, "digi gold energy"),
        ("SettingData", Bars, 5, "music effects showsDamage - hasSigned"),
        ("TauntData", Bars, 3, "worksBegun worksWon laddersBegun"),
        ("GameStatsData", Bars, 19, "WinsWithoutSpecials - WinsAgainstSynergies FightsWon HighestSpecialLevel Promotions HighestRobotLevel FullSpecials OverclockedWins DigiPointsEarned "
            + "WinsWithSynergies Specials - - - SynergiesSeen SynergyTeamsSeen SpecialsSeen OverclockingSeen DailyBonuses"),
        ("RobotImageShared", Bars, 1, "robots"),
        ("SS_ProgressData", Bars, 2, "lostFights -"),
        ("PromotionalDealsData", Bars, 6, "isStarter mode offer shownUntil pauseUntil products"),
        (@"\w+_card", Bars, 11, "- rank level - - - - - - - xp - - - - - - -"),
        (@"\w+_SP", @"\|{3,4}", 7, "open - SP_1 - SP_2 - SP_3"),
        (@"\w+_Energy", Bars, 2, "level since -"),
        (@"ACHIEVEMENT_\w+", Bars, 6, "- - progress level share waiting"),
        (@"Exhibition_\d+", "!!!", 9, "day state player opponent - - reward - arena"),
        (@"Quest_[\d._]+", Bars, 3, "state counted counts"),
    ];

    /// <summary>Gives all records their names. What is no such record stays as it is.</summary>
    public static void Rename()
    {
        foreach (string key in Prefs.Keys.ToArray())
            if (Prefs.GetText(key) is { Length: > 0 } text && !text.StartsWith('{') && Array.Find(Forms, form => Regex.IsMatch(key, $"^{form.Key}$")) is { Key: not null } form
                && !DamagedRecords.TakeBack(key))
            {
                if (key.StartsWith("Quest_", StringComparison.Ordinal))
                    text = OlderTaskRecord.Shorten(text);
                string[] values = Regex.Split(text, form.Separator);
                if (values.Length >= form.Least)
                    SavedRecord.Write(key, form.Names.Split(' ').Zip(values).Where(value => value.First != "-").ToDictionary(value => value.First, value => value.Second.Trim()));
            }
    }
}
