namespace Clankdown.Rules;

/// <summary>What is different in both fights of the tutorial. The player cannot lose them.</summary>
public class LessonTerms(LessonFight fight) : FightTerms(fight)
{
    const float PlayersMeter = 7, RivalsMeter = 0.03f;

    public override bool HasBuffs => false;
    public override bool SparesPlayer => true;
    internal override bool ThirdSpecialKnocksOut => true;
    internal override float MeterSpeed(bool isPlayers, bool isHit) => isPlayers ? PlayersMeter : RivalsMeter;
}

/// <summary>What is also different in the first of them, in which one lesson follows another.</summary>
public sealed class FirstFightTerms(LessonFight fight) : LessonTerms(fight)
{
    internal override bool HasSkills => false;
    internal override bool HasAllSpecials => true;
    internal override bool HasSparringPartners => true;

    // the rival has to last until the player has learned all specials
    internal override float MostDamage => 5;
    internal override float SpecialStrength => 0.65f;
    internal override float RivalsLeastHealth => 0.4f;
    internal override float BenchCharging => 0;

    internal override string? OnlyArrow => "QTERight";
    internal override bool ForgivesWrongSwipes => true;
}
