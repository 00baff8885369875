namespace Clankdown.Rules;

/// <summary>Ladders of a tier.</summary>
public enum eLadders
{
    INVALID_INDEX = -1,
    ANY_LADDER = -1,
    Ladder_1,
    Ladder_2,
    Ladder_3,
    Ladder_4,
    Ladder_5,
    Ladder_6,
    Ladder_7,
    Ladder_8,
    MAX_LADDERS,
}
