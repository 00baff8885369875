namespace Clankdown.Rules;

/// <summary>What can be offered to a player who keeps losing.</summary>
public enum eSmartSystemConditions
{
    NONE = -1,
    GOLD_CONDITION,
    SILVER_CONDITION,
    SYNERGY_CONDITION,
    PROMOTE_CONDITION,
    SUPPORT_CONDITION,
    SP_UPGRADE_CONDITION,
    MAX,
}
