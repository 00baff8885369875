namespace Clankdown.Rules;

/// <summary>The terms of the chosen fight: what its special rules do, and how the tutorial's fights and exhibitions differ from all others. The ring applies these terms to every fight, and in most they change nothing.</summary>
public static class ThisFight
{
    internal const string Practice = "Practice";

    const float WeakEnoughForBlows = -0.5f;

    static bool IsFirst => ChosenFight.Now.IsFirst;
    static bool IsExhibition => ChosenFight.Now.Mode == eGameModes.EXHIBITION;

    /// <summary>A fight of the tutorial: the player cannot lose it.</summary>
    internal static bool IsLesson => Course.IsActive || IsFirst;


    // what it allows

    public static bool HasBuffs => !IsExhibition && !IsLesson;
    public static bool CountsForTasks => !IsExhibition;
    public static bool CanBeLeft => !IsLesson;

    /// <summary>The player's robots lose no health.</summary>
    public static bool SparesPlayer => IsLesson;

    /// <summary>The display says what to do in a special's quick-time event.</summary>
    public static bool ExplainsSpecials => IsLesson;

    /// <summary>One lesson follows another, and only what it asks for can be done. <see cref="RingLesson"/> lists them.</summary>
    public static bool TeachesMoves => IsFirst;

    /// <summary>Words and the green floor tell what became of a blow.</summary>
    public static bool HasWords => !IsFirst;

    /// <summary>Robots have their skills and synergies.</summary>
    public static bool HasSkills => !IsFirst;

    /// <summary>All three specials can be used, whatever the robot's level.</summary>
    public static bool OpensAllSpecials => IsFirst;

    /// <summary>A wrong swipe does not end a quick-time event.</summary>
    public static bool ForgivesSwipes => IsFirst;

    /// <summary>The player does not learn who the rivals are before they stand in the ring.</summary>
    public static bool HidesRivals => Has(eGameModifiers.OPPONENT_TEAM_HIDDEN);

    /// <summary>One robot of the player's team sleeps through the fight.</summary>
    internal static bool HasSleeper => Has(eGameModifiers.PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE);


    // time, in seconds

    /// <summary>The player has to win before it is up.</summary>
    internal static float? TimeLimit => Rule(eGameModifiers.COUNT_DOWN_TIMER);

    /// <summary>The display counts the time, because <see cref="CFight.IsRuleBroken"/> asks for it.</summary>
    internal static bool HasTimeGoal => Has(eGameModifiers.DEFEAT_ENEMY_IN_SEC);

    /// <summary>The player's team tags by itself, this often. 0: the player decides.</summary>
    internal static float AutoTagSeconds => Rule(eGameModifiers.PLAYER_TEAM_CANT_TAG_IN_TAG_OUT) ?? 0;

    /// <summary>How much longer than usual the player's bench stays locked after a tag.</summary>
    internal static float ExtraTagLock => Rule(eGameModifiers.PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME) ?? 0;


    // damage: the first rival has to last until the last lesson, and specials stand out

    /// <summary>Blows do not hurt the rivals.</summary>
    public static bool OnlySpecialsHurt => Has(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY) && !LetsBlowsHurt;

    /// <summary>On a ladder where only specials hurt the rivals, blows do so, too, once the rivals are much weaker than usual: less health alone would not help a player who rarely uses specials.</summary>
    internal static bool LetsBlowsHurt => Has(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY) && ChosenFight.Now.Handicap <= WeakEnoughForBlows;

    /// <summary>What becomes of a blow's damage. Special rules do not change what a guard lets through.</summary>
    internal static float BlowDamage(float damage, AnimationController attacker, bool isGuarded)
    {
        if (!isGuarded)
            damage *= (Rule(attacker.IsPlayers ? eGameModifiers.PLAYER_DAMAGE_REDUCES : eGameModifiers.OPPONENT_DAMAGE_INCREASE) ?? 1)
                * MathF.Pow(Rule(eGameModifiers.FALLEN_STRENGTHEN_TEAM) ?? 1, attacker.Team.CountBeaten());
        return IsFirst ? Math.Min(damage * 0.1f, 5) : damage;
    }

