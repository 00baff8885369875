namespace Clankdown.Rules;

/// <summary>The choices of the AI.</summary>
public enum eMajorChoice
{
    None = -1,
    LP,
    HP,
    CounterBlock,
    SpecialMove,
    Block,
    DashForward,
    Idle,
    MaxChoices,
}
