/*
 * Builds one line of text for an event of the challenges and hands it to QNPluginsManager,
 * together with a currency, an amount and a balance. SendQNA is the way in: it lays out the fields
 * by event, lets FillTeam add the team for the fight events, and asks Money for the sums. Most of
 * what is sent is not passed in but read from the current selection in Categories, so the call
 * must come while the fight in question is still selected.
 */
namespace Clankdown.Game;

/// <summary>Tells the analytics what happens in the challenges. Each event has eleven fields; what there is nothing to say about stays empty.</summary>
public static partial class ChallengesQNA
{
    public const string PREMIUM = QNPluginsManager.Gold, DIGIPOINTS = QNPluginsManager.DigiPoints, SEPARATOR = ";";
    /// <summary>
    /// The Gp, Cat, Ft and Ch names serve to choose how deep the selection is described; SendQNA
    /// sends all four as CHALLENGES_MENU.
    /// </summary>
    public const string CHALLENGES_MENU = "Challenges_Menu", CHALLENGES_MENU_GROUP = "Challenges_Menu_Gp", CHALLENGES_MENU_CAT = "Challenges_Menu_Cat";
    public const string CHALLENGES_MENU_FT = "Challenges_Menu_Ft", CHALLENGES_MENU_CH = "Challenges_Menu_Ch", MODE_SELECTION = "Mode_selection";
    public const string CH_FIGHT_START = "Challenges_Fight_Start", CH_FIGHT_RESULT = "Challenges_Fight_Result";
    /// <summary>
    /// Sent as event names letter for letter, so another spelling would count as another event.
    /// </summary>
    public const string FT_REWARD = "Challegnes_reward", GP_MEGA_REWARD = "Challegnes_Mega_reward";
    public const string CH_ENTRY_CONDITION = "Challenges_Entry_Condition", CH_ENTRY_CONDITION_POPUP = "Challenges_Entry_Condition_Popup";

    /// <summary>
    /// Rewards fill fields 4 to 6 of a result, between the team and the synergy in field 7.
    /// </summary>
    const int Fields = 11, Rewards = 3;

    static Categories Catalogue => Categories.Instance;
    static CChallenge? Challenge => Catalogue.GetActiveChallengeData();
    static CFight? Fight => Catalogue.GetChallengeCurrentFightData();
    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>The selection, as far down as asked: shelf, group, challenge, fight.</summary>
    static string Place(int depth) =>
        string.Join('.', new[] { Catalogue.GetActiveCategory()?.m_sKey, Challenge?.m_iGroup.ToString(Globals.ci), Challenge?.m_skey, Fight?.m_skey }.Take(depth));

    /// <summary>
    /// What aAction1 means depends on the event: for FT_REWARD it picks the reward, for
    /// GP_MEGA_REWARD it goes out as the name beside "Robot Card".
    /// </summary>
    public static void SendQNA(string aEventName, string aAction1 = "", string aAction2 = "", string aAction3 = "", string aAction4 = "", string aAction5 = "")
    {
        if (!Globals.gQNAEnable)
            return;

        // Starts with eleven empty texts, so a field that a case leaves alone still keeps its
        // place in the line.
        string[] fields = [.. Enumerable.Repeat("", Fields)];
        switch (aEventName)
        {
            case CHALLENGES_MENU_CAT:
                fields[0] = Place(1);
                break;
            case CHALLENGES_MENU_GROUP:
                fields[0] = Place(2);
                break;
            case CHALLENGES_MENU_CH:
                fields[0] = Place(3);
                break;
            case CHALLENGES_MENU_FT:
                // Parts that are not selected become empty but keep their dots: without a fight,
                // depth 4 gives "shelf.2.challenge.".
                fields[0] = Place(4);
                break;
            case CH_FIGHT_START:
                FillTeam(fields);
                break;
            case CH_FIGHT_RESULT:
                FillTeam(fields);
                // A fight with fewer than three rewards leaves the remaining fields empty. The
                // team starts at field 1, so it has room for three robots before these fields
                // would overwrite it.
                for (int i = 0; i < Rewards; i++)
                    fields[4 + i] = Fight?.m_rewards.ElementAtOrDefault(i) is { } task ? $"{task.m_eCondition}.{GetRewardData(Challenge!.m_skey, Catalogue.m_iCurrentSelectedFight, i)}" : "";
                (fields[8], fields[9], fields[10]) = (MatchResult(), StatsData.Instance.m_FightTime.ToString(Globals.ci), "Source");
                break;
            case FT_REWARD:
                (fields[0], fields[1]) = (Place(4), $"Reward ID {aAction1}");
                // When no reward matches, just the place and the ID are sent.
                if (RewardAt(Fight, aAction1) is { } reward)
                    (fields[2], fields[3], fields[4], fields[5], fields[10]) = ($"{reward.m_eCondition}", GetRewardType(Fight!, aAction1), GetRewardName(Fight!, aAction1), GetRewardQuantity(Fight!, aAction1), "Source");
                break;
            case GP_MEGA_REWARD:
                (fields[0], fields[3], fields[4], fields[5]) = (Place(4), "Robot Card", aAction1, "1");
                break;
            case CH_ENTRY_CONDITION:
                (fields[0], fields[1], fields[2]) = (Place(3), aAction1, aAction2);
                break;
            case CH_ENTRY_CONDITION_POPUP:
                (fields[0], fields[1], fields[2]) = (Place(3), "Get", aAction1);
                break;
            case MODE_SELECTION:
                fields[0] = aAction1;
                break;
        }
        (string currency, string value, string balance) = Money(aEventName, aAction1);
        // Only the name sent is folded; the switch and Money work with the name that was passed
        // in. The depth of field 0 still tells the four menus apart.
        string name = aEventName is CHALLENGES_MENU_CAT or CHALLENGES_MENU_GROUP or CHALLENGES_MENU_CH or CHALLENGES_MENU_FT ? CHALLENGES_MENU : aEventName;
        // A separator follows the last field too: a lone shelf "a" becomes "a" and eleven
        // semicolons.
        QNPluginsManager.SendAnalyticsEvent(name, string.Concat(fields.Select(field => field + SEPARATOR)), currency, value, balance);
    }

    static void FillTeam(string[] fields)
    {
        fields[0] = Place(4);
        for (int id = 0; id < Globals.MAX_PLAYERS_IN_EACH_TEAM; id++)
            fields[1 + id] = $"{GetPlayerRobotName(id)}.{GetPlayerRobotLevel(id)}";
        fields[7] = IsPlayerInSynergy();
    }

    /// <summary>
    /// The balance is read from the wallet now, so it includes a gain only if that was paid in
    /// before the event is sent. Events and reward types without points give three empty texts.
    /// </summary>
    static (string Currency, string Value, string Balance) Money(string name, string action)
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        return name switch
        {
            CH_FIGHT_RESULT => (DIGIPOINTS, $"{Fight?.m_FightInfo.m_iCoinsGain}", $"{wallet.m_DigiPoints}"),
            FT_REWARD when RewardAt(Fight, action) is { m_eRewardType: eRewardTypes.DigiPoint } reward => (DIGIPOINTS, reward.m_sRewardValue, $"{wallet.m_DigiPoints}"),
            FT_REWARD when RewardAt(Fight, action) is { m_eRewardType: eRewardTypes.GoldPoint } reward => (PREMIUM, reward.m_sRewardValue, $"{wallet.m_GoldPoints}"),
            _ => ("", "", ""),
        };
    }
}
