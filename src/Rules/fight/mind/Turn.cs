namespace Clankdown.Rules;

/// <summary>What a rival does next of its own accord.</summary>
enum Turn
{
    /// <summary>It waits for a moment, so that the player can strike first.</summary>
    Wait,

    Attack,

    /// <summary>It stands open, on a green floor: after each combo, and after a guard.</summary>
    Rest,
}
