namespace Clankdown.Rules;

/// <summary>The terms of the running fight. Only here do the tutorial's fights and exhibitions differ from all others: the rules apply these terms to every fight, and in most they change nothing.</summary>
public static class ThisFight
{
    static bool IsFirst => NextFight.Now.IsFirst;
    static bool IsExhibition => NextFight.Now.Mode == eGameModes.EXHIBITION;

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


    // damage: the first rival has to last until the last lesson, and specials stand out

    /// <summary>What is left of a blow's damage.</summary>
    internal static float BlowDamage(float damage) => IsFirst ? Math.Min(damage * 0.1f, 5) : damage;

    /// <summary>The factor for the damage of specials with a quick-time event.</summary>
    internal static float SpecialDamage => IsFirst ? 0.05f : 1;

    /// <summary>The damage of the third special as a share of its victim's health, if it does not depend on power.</summary>
    internal static float? ThirdSpecialShare => IsLesson ? 2 : null;

    /// <summary>The factor for the power of the player's robots, if it is not the one that an advert has given.</summary>
    internal static float? PlayerPower => IsFirst ? 13 : null;

    /// <summary>The share of its health that the rival keeps.</summary>
    internal static float? RivalFloor => RingLesson.Now != null ? 0.4f : null;


    // special meters

    /// <summary>How fast blows fill them.</summary>
    internal static float MeterSpeed(bool isPlayers) => !IsLesson ? 1 : isPlayers ? 7 : 0.03f;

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

    /// <summary>It never raises a shield, however often its guard is struck.</summary>
    internal static bool HasEasyRival => IsFirst;

    /// <summary>It has to strike now, because the player is to guard a blow.</summary>
    internal static bool NeedsBlow => RingLesson.Now == RingLesson.GuardBlow && Course.Now.IsReadyToAct;

    /// <summary>It neither strikes nor guards, because the player is practising a combo, whose last blow has yet to land.</summary>
    internal static bool NeedsPeace(AnimationController player) =>
        RingLesson.Now is { IsCombo: true } || IsFirst && player.state is eCharacterState.LP4 or eCharacterState.HP3;
}
