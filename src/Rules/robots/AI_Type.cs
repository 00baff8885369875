namespace Clankdown.Rules;

/// <summary>A rival robot's job in its tag team, in the files of fights. All rivals have the same.</summary>
public enum AI_Type
{
    NONE,
    TANK = 2,
    DPS = 4,
    NIGHT_WATCHMAN = 8,
    NORMAL = 16,
}
