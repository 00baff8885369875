namespace Clankdown.Rules;

/// <summary>What a fight counts of the player's robots: <c>fight[Tally.Guards]</c> is how often they raised their guard. All that judges a fight by numbers asks for these.</summary>
public enum Tally
{
    /// <summary>Also those that met no blow.</summary>
    Guards,

    /// <summary>Guarded ones, too.</summary>
    BlowsTaken,
    BlowsGuarded,

    /// <summary>Blows that have landed, also on a guard.</summary>
    LightBlows,
    HeavyBlows,
    LightMisses,
    HeavyMisses,

    /// <summary>Blows that met a shield.</summary>
    Countered,

    FirstSpecials,
    SecondSpecials,
    ThirdSpecials,

    /// <summary>Specials whose quick-time event was a full success.</summary>
    FullSpecials,

    /// <summary>Specials of the rivals that the player has not defended against.</summary>
    Unanswered,

    /// <summary>Arrows after combos.</summary>
    ArrowsFollowed,
    ArrowsMissed,

    /// <summary>Robots that were tagged out before they were knocked out.</summary>
    Tags,
}
