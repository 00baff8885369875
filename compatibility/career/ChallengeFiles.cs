/*
 * Reads categories, challenges and fights from text files, and writes the same files from the
 * loaded categories. ReadFiles opens the list of categories and the list of challenges;
 * ReadCategory picks the challenges with its key, and ReadChallenge opens a further file for the
 * fights of each. A mistake in a fight travels up as false and closes its whole challenge, but not
 * the category. Make, Category, Challenge and Fight write fields by position, so a change there
 * needs the same change in the readers and in the constants.
 */
namespace Clankdown.Compatibility;

/// <summary>The challenges in the files of earlier versions. The game reads tables in their place, and ships these files for others.</summary>
public static class ChallengeFiles
{
    /// <summary>
    /// Fills the thirteen fields of an empty rival slot. ReadRivals knows such a slot by the "none"
    /// at its start.
    /// </summary>
    const string Nobody = "none,none,0,Normal,0,0,0,0,0,NONE,NONE,None,None";

    /// <summary>
    /// Lines count from 0. Make writes a note, the unlock line and two lines of comment, so the
    /// categories begin at 4.
    /// </summary>
    const int UnlockLine = 1, FirstCategory = 4;
    /// <summary>
    /// The experience steps are in fields 16 to 19 of a challenge.
    /// </summary>
    const int FirstXp = 16, XpRows = 4;
    /// <summary>
    /// Reward slots start at fields 4, 9 and 14 and end at 18, right before the experience in 19.
    /// </summary>
    const int RewardSlots = 3, FirstReward = 4, RewardFields = 5;
    /// <summary>
    /// Slots start at 21, 34 and 47; the third ends at 59, right before the arena in field 60.
    /// </summary>
    const int FirstRival = 21, RivalFields = 13;
    /// <summary>
    /// Joins the names in a list of robots, and also tier and ladder in what unlocks a category.
    /// </summary>
    const char Between = '_';

    /// <summary>Offers the challenges of the files in place of those in the tables.</summary>
    public static void ReadFiles(this Categories it)
    {
        GameTable file = GameTable.Open("challenges/Categories.txt"), challenges = GameTable.Open("challenges/challenges.txt");
        TableRow unlock = file.Line(UnlockLine);
        // If either field is bad, OpensAt keeps the value it had.
        if (unlock.Enum(0, "tier", out eTiers tier) & unlock.Enum(1, "ladder", out eLadders ladder))
            it.OpensAt = new((int)tier, (int)ladder);
        // Replaces the whole list, so no challenge from the tables stays.
        it.m_categories = [.. file.RowsFrom(FirstCategory).Select(row => ReadCategory(row, challenges))];
    }

    static CCategory ReadCategory(TableRow row, GameTable challenges)
    {
        // Field 2 has two meanings. The name of a card type sets Grade and leaves OpensAt at its
        // default; "1_2" sets OpensAt to tier 1 and ladder 2, and Grade is none.
        CCategory category = new()
        {
            m_sKey = row[0].ToUpperInvariant(),
            Grade = Strings.FindMember<eRobotCardTypes>(row[2]) ?? eRobotCardTypes.none,
            OpensAt = row[2].Split(Between) is [var tier, var ladder] ? new(Strings.ToInt(tier), Strings.ToInt(ladder)) : default,
            m_sUnlockConditioinTxtId = row[3],
            m_sRewardsPerGroup = Robots(row, 7, "big prizes"),
            m_sVisiblityRobots = Robots(row, 8, "visible for"),
        };
        // Goes through all challenges for each category and keeps those whose field 1 names it.
        // One that cannot be read is left out, and the others stay.
        foreach (TableRow challenge in challenges.RowsFrom(0))
            if (Strings.IsSame(challenge[1], category.m_sKey) && ReadChallenge(challenge, category) is { } read)
                category.challenges.Add(read);
        return category;
    }

    /// <summary>Ignores case. A name that is no robot empties the list, or another robot would be given away.</summary>
    static List<eRobotCardName> Robots(TableRow row, int field, string what) =>
        row.Inner(row[field].ToLowerInvariant()).Enums(0, what, Between, out List<eRobotCardName> robots) ? robots : [];

