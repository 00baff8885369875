namespace Clankdown.Compatibility;

/// <summary>The grade of a pack card.</summary>
public enum ePackCardType
{
    silver,
    bronze,
    gold,
    temp,
}
