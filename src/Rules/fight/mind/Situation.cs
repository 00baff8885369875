namespace Clankdown.Rules;

/// <summary>When a rival chooses by chance: the column `when` of mind_choices.csv. The number is the line of a mind's file where its odds begin, with one line for each smart level.</summary>
public enum Situation
{
    Attacked = 11,
    Guarded = 26,
    Free = 31,
    LightCombo = 150,
    HeavyCombo = 155,
    CounterCombo = 160,
    FreeAgain = 195,
}
