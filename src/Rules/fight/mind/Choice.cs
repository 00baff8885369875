namespace Clankdown.Rules;

/// <summary>What a rival can choose: the column `choice` of mind_choices.csv.</summary>
public enum Choice
{
    // the last blow of a combo, in the order of eCharacterState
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
