namespace Clankdown.Rules;

/// <summary>What the player has done so far: <c>stats[Total.Promotions]</c>. Saved games know the totals by these names.</summary>
public enum Total
{
    WinsWithoutSpecials,

    /// <summary>The rivals had a synergy.</summary>
    WinsAgainstSynergies,

    /// <summary>Fights of the career; each counts once.</summary>
    FightsWon,

    HighestSpecialLevel,

    /// <summary>Robots that were promoted for the first time.</summary>
    Promotions,

    HighestRobotLevel,

    /// <summary>Specials whose quick-time event was a full success.</summary>
    FullSpecials,

    /// <summary>With three overclocked robots.</summary>
    OverclockedWins,

    DigiPointsEarned,

    /// <summary>The player's team had a synergy.</summary>
    WinsWithSynergies,

    Specials,

    // pages that the player has discovered: 1, or 0
    SynergiesSeen,
    SynergyTeamsSeen,
    SpecialsSeen,
    OverclockingSeen,

    DailyBonuses,
}
