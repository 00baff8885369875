namespace Clankdown.Rules;

/// <summary>What a rival can choose: the column `choice` of mind_choices.csv. For a combo, that is its last blow.</summary>
public enum Choice
{
    LP1,
    LP2,
    LP3,
    LP4,
    HP1,
    HP2,
    HP3,
    LightCombo,
    HeavyCombo,
    Shield,
    Guard,
    Special,
    Wait,
    Nothing,
}
