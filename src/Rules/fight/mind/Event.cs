namespace Clankdown.Rules;

/// <summary>What happens to a rival's robot, and wants an answer.</summary>
enum Event
{
    Nothing,

    /// <summary>The bell rings, a robot enters the ring, it gets up, or it has come near while the player strikes.</summary>
    Exposed,

    Struck,
    GuardStruck,
    ShieldStruck,
    ComboLanded,
    ComboGuarded,
}
