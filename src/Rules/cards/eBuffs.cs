namespace Clankdown.Rules;

/// <summary>Single-use helpers for one fight. Saved games count them by their number, so a new one goes at the end.</summary>
public enum eBuffs
{
    NONE = -1,
    SP_OVERKILL,
    DOUBLE_THREAT,
    DIMINISHER,
    LETHAL_STRIKE,
    ELECTRIC_STRINGS,
    THUG_WAYS,
    FREE_BUFF,
    MAX_BUFFS,
}
