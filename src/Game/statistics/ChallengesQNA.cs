/*
 * Builds the events of challenge menus, fights, rewards and entry conditions, and writes them
 * through Analytics. SendQNA is the way in: FieldsOf picks the values by event name, Money adds
 * currency, amount and balance, and the values are joined into one text of fixed length. Team,
 * last fight and wallet are read from shared state at the time of the call, so an event has to be
 * sent while these still belong to the fight it is about.
 */
namespace Clankdown.Game;

/// <summary>What is written down of challenges. Each event has eleven fields; unused ones stay empty.</summary>
public static class ChallengesQNA
{
    public const string PREMIUM = "2", DIGIPOINTS = "3", SEPARATOR = ";";
    public const string CHALLENGES_MENU = "Challenges_Menu", CHALLENGES_MENU_GROUP = "Challenges_Menu_Gp", CHALLENGES_MENU_CAT = "Challenges_Menu_Cat";
    public const string CHALLENGES_MENU_FT = "Challenges_Menu_Ft", CHALLENGES_MENU_CH = "Challenges_Menu_Ch";
    public const string CH_FIGHT_START = "Challenges_Fight_Start", CH_FIGHT_RESULT = "Challenges_Fight_Result";
    public const string FT_REWARD = "Challegnes_reward", GP_MEGA_REWARD = "Challegnes_Mega_reward";
    public const string CH_ENTRY_CONDITION = "Challenges_Entry_Condition", CH_ENTRY_CONDITION_POPUP = "Challenges_Entry_Condition_Popup";

    /// <summary>
    /// No event may give more than Fields values, since a negative count makes Enumerable.Repeat
    /// throw. Rewards has to match the three blanks that CH_FIGHT_START puts where CH_FIGHT_RESULT
    /// has its tasks.
    /// </summary>
    const int Fields = 11, Rewards = 3;

    /// <param name="fight">The fight that is selected, or that was fought.</param>
    public static void SendQNA(CFight fight, string aEventName, string aAction1 = "", string aAction2 = "")
    {
        string[] fields = FieldsOf(fight, aEventName, aAction1, aAction2);
        string unused = string.Concat(Enumerable.Repeat(SEPARATOR, Fields - fields.Length));
        // A separator follows every value, also the last, so the text has eleven of them however
        // many values there are: one value brings its own and ten more from the padding.
        string subEvent = string.Concat(fields.Select(field => field + SEPARATOR)) + unused;
        (string currency, string value, string balance) = Money(fight, aEventName, aAction1);
        // The four menu names only choose how deep the place goes; they are written under the one
        // name CHALLENGES_MENU.
        bool isOfMenu = aEventName is CHALLENGES_MENU_CAT or CHALLENGES_MENU_GROUP or CHALLENGES_MENU_CH or CHALLENGES_MENU_FT;
        Analytics.Write(isOfMenu ? CHALLENGES_MENU : aEventName, subEvent, currency, value, balance);
    }

    /// <summary>
    /// The id is a slot of the saved team, counted from 0; a slot without a robot gives an empty
    /// text here and for the level.
    /// </summary>
    public static string GetPlayerRobotName(int id) =>
        Saved.Game.Team.ElementAtOrDefault(id)?.m_strRobotName.ToLowerInvariant() ?? "";
    public static string GetPlayerRobotLevel(int id) => $"{Saved.Game.Team.ElementAtOrDefault(id)?.CurrentLevel}";
    public static string IsPlayerInSynergy() => Saved.Game.Team.Synergy == ePassiveSkills.None ? "No" : "Yes";
    /// <summary>
    /// Without a last fight this says "Lost", as only a known win counts as "Won".
    /// </summary>
    public static string MatchResult() => Fights.Last?.IsWon == true ? "Won" : "Lost";

    /// <summary>Won now or before.</summary>
    static bool IsWon(CFight fight, int reward) => Fights.Last?.RewardsWon[reward] == true || fight.IsWon(reward);

    public static string GetRewardType(CFight ft, string id) => $"{RewardAt(ft, id)?.Gift.Kind}";
    public static string GetRewardName(CFight ft, string id) => $"{RewardAt(ft, id)?.Gift.Thing}";
    public static string GetRewardQuantity(CFight ft, string id) => $"{RewardAt(ft, id)?.Gift.Amount}";