    static CChallenge? ReadChallenge(TableRow row, CCategory category)
    {
        // Made before the challenge and shared with it: the out arguments further down fill this
        // object after it has become Entry.
        ChEntryCondition entry = new() { m_sEntryConditionDescTxtId = row[12] };
        // Each experience step is a single field with its own separator: "10|1.5" becomes
        // "10,1.5", which Experience reads as level 10 and factor 1.5.
        CChallenge challenge = new(category)
        {
            m_skey = row[0].ToUpperInvariant(),
            m_sVisibilityCondition = row[3],
            m_sStartTime = DateOf(row[13]),
            m_sEndTime = DateOf(row[14]),
            m_sVisibilityTime = DateOf(row[15]),
            m_ListLevelBasedXpInfo = [.. Enumerable.Range(FirstXp, XpRows).Select(field => CareerRows.Experience(row.Inner(row[field].Replace('|', ','))))],
            Entry = entry,
        };
        // The result is not looked at, so a bad level does not close the challenge, unlike the
        // fields below.
        row.Int(10, "level", out entry.m_RobotLevel);
        // The & makes sure that every field and the dates are checked in one go. The robot in
        // field 3 is only checked here; its text is what the challenge keeps.
        bool isValid = row.Int(2, "group", out int group) & row.Enum(3, "visible for", out eRobotCardName _)
            & row.Enum(6, "entry condition", out entry.m_eEntryConditionKey) & row.Enum(7, "robot", out entry.m_RobotName)
            & row.Enum(8, "rank", out entry.m_RobotRank) & row.Enum(9, "card type", out entry.m_RobotCardTypes) & HasGoodDates(challenge, row);
        if (!isValid)
            return null;

        // Groups count from 1 in the file and from 0 in the game; Challenge adds the 1 again when
        // it writes.
        challenge.m_iGroup = group - 1;
        // ReadFights puts the key into the path of a file, so signs such as "/" or "." must not
        // get that far.
        bool isFileName = challenge.m_skey.All(sign => char.IsAsciiLetterOrDigit(sign) || sign == '_');
        return isFileName ? ReadFights(challenge, row) : Refuse(row, "key", "may have letters, digits and _ only");
    }

    /// <summary>
    /// Turns "12-31-2026|18:00" into "12/31/2026 18:00". "NA" has neither sign and stays as it is.
    /// </summary>
    static string DateOf(string field) => field.Replace('-', '/').Replace('|', ' ');

    static bool HasGoodDates(CChallenge challenge, TableRow row)
    {
        // Has to come first, as an untimed challenge has no dates that could be parsed.
        if (challenge.IsUntimed)
            return true;

        // All three dates are needed; the first bad one is reported and ends the check.
        foreach (string date in new[] { challenge.m_sStartTime, challenge.m_sEndTime, challenge.m_sVisibilityTime })
            if (!DateTime.TryParse(date, out _))
                return row.Fail("date:", $"\"{date}\" is none (write 12-31-2026|18:00)");
        return true;
    }

    /// <summary>Fights are numbered by their place, so one that cannot be read closes the challenge.</summary>
    static CChallenge? ReadFights(CChallenge challenge, TableRow row)
    {
        // Reading goes on after a bad fight, so the lines after it are checked too. Bad fights are
        // added as well, but then the whole list is dropped with the challenge.
        bool isGood = true;
        foreach (TableRow line in GameTable.Open($"challenges/{challenge.m_skey}.txt").RowsFrom(1))
        {
            CFight fight = new(challenge);
            isGood &= ReadFight(fight, line);
            challenge.m_fights.Add(fight);
        }
        // Tells a missing or empty list apart from bad fights, which leave isGood false.
        if (challenge.m_fights.Count == 0)
            return Refuse(row, "challenge", $"{challenge.m_skey} has no fights");
        return isGood ? challenge : null;
    }

    /// <summary>
    /// Reports the mistake and gives null, so that callers can do both in one expression.
    /// </summary>
    static CChallenge? Refuse(TableRow row, string field, string mistake)
    {
        row.Fail(field, mistake);
        return null;
    }

    static bool ReadFight(CFight fight, TableRow row)
    {
        fight.m_skey = row[0];
        // The results of these three are not looked at: a bad number here does not close the
        // challenge.
        row.Int(19, "experience", out fight.m_iMaxXPGainInFight);
        row.Int(20, "coins", out fight.m_iCoinsGain);
        row.Int(61, "battery", out fight.m_BatteryRequired);
        bool isGood = row.Enum(1, "rule", out eGameModifiers name) & row.Float(3, "figure of the rule", out float number);
        // A modifier without a rule of its own adds nothing, and the fight has no special rule.
        if (new GameModifier { gameModifier = name }.Rule is { } rule)
            fight.Rules[rule] = number;
        // With &, rewards and rivals are read even if the arena is bad.
        return isGood & row.Enum(60, "arena", out fight.m_SArena)
            & ReadRewards(fight, row) & ReadRivals(fight, row);
    }

    static bool ReadRewards(CFight fight, TableRow row)
    {
        bool isGood = true;
        for (int slot = 0; slot < RewardSlots; slot++)
        {
            int field = FirstReward + slot * RewardFields;
            // An empty slot is skipped and does not count as a mistake, so a fight may have fewer
            // than three rewards.
            if (row[field] == nameof(eRewardConditions.NONE))
                continue;
            // & binds tighter than &&: task and reward are both read, and IsPayable runs only if
            // both are valid, since it depends on the reward.
            isGood &= row.Enum(field, "task", out eRewardConditions task) & row.Enum(field + 3, "reward", out eRewardTypes reward) && IsPayable(reward, row, field + 4);
            // The value is either a name or an amount: "50" gives 50, while the name of a robot is
            // no number above 0 and gives 1.
            fight.m_rewards.Add(new(task, row[field + 2], Gift.Read(reward, row[field + 4], Strings.ToInt(row[field + 4]) is > 0 and var amount ? amount : 1)));
        }
        return isGood && (fight.m_rewards.Count > 0 || row.Fail("rewards", "are missing: a fight is passed by its first one"));
    }

