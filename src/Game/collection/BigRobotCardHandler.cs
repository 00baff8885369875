namespace Clankdown.Game;

/// <summary>A robot's card with room for everything.</summary>
public sealed partial class BigRobotCardHandler : Component
{
    public void SetCard(Node card, PlayerRobotCardInfo info, eCardType cardType) { }
    public void SetCard(Node card) { }
}
