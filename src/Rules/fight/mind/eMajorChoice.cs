namespace Clankdown.Rules;

/// <summary>What the computer can choose to do next.</summary>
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
