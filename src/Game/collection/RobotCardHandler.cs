namespace Clankdown.Game;

/// <summary>A robot's card on the screen.</summary>
public sealed partial class RobotCardHandler : Component
{
    public void SetCard(Node card, PlayerRobotCardInfo info, eCardType cardType) { }
    public void SetCard(Node card, StructRobotBasicInfo info, eCardType cardType) { }
    public void SetCard(Node card, RobotCardInfo info, eCardType cardType, bool isHidden) { }
    public void SetPopupCard(Node card, StructRobotBasicInfo info, bool onlyRobotImage) { }
    public void SetSynergyCard(Node card, StructRobotBasicInfo info, eCardType cardType) { }
}