    /// <summary>
    /// Checks the value by its kind: names must be known, amounts must be above 0, and a kind
    /// without a case here is turned down.
    /// </summary>
    static bool IsPayable(eRewardTypes reward, TableRow row, int field) => reward switch
    {
        eRewardTypes.RobotCard => row.Enum(field, "robot", out eRobotCardName _),
        eRewardTypes.SupportCard => row.Enum(field, "support card", out eSupportCardID _),
        eRewardTypes.Buff => row.Enum(field, "buff", out eBuffs _),
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint =>
            row.Int(field, "amount", out int amount) && (amount > 0 || row.Fail("amount", "has to be more than 0")),
        _ => row.Fail("reward", $"cannot be {reward} here"),
    };

    static bool ReadRivals(CFight fight, TableRow row)
    {
        bool isGood = true;
        for (int slot = 0; slot < PlayerGameData.TeamSize; slot++)
        {
            int field = FirstRival + slot * RivalFields;
            if (row[field] == nameof(eRobotCardName.none))
                continue;
            // A bad rival makes the fight bad, but the slots after it are still read.
            if (CareerRows.Rival(row, field) is { } rival)
                fight.Rivals.Add(rival);
            else
                isGood = false;
        }
        // At least one rival is needed; if a slot was bad already, the message about missing ones
        // is not given.
        return isGood && (fight.Rivals.Count > 0 || row.Fail("rivals", "are missing"));
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        Categories all = Categories.Instance;
        // Collected once, as both the shared list and the files for single challenges are made
        // from it.
        CChallenge[] challenges = [.. all.m_categories.SelectMany(category => category.challenges)];
        return
        [
            new("challenges/Categories.txt",
            [
                MadeFile.Note("challenge_categories"), $"{all.m_ModeUnlockTier},{all.m_ModeUnlockLadder}",
                "#", "# key,unlocked by,value,unlock text,name,description,groups,big prizes,visible for", .. all.m_categories.Select(Category),
            ]),
            new("challenges/challenges.txt", [MadeFile.Note("challenges"), .. challenges.Select(Challenge)]),
            .. challenges.Select(challenge => new MadeFile($"challenges/{challenge.m_skey}.txt", [MadeFile.Note("challenge_fights"), .. challenge.m_fights.Select(Fight)])),
        ];
    }

    /// <summary>
    /// Follows the header line that Make writes: the number of groups is the count of big prizes,
    /// and their names are joined with the sign that Robots splits at.
    /// </summary>
    static string Category(CCategory it) => string.Join(',', it.m_sKey, it.m_sUnlockConditioinKey, it.m_sUnlockConditioinValue, it.m_sUnlockConditioinTxtId,
        it.m_sCategoryNameTxtId, it.m_sCategoryDescTxtId, it.m_sRewardsPerGroup.Count, string.Join('_', it.m_sRewardsPerGroup), "none");

    static string Challenge(CChallenge it)
    {
        // Only the first entry condition is written; there has to be one.
        ChEntryCondition entry = it.m_ChEntryConditions[0];
        return string.Join(',',
        [
            it.m_skey, it.Category.m_sKey, $"{it.m_iGroup + 1}", "none", it.m_sChallengeNameTxtId, "",
            $"{entry.m_eEntryConditionKey},{entry.m_RobotName},{entry.m_RobotRank},{entry.m_RobotCardTypes},{entry.m_RobotLevel}",
            entry.m_sEntryConditionTxtId, entry.m_sEntryConditionDescTxtId, "NA", "NA", "NA", .. TierFiles.Xp(it.m_ListLevelBasedXpInfo, "|"),        // open at all times
        ]);
    }

    /// <summary>
    /// Nobody fills up the rivals to exactly TeamSize: with a team of three, one rival is followed
    /// by two empty slots. Without that, arena and battery would move to other fields.
    /// </summary>
    static string Fight(CFight it) => string.Join(',',
    [
        it.m_skey, $"{it.m_gameModifier.gameModifier},{it.m_gameModifierTextId},{it.m_gameModifier.param}",
        .. it.m_rewards.Select(reward => $"{reward.m_eCondition},{reward.m_sRewardTextId},{reward.m_sConditionValue},{reward.m_eRewardType},{reward.m_sRewardValue}"),
        $"{it.m_iMaxXPGainInFight},{it.m_iCoinsGain}",
        .. TierFiles.Rivals(it).Concat(Enumerable.Repeat(Nobody, PlayerGameData.TeamSize)).Take(PlayerGameData.TeamSize),
        $"{it.m_SArena},{it.m_BatteryRequired}",
    ]);
}

/// <summary>What opens a category of challenges.</summary>
public enum eCategoryUnlockCondition { ROBOT_REQUIRED, PROGRESSION }
