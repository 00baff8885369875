namespace Clankdown.Rules;

/// <summary>The last thing that happened to a rival's robot, as <see cref="Memory"/> notes it.</summary>
enum Event
{
    Nothing,

    /// <summary>The bell rings, a robot enters the ring, it gets up, or it has come near while the player strikes.</summary>
    Exposed,

    Struck,
    GuardUp,
    GuardStruck,
    ShieldUp,
    ShieldStruck,
    ComboLanded,
    ComboGuarded,

    /// <summary>It has given the player time to strike first. Now it begins a combo.</summary>
    Waited,
}
