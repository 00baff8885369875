/*
 * Decides whether a team may enter a challenge, and words the demand for the player. Read fills a
 * condition from the challenge's row; CheckEntryCondition then tests the team against it, through
 * Fits unless a synergy is asked for. The text methods build their keys from the names of
 * enumeration members, so these names have to agree with the text tables.
 */
using static Clankdown.Rules.ChEntryConditionRequired;

namespace Clankdown.Rules;

/// <summary>The entry condition of a challenge.</summary>
public sealed class ChEntryCondition
{
    /// <summary>
    /// Fits takes none as "any robot", and likewise for the card type below.
    /// </summary>
    public eRobotCardName m_RobotName = eRobotCardName.none;
    public eRobotRanks m_RobotRank;
    public int m_RobotLevel;
    public eRobotCardTypes m_RobotCardTypes = eRobotCardTypes.none;
    public ChEntryConditionRequired m_eEntryConditionKey;
    public string m_sEntryConditionDescTxtId = "";

    /// <summary>Reads it from the row of its challenge.</summary>
    internal static ChEntryCondition Read(Row row)
    {
        ChEntryCondition entry = new() { m_sEntryConditionDescTxtId = row["key"] + "_desc" };
        // An out argument replaces the initial value above, so after this call the field holds
        // whatever Row.Enum assigned.
        row.Enum("condition", out entry.m_eEntryConditionKey);
        row.Enum("robot", out entry.m_RobotName);
        row.Enum("rank", out entry.m_RobotRank);
        row.Enum("card_type", out entry.m_RobotCardTypes);
        row.Int("level", out entry.m_RobotLevel);
        return entry;
    }

    /// <summary>Whether this team may enter. One robot has to meet all that is asked for.</summary>
    public ChEntryConditionStatus CheckEntryCondition(List<PlayerRobotCardInfo> team)
    {
        // An empty team never passes by robot. With level 10 asked for, a team of levels 8 and 9
        // fails, and 8 and 10 passes.
        if (m_eEntryConditionKey == SYNERGY_REQUIRED ? team.Synergy != ePassiveSkills.None : team.Exists(Fits))
            return ChEntryConditionStatus.VALID;

        // COMBINATION_REQUIRED gives INFO even when the team lacks the named robot altogether.
        return m_eEntryConditionKey is SYNERGY_REQUIRED or ROBOT_REQUIRED or CATEGORY_ROBOT_REQUIRED ? ChEntryConditionStatus.GET : ChEntryConditionStatus.INFO;
    }

    public string GetEntryConditionText() => m_eEntryConditionKey switch
    {
        SYNERGY_REQUIRED => Texts.Of($"{m_eEntryConditionKey}_text"),
        ROBOT_REQUIRED => Say(Name),
        CATEGORY_ROBOT_REQUIRED => Say(Texts.Of($"{m_RobotCardTypes}_card")),
        ROBOT_LEVEL_REQUIRED => Say($"{m_RobotLevel}"),
        ROBOT_RANK_REQUIRED => Say(Rank),
        COMBINATION_REQUIRED => Say($"{Name}|{Rank}|{m_RobotLevel}"),
        _ => "",
    };

    /// <summary>
    /// The level is passed along whatever the condition is.
    /// </summary>
    public string GetEntryConditionDescText() => Texts.Say($"{m_sEntryConditionDescTxtId}|{m_RobotLevel}");

    string Name => m_RobotName.Name;
    /// <summary>
    /// The whole key is put in lower case, unlike the keys made from the condition or the card
    /// type.
    /// </summary>
    string Rank => Texts.Of($"{m_RobotRank}_text".ToLowerInvariant());
    /// <summary>
    /// Joins key and figures with bars: level 10 under ROBOT_LEVEL_REQUIRED becomes
    /// "ROBOT_LEVEL_REQUIRED_text|10".
    /// </summary>
    string Say(string figures) => Texts.Say($"{m_eEntryConditionKey}_text|{figures}");

    /// <summary>
    /// Name and card type must match exactly, while rank and level are minimums. Ranks compare by
    /// their numeric values, so the order of eRobotRanks matters.
    /// </summary>
    bool Fits(PlayerRobotCardInfo robot) =>
        (m_RobotName == eRobotCardName.none || robot.m_eRobotName == m_RobotName)
        && (m_RobotCardTypes == eRobotCardTypes.none || robot.RobotCardType == m_RobotCardTypes)
        && robot.RobotRank >= m_RobotRank && robot.CurrentLevel >= m_RobotLevel;
}

/// <summary>What a challenge fight asks of the team.</summary>
public enum ChEntryConditionRequired
{
    SYNERGY_REQUIRED,
    ROBOT_REQUIRED,
    CATEGORY_ROBOT_REQUIRED,
    ROBOT_LEVEL_REQUIRED,
    ROBOT_RANK_REQUIRED,
    COMBINATION_REQUIRED,
}

/// <summary>Whether the team may enter, and what it lacks.</summary>
public enum ChEntryConditionStatus
{
    /// <summary>
    /// Starting at -1 makes VALID 0, GET 1 and INFO 2. CheckEntryCondition returns only those
    /// three.
    /// </summary>
    INVALID = -1,
    VALID,

    /// <summary>The shop has such robots.</summary>
    GET,

    /// <summary>Fights and promotions help.</summary>
    INFO,
}
