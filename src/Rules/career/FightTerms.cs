namespace Clankdown.Rules;

/// <summary>
/// The terms of a fight, which the ring asks: what its special rules do there, and what only the tutorial changes (<see cref="LessonTerms"/>).
/// In most fights, all is as usual.
/// </summary>
public class FightTerms(ChosenFight fight)
{
    // special rules: who fights

    /// <summary>The player does not learn who the rivals are before they stand in the ring.</summary>
    public bool HidesRivals => Has(SpecialRule.HiddenRivals);

    /// <summary>One robot of the player's team sleeps through the fight.</summary>
    internal bool HasSleeper => Has(SpecialRule.PlayerHasSleeper);


    // special rules: time, in seconds

    /// <summary>The player has to win before it is up.</summary>
    internal float? TimeLimit => Number(SpecialRule.TimeLimit);

    /// <summary>The player's team tags by itself, this often. 0: the player decides.</summary>
    internal float AutoTagSeconds => Number(SpecialRule.PlayerTagsEvery) ?? 0;

    /// <summary>How much longer than usual the player's bench stays locked after a tag.</summary>
    internal float ExtraTagLock => Number(SpecialRule.PlayerTagLock) ?? 0;


    // special rules: damage

    /// <summary>Blows do not hurt the rivals.</summary>
    public bool OnlySpecialsHurt => Has(SpecialRule.OnlySpecialsHurt);

    /// <summary>How strong the blows of one side are; 1: as usual.</summary>
    internal float BlowStrength(bool isPlayers) => Number(isPlayers ? SpecialRule.PlayerDamage : SpecialRule.RivalDamage) ?? 1;

    /// <summary>How much stronger a team's blows become with each of its robots that is beaten.</summary>
    internal float StrengthPerBeaten => Number(SpecialRule.StrengthPerBeaten) ?? 1;

    /// <summary>The health that a rival gets back each time that it is hit.</summary>
    internal float RivalHealing => Number(SpecialRule.RivalHealsWhenHit) ?? 0;


    // special rules: health that changes once a second

    /// <summary>What the player's robot in the ring loses.</summary>
    internal float? PlayerLoss => Number(SpecialRule.PlayerLosesHealth);

    /// <summary>What the rival in the ring gains.</summary>
    internal float? RivalGain => Number(SpecialRule.RivalGainsHealth);

    /// <summary>How fast robots recover on the bench.</summary>
    internal float BenchHealing(bool isPlayers) => isPlayers ? 1 : Number(SpecialRule.RivalBenchRepair) ?? 1;


    // special rules: special meters

    /// <summary>How fast blows fill them. Each side has a special rule of its own, for the points of a robot that is hit.</summary>
    internal virtual float MeterSpeed(bool isPlayers, bool isHit)
    {
        SpecialRule ruleOfHits = isPlayers ? SpecialRule.PlayerMeterWhenHit : SpecialRule.RivalMeterWhenHit;
        return Number(SpecialRule.MeterSpeed) ?? (isHit ? Number(ruleOfHits) : null) ?? 1;
    }


    // only the tutorial changes these

    public virtual bool HasBuffs => true;
    internal virtual bool HasSkills => true;

    /// <summary>All robots have three specials, whatever their level.</summary>
    internal virtual bool HasAllSpecials => false;

    /// <summary>The rivals are sparring partners, who leave the player time and do what the lessons need.</summary>
    internal virtual bool HasSparringPartners => false;

    /// <summary>The player's robots lose no health.</summary>
    public virtual bool SparesPlayer => false;

    /// <summary>No blow hurts more than this.</summary>
    internal virtual float MostDamage => float.PositiveInfinity;

    /// <summary>How strong specials are; 1: as usual.</summary>
    internal virtual float SpecialStrength => 1;

    /// <summary>The third special always knocks the rival out.</summary>
    internal virtual bool ThirdSpecialKnocksOut => false;

    /// <summary>The share of its health that a rival keeps until it is hit by a third special.</summary>
    internal virtual float RivalsLeastHealth => 0;

    /// <summary>How fast special meters fill on the bench; 1: as usual.</summary>
    internal virtual float BenchCharging => 1;

    /// <summary>The quick-time event that all combos ask for; null: that of their clip.</summary>
    internal virtual string? OnlyArrow => null;

    /// <summary>A swipe in the wrong direction does not end a quick-time event.</summary>
    internal virtual bool ForgivesWrongSwipes => false;


    bool Has(SpecialRule rule) => fight.Rules.ContainsKey(rule);

    /// <summary>The number of a special rule; null if it does not apply.</summary>
    float? Number(SpecialRule rule) => fight.Rules.TryGetValue(rule, out float number) ? number : null;
}