    /// <summary>The fields of an event; those after the last value stay empty.</summary>
    static string[] FieldsOf(CFight fight, string name, string action, string more) => name switch
    {
        CHALLENGES_MENU_CAT => [Place(fight, 1)],
        CHALLENGES_MENU_GROUP => [Place(fight, 2)],
        CHALLENGES_MENU_CH => [Place(fight, 3)],
        CHALLENGES_MENU_FT => [Place(fight, 4)],
        CH_FIGHT_START => [Place(fight, 4), .. Team(), "", "", "", IsPlayerInSynergy()],
        CH_FIGHT_RESULT => [Place(fight, 4), .. Team(), .. Tasks(fight), IsPlayerInSynergy(), MatchResult(), $"{Fights.Last?.m_fFightTime}", "Source"],
        FT_REWARD when RewardAt(fight, action) is { } reward =>
            [Place(fight, 4), $"Reward ID {action}", $"{reward.m_eCondition}", GetRewardType(fight, action),
                GetRewardName(fight, action), GetRewardQuantity(fight, action), "", "", "", "", "Source"],
        GP_MEGA_REWARD => [Place(fight, 4), "", "", "Robot Card", action, "1"],
        CH_ENTRY_CONDITION => [Place(fight, 3), action, more],
        CH_ENTRY_CONDITION_POPUP => [Place(fight, 3), "Get", action],
        _ => [],
    };

    /// <summary>The place of the chosen fight, down to the level asked for: category, group, challenge, fight.</summary>
    static string Place(CFight fight, int depth)
    {
        // The whole way is built before it is cut, so the fight needs its challenge and category
        // even at depth 1. Depth 2 gives category and group, such as "a.1".
        string[] way = [fight.Challenge.Category.m_sKey, $"{fight.Challenge.m_iGroup}", fight.Challenge.m_skey, fight.m_skey];
        return string.Join('.', way.Take(depth));
    }

    /// <summary>
    /// One "name.level" for each slot; an empty slot gives just ".", which keeps the later fields
    /// in their columns.
    /// </summary>
    static IEnumerable<string> Team() =>
        Enumerable.Range(0, PlayerGameData.TeamSize).Select(id => $"{GetPlayerRobotName(id)}.{GetPlayerRobotLevel(id)}");

    /// <summary>A field each, also where the fight has fewer.</summary>
    static IEnumerable<string> Tasks(CFight fight) => Enumerable.Range(0, Rewards).Select(id =>
        fight.m_rewards.ElementAtOrDefault(id) is { } task
            ? $"{task.m_eCondition}.{IsWon(fight, id)}" : "");

    /// <summary>
    /// Amounts are given for fight results and for rewards in one of the two currencies. A reward
    /// of another kind, or an id without a reward, leaves all three texts empty. The balance is
    /// what the wallet holds now.
    /// </summary>
    static (string Currency, string Value, string Balance) Money(CFight fight, string name, string action)
    {
        Wallet wallet = Saved.Wallet;
        return name switch
        {
            CH_FIGHT_RESULT => (DIGIPOINTS, $"{fight.m_iCoinsGain}", $"{wallet.DigiPoint}"),
            FT_REWARD when RewardAt(fight, action) is { Gift.Kind: eRewardTypes.DigiPoint } reward =>
                (DIGIPOINTS, $"{reward.Gift.Amount}", $"{wallet.DigiPoint}"),
            FT_REWARD when RewardAt(fight, action) is { Gift.Kind: eRewardTypes.GoldPoint } reward =>
                (PREMIUM, $"{reward.Gift.Amount}", $"{wallet.GoldPoint}"),
            _ => ("", "", ""),
        };
    }

    /// <summary>
    /// The id is the index of the reward, written as text. An index outside the list gives null,
    /// which the callers turn into empty fields.
    /// </summary>
    static CReward? RewardAt(CFight fight, string id) => fight.m_rewards.ElementAtOrDefault(Strings.ToInt(id));
}
