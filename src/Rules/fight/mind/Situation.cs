namespace Clankdown.Rules;

/// <summary>When a rival chooses by chance: the column `when` of mind_choices.csv.</summary>
public enum Situation
{
    PlayerWaits,
    PlayerStrikes,
    PlayerGuards,
    MayCoverUp,
    LightCombo,
    HeavyCombo,
    CounterCombo,
}
