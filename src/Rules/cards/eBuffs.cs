namespace Clankdown.Rules;

/// <summary>Buffs: single-use helpers for one fight. Saved games store their numbers, so a new one goes at the end.</summary>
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
