namespace Clankdown.Rules;

/// <content>Its terms: what the special rules do, and how the tutorial's fights and exhibitions differ from all others. The ring applies these terms to every fight, and in most they change nothing.</content>
public sealed partial class ChosenFight
{
    internal const string Practice = "Practice";

    bool IsExhibition => Mode == eGameModes.EXHIBITION;

    /// <summary>A fight of the tutorial: the player cannot lose it.</summary>
    internal bool IsLesson => Course.IsActive || IsFirst;


    // what it allows

    public bool HasBuffs => !IsExhibition && !IsLesson;
    public bool CountsForTasks => !IsExhibition;
    public bool CanBeLeft => !IsLesson;

    /// <summary>The player's robots lose no health.</summary>
    public bool SparesPlayer => IsLesson;

    /// <summary>The display says what to do in a special's quick-time event.</summary>
    public bool ExplainsSpecials => IsLesson;

    /// <summary>One lesson follows another, and only what it asks for can be done. <see cref="RingLesson"/> lists them.</summary>
    public bool TeachesMoves => IsFirst;

    /// <summary>Words and the green floor tell what became of a blow.</summary>
    public bool HasWords => !IsFirst;

    /// <summary>Robots have their skills and synergies.</summary>
    public bool HasSkills => !IsFirst;

    /// <summary>All three specials can be used, whatever the robot's level.</summary>
    public bool OpensAllSpecials => IsFirst;

    /// <summary>A wrong swipe does not end a quick-time event.</summary>
    public bool ForgivesSwipes => IsFirst;

    /// <summary>The player does not learn who the rivals are before they stand in the ring.</summary>
    public bool HidesRivals => Has(eGameModifiers.OPPONENT_TEAM_HIDDEN);

    /// <summary>One robot of the player's team sleeps through the fight.</summary>
    internal bool HasSleeper => Has(eGameModifiers.PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE);


    // time, in seconds

    /// <summary>The player has to win before it is up.</summary>
    internal float? TimeLimit => Number(eGameModifiers.COUNT_DOWN_TIMER);

    /// <summary>The display counts the time, because <see cref="CFight.IsRuleBroken"/> asks for it.</summary>
    internal bool HasTimeGoal => Has(eGameModifiers.DEFEAT_ENEMY_IN_SEC);

    /// <summary>The player's team tags by itself, this often. 0: the player decides.</summary>
    internal float AutoTagSeconds => Number(eGameModifiers.PLAYER_TEAM_CANT_TAG_IN_TAG_OUT) ?? 0;

    /// <summary>How much longer than usual the player's bench stays locked after a tag.</summary>
    internal float ExtraTagLock => Number(eGameModifiers.PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME) ?? 0;


    // damage: the first rival has to last until the last lesson, and specials stand out

    /// <summary>Blows do not hurt the rivals.</summary>
    public bool OnlySpecialsHurt => Has(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY);

    /// <summary>What becomes of a blow's damage. Special rules do not change what a guard lets through.</summary>
    /// <param name="fallen">How many robots of the attacker's team are beaten.</param>
    internal float BlowDamage(float damage, bool isPlayers, bool isGuarded, int fallen)
    {
        if (!isGuarded)
            damage *= (Number(isPlayers ? eGameModifiers.PLAYER_DAMAGE_REDUCES : eGameModifiers.OPPONENT_DAMAGE_INCREASE) ?? 1)
                * MathF.Pow(Number(eGameModifiers.FALLEN_STRENGTHEN_TEAM) ?? 1, fallen);
        return IsFirst ? Math.Min(damage * 0.1f, 5) : damage;
    }

    /// <summary>What a rival gets back each time that it is hit (lifesteal).</summary>
    internal float RivalHealing => Number(eGameModifiers.OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE) ?? 0;

    /// <summary>The factor for the damage of specials with a quick-time event.</summary>
    internal float SpecialDamage => IsFirst ? 0.05f : 1;

    /// <summary>The damage of the third special as a share of its victim's health, if it does not depend on power.</summary>
    internal float? ThirdSpecialShare => IsLesson ? 2 : null;

    /// <summary>The factor for the power of the player's robots, if it is not the one that an advert has given.</summary>
    internal float? PlayerPower => IsFirst ? 13 : null;


    // health that changes once a second

    /// <summary>What the player's robot in the ring loses.</summary>
    internal float? PlayerLoss => Number(eGameModifiers.PLAYER_TEAM_TIMELY_LOSE_HEALTH);

    /// <summary>What the rival in the ring gains.</summary>
    internal float? RivalGain => Number(eGameModifiers.OPPONENT_TEAM_TIMELY_GAIN_HEALTH);

    /// <summary>How fast robots recover on the bench.</summary>
    internal float BenchHealing(bool isPlayers) => isPlayers ? 1 : Number(eGameModifiers.OPPONENT_TEAM_INCREASE_HEALTH_REGEN) ?? 1;


    // special meters

    /// <summary>How fast blows fill them. Each side has a special rule of its own, for the points of a robot that is hit.</summary>
    internal float MeterSpeed(bool isPlayers, bool isHit) =>
        Number(eGameModifiers.TEAM_INCREASE_SPP)
        ?? (isHit ? Number(isPlayers ? eGameModifiers.PLAYER_TEAM_DECREASE_SPP : eGameModifiers.OPPONENT_SPP_INCREASES) : null)
        ?? (!IsLesson ? 1 : isPlayers ? 7 : 0.03f);

    /// <summary>How fast they fill on the bench.</summary>
    internal float BenchMeterSpeed => IsFirst ? 0 : 1;


    // quick-time events: a beginner has to look for the key

    /// <summary>How many times as long as usual a special's event waits.</summary>
    internal float SpecialPatience => IsFirst ? 3 : 1;

    /// <summary>The arrow that all combos ask for, if they do not have their own.</summary>
    internal string? ComboArrow => IsFirst ? "QTERight" : null;


    // the rival

    /// <summary>Its AI settings: a row of minds.csv. A special rule can name those of another works.</summary>
    public string Mind => IsFirst ? Practice
        : Number(eGameModifiers.OPPONENT_TEAM_DIFFICULTY) is { } works ? $"{(eTiers)works}Fight" : $"{Difficulty}Fight";

    /// <summary>It never raises a shield, however often its guard is struck.</summary>
    internal bool HasEasyRival => IsFirst;


    bool Has(eGameModifiers rule) => Rule(rule) != null;

    /// <summary>The number of a special rule; null if it does not apply.</summary>
    float? Number(eGameModifiers rule) => Rule(rule)?.param;
}
