namespace Clankdown.Rules;

/// <summary>Levels of an achievement.</summary>
public enum LEVEL
{
    NONE = -1,
    LEVEL_1,
    LEVEL_2,
    LEVEL_3,
}
