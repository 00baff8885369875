namespace Clankdown.Rules;

/// <summary>The kinds of products.</summary>
public enum eProductCategory
{
    NONE = -1,
    GOLD_POINTS,
    DIGI_POINTS,
    ROBOT_CARD,
    SUPPORT_CARD,
    ENERGY,
    PACK_DATA,
    SYNERGY_PACK,
    SP_UPGRADE,
    SP_UNLOCK,
    FREE_GOLD,
    FREE_ENERGY,
    BUFF,
}
