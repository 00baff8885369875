namespace Clankdown.Rules;

/// <summary>
/// Helps players who lose several fights in a row, with an offer: a robot from the garage that would do better, a promotion, a card, a crate.
/// Then there is a cooldown of some fights.
/// </summary>
public sealed partial class SmartSystem
{
    /// <summary>What the rivals had and the player did not.</summary>
    public enum eSmartSystemConditions
    {
        NONE = -1,
        GOLD_CONDITION,
        SILVER_CONDITION,
        SYNERGY_CONDITION,
        PROMOTE_CONDITION,
        SUPPORT_CONDITION,
        SP_UPGRADE_CONDITION,
        MAX,
    }

    /// <summary>How the player can get what is offered.</summary>
    public enum eSmartSystemSubConditions
    {
        NONE = -1,
        CARD_AVAILABLE,
        BUY_CARD_ON_SALE,
        BUY_CARD,
        BUY_SYNERGY_PACK,
        BUY_GACHA_PACK,
    }

    const string SS_ConditionCheckedKey = "SS_ConditionChecked", SS_SubConditionCheckedKey = "SS_SubConditionChecked", SS_Progresskey = "SS_ProgressData";

    /// <summary>What the page before the next fight offers; null once it has done so.</summary>
    public Help? Offer;

    /// <summary>Fights lost in a row. Below 0, there was an offer: after so many more fights, defeats count again.</summary>
    public int fightLost;

    /// <summary>What was offered at least once, and where the free advice was given.</summary>
    public readonly HashSet<eSmartSystemConditions> conditionChecked = [], subConditionChecked = [];

    public SmartSystem() => LoadFromPrefs();

    public static SmartSystem Instance => App.State<SmartSystem>();

    /// <summary>A fight of the career is over. Those of the tutorial do not count: it helps in its own way.</summary>
    public void CountFight(FightAnalysisData fight)
    {
        if (fight.Chosen is LessonFight)
            return;

        fightLost = fight.IsWon && fightLost >= 0 ? 0 : fightLost + 1;
        if (fightLost >= Balance.HelpAfter)
        {
            fightLost = -Balance.HelpAgainAfter;
            EvaluateFightLostCondition([.. fight.Chosen.Players.OfType<PlayerRobotCardInfo>()], fight.Chosen.Rivals);
        }
        SaveToPrefs();
    }

    public void LoadFromPrefs()
    {
        Load(SS_ConditionCheckedKey, conditionChecked);
        Load(SS_SubConditionCheckedKey, subConditionChecked);
        SavedRecord.Load(SS_Progresskey, Fields);

        static void Load(string key, HashSet<eSmartSystemConditions> shown)
        {
            foreach (string name in Prefs.GetText(key).Split('"'))
                if (Strings.FindMember<eSmartSystemConditions>(name) is { } condition)
                    shown.Add(condition);
        }
    }

    public void SaveToPrefs()
    {
        Save(SS_ConditionCheckedKey, conditionChecked);
        Save(SS_SubConditionCheckedKey, subConditionChecked);
        SavedRecord.Save(SS_Progresskey, Fields);

        // as JSON, in which each of them has the value 1
        static void Save(string key, HashSet<eSmartSystemConditions> shown)
        {
            if (shown.Count > 0)
                Prefs.Set(key, "{" + string.Join(", ", shown.Select(condition => $"\"{condition}\":1")) + "}");
        }
    }

    void Fields(SavedRecord saved) => fightLost = saved.Int("lostFights", fightLost, least: int.MinValue);

    /// <param name="Item">Its name in the catalogue.</param>
    public sealed record Help(eSmartSystemSubConditions Kind, eRobotCardName Robot, string Item)
    {
        /// <summary>Against which it helps.</summary>
        public eSmartSystemConditions Weakness { get; init; }
    }
}
