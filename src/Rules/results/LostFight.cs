using static Clankdown.Rules.RingMoment;

namespace Clankdown.Rules;

/// <summary>Why a fight was lost: the page after it says so, and the page before the next try.</summary>
public static class LostFight
{
    const float MostOfOneKind = 0.9f;   // the share of light or of heavy blows above which they are too much alike
    const int EnoughSpecials = 2;
    const int ManyArrows = 3;
    const float LeastDefence = 0.2f;    // below this share of the bar, the player has let a special happen

    /// <summary>The main reason, in a sentence. Empty if the player has made no mistake in the ring.</summary>
    public static string ReasonOf(FightAnalysisData fight) => Texts.Say(Reasons(fight).FirstOrDefault(""));

    /// <summary>The keys of their texts, each with its numbers, such as "retry_hasty|3|45". The main one comes first; among wounds, that is what has cost the most health.</summary>
    static IEnumerable<string> Reasons(FightAnalysisData fight)
    {
        int light = fight.Done(Landed).Count(hit => hit.Move.IsLight()), heavy = fight.Done(Landed).Count(hit => hit.Move.IsHeavy());
        int missedArrows = fight.Done(Swiped).Count(arrow => arrow.Share < 1);
        bool doBlowsHurt = !fight.Chosen.Rules.ContainsKey(SpecialRule.OnlySpecialsHurt);
        bool hasBench = fight.Chosen.Players.Count > 1;
        bool wasHit = fight.Suffered(Landed).Any(hit => hit.Move.IsBlow());
        bool areTooFew = wasHit && fight.Specials < EnoughSpecials;
        if (fight.End == FightEnd.TimeUp)
            yield return "retry_clock";
        if (areTooFew && !doBlowsHurt)
            yield return "retry_special";
        foreach (Wound wound in fight.Wounds.Worst)
            if (ReasonOf(wound, fight) is { } reason)
                yield return reason;
        if (hasBench && doBlowsHurt && wasHit && ShareDealt(fight) > 1)
            yield return "retry_finish";
        if (missedArrows >= ManyArrows && missedArrows > fight.Done(Swiped).Count() / 2)
            yield return $"retry_arrow|{missedArrows}";
        if (fight.Events.Exists(blow => blow is { IsPlayers: true, Outcome: BlowOutcome.Countered }) && wasHit && Math.Max(light, heavy) > MostOfOneKind * (light + heavy))
            yield return "retry_vary";
        if (hasBench && wasHit && !fight.Done(Tagged).Any())
            yield return "retry_tag";
        if (areTooFew && doBlowsHurt)
            yield return "retry_special";
    }

    /// <summary>Null if this wound was no mistake, or one that happened only once.</summary>
    static string? ReasonOf(Wound wound, FightAnalysisData fight)
    {
        var (times, hits, damage) = fight.Wounds[wound];
        int unanswered = fight.Suffered(QuickTime).Count(special => special.Share < LeastDefence);
        return wound switch
        {
            Wound.Stood => $"retry_guard|{hits}|{damage:0}",
            Wound.Hasty when times > 1 => $"retry_hasty|{times}|{damage:0}",
            Wound.Special => unanswered > 0 ? $"retry_brace|{unanswered}" : $"retry_press_on|{damage:0}",
            Wound.ThirdSpecial => $"retry_third|{damage:0}",
            Wound.Guarded when !fight.Chosen.Rules.ContainsKey(SpecialRule.OnlySpecialsHurt) => "retry_strike",
            Wound.Time => $"retry_time|{damage:0}",
            _ => null,
        };
    }

    /// <summary>The damage that the player has done, as a share of the rivals' health. Above 1 if they recovered on the bench.</summary>
    static float ShareDealt(FightAnalysisData fight) =>
        fight.Players.Sum(robot => robot.DamageDone) / Math.Max(1, fight.Opponents.Sum(rival => rival.Strength.Armor));
}
