namespace Clankdown.Rules;

/// <summary>What the tutorial changes in the ring. In all other fights, everything is as it begins here.</summary>
public sealed record LessonTerms
{
    /// <summary>Those of a usual fight.</summary>
    public static readonly LessonTerms None = new();

    /// <summary>The player cannot lose it.</summary>
    public static readonly LessonTerms SecondFight = new() { SparesPlayer = true, ThirdSpecialKnocksOut = true, PlayersMeter = 7, RivalsMeter = 0.03f };

    /// <summary>One lesson follows another. The rival has to last until the player has learned all specials.</summary>
    public static readonly LessonTerms FirstFight = SecondFight with
    {
        HasSkills = false,
        HasAllSpecials = true,
        HasSparringPartners = true,
        OnlyArrow = "QTERight",
        BenchCharging = 0,
        MostDamage = 5,
        SpecialStrength = 0.65f,
        RivalsLeastHealth = 0.4f,
    };

    /// <summary>The player's robots lose no health.</summary>
    public bool SparesPlayer { get; private init; }

    /// <summary>The third special always knocks the rival out.</summary>
    public bool ThirdSpecialKnocksOut { get; private init; }

    /// <summary>How fast blows fill the special meters of each side; 1: as usual.</summary>
    public float PlayersMeter { get; private init; } = 1;
    public float RivalsMeter { get; private init; } = 1;

    public bool HasSkills { get; private init; } = true;

    /// <summary>All robots have three specials, whatever their level.</summary>
    public bool HasAllSpecials { get; private init; }

    /// <summary>The rivals are sparring partners, who leave the player time and do what the lessons need.</summary>
    public bool HasSparringPartners { get; private init; }

    /// <summary>The quick-time event that all combos ask for, until the player gets it right. Null: that of their clip.</summary>
    public string? OnlyArrow { get; private init; }

    /// <summary>How fast special meters fill on the bench; 1: as usual.</summary>
    public float BenchCharging { get; private init; } = 1;

    /// <summary>No blow hurts more than this.</summary>
    public float MostDamage { get; private init; } = float.PositiveInfinity;

    /// <summary>How strong specials are; 1: as usual.</summary>
    public float SpecialStrength { get; private init; } = 1;

    /// <summary>The share of its health that a rival keeps until it is hit by a third special.</summary>
    public float RivalsLeastHealth { get; private init; }
}
