namespace Clankdown.Rules;

/// <summary>
/// The terms of a fight: what its special rules do in the ring, and how the tutorial's two fights differ from all others.
/// The ring applies them to every fight, and in most they change nothing.
/// </summary>
public sealed class FightTerms(ChosenFight fight)
{
    const float PlayersMeterInLesson = 7, RivalsMeterInLesson = 0.03f;

    // the first rival has to last until the player has learned all specials
    const float MostDamageInFirst = 5, SpecialStrengthInFirst = 0.65f, LeastHealthInFirst = 0.4f;

    bool IsLesson => fight.IsLesson;
    bool IsFirst => fight.IsFirst;


    // what it allows

    public bool HasBuffs => !IsLesson;
    public bool CanBeLeft => !IsLesson;
    internal bool HasSkills => !IsFirst;

    /// <summary>All robots have three specials, whatever their level.</summary>
    internal bool HasAllSpecials => IsFirst;

    /// <summary>The rivals are sparring partners, who leave the player time and do what the lessons need.</summary>
    internal bool HasSparringPartners => IsFirst;

    /// <summary>The player's robots lose no health.</summary>
    public bool SparesPlayer => IsLesson;

    /// <summary>The display says what to do in a special's quick-time event.</summary>
    public bool ExplainsSpecials => IsLesson;

    /// <summary>The display comments on blows, and shows when a rival can be hit. In the first fight, only the lessons have words.</summary>
    public bool HasComments => !IsFirst;

    /// <summary>The display mentions the tasks of the works. New players do not know them yet.</summary>
    public bool MentionsTasks => !IsFirst;

    /// <summary>The player does not learn who the rivals are before they stand in the ring.</summary>
    public bool HidesRivals => Has(SpecialRule.HiddenRivals);

    /// <summary>One robot of the player's team sleeps through the fight.</summary>
    internal bool HasSleeper => Has(SpecialRule.PlayerHasSleeper);


    // time, in seconds

    /// <summary>The player has to win before it is up.</summary>
    internal float? TimeLimit => Number(SpecialRule.TimeLimit);

    /// <summary>The player's team tags by itself, this often. 0: the player decides.</summary>
    internal float AutoTagSeconds => Number(SpecialRule.PlayerTagsEvery) ?? 0;

    /// <summary>How much longer than usual the player's bench stays locked after a tag.</summary>
    internal float ExtraTagLock => Number(SpecialRule.PlayerTagLock) ?? 0;


    // damage

    /// <summary>Blows do not hurt the rivals.</summary>
    public bool OnlySpecialsHurt => Has(SpecialRule.OnlySpecialsHurt);

    /// <summary>How strong the blows of one side are; 1: as usual.</summary>
    internal float BlowStrength(bool isPlayers) => Number(isPlayers ? SpecialRule.PlayerDamage : SpecialRule.RivalDamage) ?? 1;

    /// <summary>No blow hurts more than this.</summary>
    internal float MostDamage => IsFirst ? MostDamageInFirst : float.PositiveInfinity;

    /// <summary>How strong specials are; 1: as usual.</summary>
    internal float SpecialStrength => IsFirst ? SpecialStrengthInFirst : 1;

    /// <summary>The share of its health that a rival keeps until it is hit by a third special.</summary>
    internal float RivalsLeastHealth => IsFirst ? LeastHealthInFirst : 0;

    /// <summary>How much stronger a team's blows become with each of its robots that is beaten.</summary>
    internal float StrengthPerBeaten => Number(SpecialRule.StrengthPerBeaten) ?? 1;

    /// <summary>The health that a rival gets back each time that it is hit.</summary>
    internal float RivalHealing => Number(SpecialRule.RivalHealsWhenHit) ?? 0;

    /// <summary>The third special always knocks the rival out.</summary>
    internal bool ThirdSpecialKnocksOut => IsLesson;


    // health that changes once a second

    /// <summary>What the player's robot in the ring loses.</summary>
    internal float? PlayerLoss => Number(SpecialRule.PlayerLosesHealth);

    /// <summary>What the rival in the ring gains.</summary>
    internal float? RivalGain => Number(SpecialRule.RivalGainsHealth);

    /// <summary>How fast robots recover on the bench.</summary>
    internal float BenchHealing(bool isPlayers) => isPlayers ? 1 : Number(SpecialRule.RivalBenchRepair) ?? 1;


    // special meters

    /// <summary>How fast blows fill them. Each side has a special rule of its own, for the points of a robot that is hit.</summary>
    internal float MeterSpeed(bool isPlayers, bool isHit)
    {
        if (Number(SpecialRule.MeterSpeed) is { } ofAll)
            return ofAll;
        SpecialRule ruleOfHits = isPlayers ? SpecialRule.PlayerMeterWhenHit : SpecialRule.RivalMeterWhenHit;
        if (isHit && Number(ruleOfHits) is { } ofHits)
            return ofHits;
        if (IsLesson)
            return isPlayers ? PlayersMeterInLesson : RivalsMeterInLesson;
        return 1;
    }

    /// <summary>How fast they fill on the bench; 1: as usual.</summary>
    internal float BenchCharging => IsFirst ? 0 : 1;


    // quick-time events

    /// <summary>The one that all combos ask for; null: that of their clip.</summary>
    internal string? OnlyArrow => IsFirst ? "QTERight" : null;

    /// <summary>A swipe in the wrong direction does not end them.</summary>
    internal bool ForgivesWrongSwipes => IsFirst;


    bool Has(SpecialRule rule) => fight.Rules.ContainsKey(rule);

    /// <summary>The number of a special rule; null if it does not apply.</summary>
    float? Number(SpecialRule rule) => fight.Rules.TryGetValue(rule, out float number) ? number : null;
}
