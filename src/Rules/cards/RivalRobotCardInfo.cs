namespace Clankdown.Rules;

/// <summary>A robot that fights against the player.</summary>
public sealed class RivalRobotCardInfo(string name) : RobotCardInfo(name, loadDataFromFile: true)
{
    /// <summary>Its support cards, including empty places. What they add is in its strength already.</summary>
    public eOpponentSupportCard[] SupportCards { get; init; } = [];

    public bool HasSupport => SupportCards.Any(card => card != eOpponentSupportCard.None);

    /// <summary>The player's overclocked support cards do not help it.</summary>
    public override APS CurrentAPS => BaseAPS;
}