    /// <summary>What a rival gets back each time that it is hit (lifesteal).</summary>
    internal static float RivalHealing => Rule(eGameModifiers.OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE) ?? 0;

    /// <summary>The factor for the damage of specials with a quick-time event.</summary>
    internal static float SpecialDamage => IsFirst ? 0.05f : 1;

    /// <summary>The damage of the third special as a share of its victim's health, if it does not depend on power.</summary>
    internal static float? ThirdSpecialShare => IsLesson ? 2 : null;

    /// <summary>The factor for the power of the player's robots, if it is not the one that an advert has given.</summary>
    internal static float? PlayerPower => IsFirst ? 13 : null;

    /// <summary>The share of its health that the rival keeps until the last lesson, whose special beats it.</summary>
    internal static float? RivalFloor => RingLesson.Now is { Id: not Lesson.ThirdSpecial } ? 0.4f : null;


    // health that changes once a second

    /// <summary>What the player's robot in the ring loses.</summary>
    internal static float? PlayerLoss => Rule(eGameModifiers.PLAYER_TEAM_TIMELY_LOSE_HEALTH);

    /// <summary>What the rival in the ring gains.</summary>
    internal static float? RivalGain => Rule(eGameModifiers.OPPONENT_TEAM_TIMELY_GAIN_HEALTH);

    /// <summary>How fast robots recover on the bench.</summary>
    internal static float BenchHealing(bool isPlayers) => isPlayers ? 1 : Rule(eGameModifiers.OPPONENT_TEAM_INCREASE_HEALTH_REGEN) ?? 1;


    // special meters

    /// <summary>How fast blows fill them. Each side has a special rule of its own, for the points of a robot that is hit.</summary>
    internal static float MeterSpeed(bool isPlayers, bool isHit) =>
        Rule(eGameModifiers.TEAM_INCREASE_SPP)
        ?? (isHit ? Rule(isPlayers ? eGameModifiers.PLAYER_TEAM_DECREASE_SPP : eGameModifiers.OPPONENT_SPP_INCREASES) : null)
        ?? (!IsLesson ? 1 : isPlayers ? 7 : 0.03f);

    /// <summary>How fast they fill on the bench.</summary>
    internal static float BenchMeterSpeed => IsFirst ? 0 : 1;


    // quick-time events: a beginner has to look for the key

    /// <summary>How many times as long as usual a special's event waits.</summary>
    internal static float SpecialPatience => IsFirst ? 3 : 1;

    /// <summary>How many times as long as usual a combo's event waits, after so many that were missed.</summary>
    internal static float ComboPatience(int missed) => RingLesson.Now is { IsCombo: true } ? 3 * (1 + missed) : 1;

    /// <summary>The arrow that all combos ask for, if they do not have their own.</summary>
    internal static string? ComboArrow => IsFirst ? "QTERight" : null;


    // the rival

    /// <summary>Its AI settings: a row of minds.csv. A special rule can name those of another works.</summary>
    public static string Mind => IsFirst ? Practice
        : Rule(eGameModifiers.OPPONENT_TEAM_DIFFICULTY) is { } works ? $"{(eTiers)works}Fight" : $"{ChosenFight.Now.Difficulty}Fight";

    /// <summary>It never raises a shield, however often its guard is struck.</summary>
    internal static bool HasEasyRival => IsFirst;

    /// <summary>It has to strike now, because the player is to guard a blow.</summary>
    internal static bool NeedsBlow => RingLesson.Now is { Id: Lesson.GuardBlow } && Course.Now.IsReadyToAct;

    /// <summary>It neither strikes nor guards, because the player is practising a combo, whose last blow has yet to land.</summary>
    internal static bool NeedsPeace(AnimationController player) =>
        RingLesson.Now is { IsCombo: true } || IsFirst && player.state is eCharacterState.LP4 or eCharacterState.HP3;


    static bool Has(eGameModifiers rule) => Rule(rule) != null;

    /// <summary>The number of a special rule; null if it does not apply.</summary>
    static float? Rule(eGameModifiers rule) => ChosenFight.Now.Rule(rule)?.param;
}
