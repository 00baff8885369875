using System.Collections;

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

    const string SS_Progresskey = "SS_ProgressData";

    /// <summary>What the page before the next fight offers; null once it has done so.</summary>
    public Help? Offer;

    /// <summary>Fights lost in a row. During the cooldown, they do not count.</summary>
    public int fightLost;

    /// <summary>How many fights the cooldown still lasts.</summary>
    public int Cooldown;

    /// <summary>For each condition: whether help was offered, and whether the free advice was given.</summary>
    public BitArray conditionChecked = new((int)eSmartSystemConditions.MAX), subConditionChecked = new((int)eSmartSystemConditions.MAX);

    public SmartSystem() => LoadFromPrefs();

    public static SmartSystem Instance => App.State<SmartSystem>();

    /// <summary>A fight of the career is over. Those of the tutorial do not count: it helps in its own way.</summary>
    public void CountFight(FightAnalysisData fight)
    {
        if (fight.Chosen is LessonFight)
            return;

        if (Cooldown > 0)
            Cooldown--;
        else
            fightLost = fight.IsWon ? 0 : fightLost + 1;
        if (fightLost >= Balance.HelpAfter)
        {
            (fightLost, Cooldown) = (0, Balance.HelpAgainAfter);
            EvaluateFightLostCondition([.. fight.Chosen.Players.OfType<PlayerRobotCardInfo>()], fight.Chosen.Rivals);
        }
        SaveToPrefs();
    }

    public void LoadFromPrefs() => SavedRecord.Load(SS_Progresskey, Fields);
    public void SaveToPrefs() => SavedRecord.Save(SS_Progresskey, Fields);

    void Fields(SavedRecord saved)
    {
        fightLost = Math.Max(0, saved.Int("lostFights", fightLost));        // older versions saved the cooldown here, below 0
        Cooldown = saved.Int("cooldown", Cooldown, least: 0);
        conditionChecked = saved.Bits("offered", conditionChecked);
        subConditionChecked = saved.Bits("advised", subConditionChecked);
    }

    /// <param name="Item">Its name in the catalogue.</param>
    public sealed record Help(eSmartSystemSubConditions Kind, eRobotCardName Robot, string Item)
    {
        /// <summary>Against which it helps.</summary>
        public eSmartSystemConditions Weakness { get; init; }
    }
}
