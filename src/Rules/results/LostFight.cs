using static Clankdown.Rules.RingMoment;
using static Clankdown.Rules.Tip;

namespace Clankdown.Rules;

/// <summary>Analyses a lost fight: why it was lost, and what would help in the next one.</summary>
public sealed class LostFight(FightAnalysisData fight)
{
    const float MostOfOneKind = 0.9f;   // the share of light or of heavy blows above which they are too much alike
    const int EnoughSpecials = 2;
    const int ManyArrows = 3;
    const float LeastDefence = 0.2f;    // below this share of the bar, the player has let a special happen

    /// <summary>Tips for players who play well and still lose.</summary>
    static readonly Tip[] OtherTips = [Arrow, Promotion, Synergy, LostFightsPay, SpecialUpgrade, CutShort];

    bool DoBlowsHurt => !fight.Chosen.Terms.OnlySpecialsHurt;

    /// <summary>The analysis of the last fight, if it helps in the next one: it was lost on the same ladder. Otherwise null.</summary>
    public static LostFight? Before(ChosenFight next, FightAnalysisData? last) =>
        last?.LostPlace is { } lost && next is CareerFight { Place: var place } && place.LadderStart == lost.LadderStart ? new(last) : null;

    /// <summary>The main reason for the defeat, in a sentence. Empty if the player has made no mistake in the ring.</summary>
    public string TellReason() => Texts.Say(fight.Reason ??= Causes.Select(cause => cause.Reason).FirstOrDefault(""));

    /// <summary>The damage that the player has done, as a share of the rivals' health. Above 1 if they recovered on the bench.</summary>
    float ShareDealt => fight.m_objUserRobotAnalysisData.Sum(robot => robot.DamageDone) / Math.Max(1, fight.Opponents.Sum(rival => rival.Strength.Armor));

    /// <summary>Why the fight was lost, the main cause first. Among wounds, that is what has cost the most health.</summary>
    IEnumerable<Cause> Causes
    {
        get
        {
            int light = fight.Done(Landed).Count(hit => hit.Move.IsLight()), heavy = fight.Done(Landed).Count(hit => hit.Move.IsHeavy());
            bool hasBench = fight.Chosen.Players.Count > 1;
            bool wasHit = fight.Suffered(Landed).Any(hit => hit.Move.IsBlow());
            int missedArrows = fight.Done(Swiped).Count(arrow => arrow.Share < 1);
            bool areTooFew = wasHit && fight.Specials < EnoughSpecials;
            if (fight.End == FightEnd.TimeUp)
                yield return new("retry_clock", [Arrow, Meter, Bench]);
            if (areTooFew && !DoBlowsHurt)
                yield return new("retry_special", [Meter, RivalsSpecial, Bench]);
            foreach (Wound wound in fight.Wounds.Worst)
                if (CauseOf(wound) is { } cause)
                    yield return cause;
            if (hasBench && DoBlowsHurt && wasHit && ShareDealt > 1)
                yield return new("retry_finish", [TagInTime, Bench]);
            if (missedArrows >= ManyArrows && missedArrows > fight.Done(Swiped).Count() / 2)
                yield return new($"retry_arrow|{missedArrows}", [Arrow]);
            if (fight.Events.Exists(blow => blow is { IsPlayers: true, Outcome: BlowOutcome.Countered }) && wasHit && Math.Max(light, heavy) > MostOfOneKind * (light + heavy))
                yield return new("retry_vary", [RaisedGuard, FallenRival]);
            if (hasBench && wasHit && !fight.Done(Tagged).Any())
                yield return new("retry_tag", [TagInTime, Bench]);
            if (areTooFew && DoBlowsHurt)
                yield return new("retry_special", [Meter, RivalsSpecial, Bench]);
        }
    }

    /// <summary>Null if this wound was no mistake, or one that happened only once.</summary>
    Cause? CauseOf(Wound wound)
    {
        var (times, hits, damage) = fight.Wounds[wound];
        int unanswered = fight.Suffered(QuickTime).Count(special => special.Share < LeastDefence);
        return wound switch
        {
            Wound.Stood => new($"retry_guard|{hits}|{damage:0}", [WholeCombo, GreenFloor, MissedSwing, LightOrHeavy]),
            Wound.Hasty when times > 1 => new($"retry_hasty|{times}|{damage:0}", [GreenFloor, RaisedGuard, FallenRival, CutShort]),
            Wound.Special => unanswered > 0
                ? new($"retry_brace|{unanswered}", [RivalsSpecial])
                : new($"retry_press_on|{damage:0}", [RivalsSpecial]),
            Wound.ThirdSpecial => new($"retry_third|{damage:0}", [TagInTime, Bench]),
            Wound.Guarded when DoBlowsHurt => new("retry_strike", [WholeCombo, GreenFloor, Arrow]),
            Wound.Time => new($"retry_time|{damage:0}", [Arrow, GreenFloor]),
            _ => null,
        };
    }

    /// <summary>A tip that fits the defeat; another one each time.</summary>
    public Tip ChooseTip(int seen)
    {
        Tip[] tips = [.. Causes.SelectMany(cause => cause.Tips)];
        if (tips.Length == 0)
            tips = OtherTips;
        return tips[seen % tips.Length];
    }

    /// <summary>
    /// Advice before the next try: the reason for the defeat or, if that was shown after the last one already, what else helps.
    /// Empty if there is neither. Only <see cref="SmartSystem"/> suggests purchases.
    /// </summary>
    public string Advice()
    {
        string reason = TellReason();
        bool isOld = WasJustTold(fight.Reason!);
        string[] help = reason == "" || isOld ? [.. OtherAdvice] : [];
        return help.Length > 0 ? Texts.Of(help[Math.Max(0, fight.Told.Count - 1) % help.Length]) : reason;
    }

    bool WasJustTold(string reason) => fight.Told is [.., var last] && KeyOf(last) == KeyOf(reason);

    static string KeyOf(string word) => word.Split('|')[0];

    /// <summary>The texts that do not depend on the reason.</summary>
    IEnumerable<string> OtherAdvice
    {
        get
        {
            if (fight.Reason != "")
                yield return "retry_meanwhile";
            if (fight.Chosen is CareerFight { IsNewest: true } && Handicap.Percent > 0)       // in the next try
                yield return "retry_renown";
            if (BuffSystem.Cards.Any(buff => buff.Copies > 0))
                yield return "retry_buff";
        }
    }

    /// <param name="Reason">The key of a text, and its numbers: "retry_hasty|3|45".</param>
    /// <param name="Tips">What the loading screen may say about it.</param>
    readonly record struct Cause(string Reason, Tip[] Tips);
}
