namespace Clankdown.Rules;

/// <summary>A robot's three specials.</summary>
public enum eSpecialPowerType
{
    none = -1,
    SP_1,
    SP_2,
    SP_3,
    Max_COUNT,
}
