namespace Clankdown.Rules;

/// <summary>When a rival chooses by chance: the column `when` of mind_choices.csv.</summary>
public enum Situation
{
    Free,
    Attacked,
    Guarded,
    FreeAgain,
    LightCombo,
    HeavyCombo,
    CounterCombo,
}
