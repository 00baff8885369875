namespace Clankdown.Rules;

/// <summary>What the running fight allows: here the tutorial's fights and exhibitions differ from all others. The rules and the display ask by these names, not for the kind of fight.</summary>
public static class ThisFight
{
    /// <summary>Whether it is the very first fight, which explains everything.</summary>
    public static ref bool IsFirst => ref NextFight.Now.IsFirst;

    static bool IsExhibition => NextFight.Now.Mode == eGameModes.EXHIBITION;

    /// <summary>A fight of the tutorial: the player cannot lose it.</summary>
    static bool IsLesson => Course.IsActive || IsFirst;

    public static bool HasBuffs => !IsExhibition && !IsLesson;
    public static bool CountsForTasks => !IsExhibition;

    /// <summary>The player's robots lose no health.</summary>
    public static bool SparesPlayer => IsLesson;

    /// <summary>The player's special meter fills quickly and the rival's hardly ever, and the third special takes all health.</summary>
    public static bool FavoursSpecials => IsLesson;

    public static bool CanBeLeft => !IsLesson;

    /// <summary>One lesson follows another, and only what it asks for can be done. <see cref="RingLesson"/> lists them.</summary>
    public static bool TeachesMoves => IsFirst;

    /// <summary>Words and the green floor tell what became of a blow.</summary>
    public static bool HasWords => !IsFirst;

    /// <summary>The rival seldom strikes, and never raises a shield.</summary>
    public static bool HasEasyRival => IsFirst;

    /// <summary>The rival loses little health, so that it lasts until the last lesson.</summary>
    public static bool SparesRival => IsFirst;

    /// <summary>Quick-time events wait longer and forgive wrong swipes, and combos always ask for the same arrow.</summary>
    public static bool HasEasyEvents => IsFirst;

    /// <summary>Robots have their skills and synergies.</summary>
    public static bool HasSkills => !IsFirst;

    /// <summary>All three specials can be used, whatever the robot's level.</summary>
    public static bool OpensAllSpecials => IsFirst;

    /// <summary>The special meters of robots on the bench fill.</summary>
    public static bool ChargesBench => !IsFirst;
}
