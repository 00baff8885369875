namespace Clankdown.Rules;

/// <summary>How the last fight ended, and what it completed.</summary>
public enum eFightEndStatus
{
    NONE,
    FIGHT_LOSE,
    FIGHT_COMPLETED,
    LADDER_COMPLETED,
    TIER_COMPLETED,
    GAME_COMPLETED,
    FIGHT_QUIT,
    CHALLENGE_FIGHT_OVER,
}
