namespace Clankdown.Game;

/// <summary>The robots of a synergy on the screen.</summary>
public sealed partial class SynergyPackHandler : Component
{
    public void SetCard(Node card, SkillInfo info, eCardType cardType, eRobotCardName referenceRobot) { }
}
