namespace Clankdown.Game;

/// <summary>A robot's card on the screen.</summary>
public sealed partial class RobotCardHandler : Component
{
    /// <summary>The numbers on the card.</summary>
    public int m_HealthTxt, m_DamageTxt;

    public eRobotCardName m_RobotName = eRobotCardName.none;

    /// <summary>A card was pressed: its robot, and what the card is for.</summary>
    public static ref Action<eRobotCardName, eCardType>? OnRobotCardPressed => ref App.State<Events>().Pressed;

    public eRobotCardName RobotName => m_RobotName;

    public void SetCard(Node card, PlayerRobotCardInfo info, eCardType cardType) => Show(info.m_eRobotName, info.CurrentAPS);
    public void SetCard(Node card, StructRobotBasicInfo info, eCardType cardType) => Show(info.robotName, new APS(info.health, info.damage));

    public void SetCard(Node card, RobotCardInfo info, eCardType cardType, bool isHidden) => Show(info.m_eRobotName, info.m_objBaseAPS);
    public void SetPopupCard(Node card, StructRobotBasicInfo info, bool onlyRobotImage) { }
    public void SetSynergyCard(Node card, StructRobotBasicInfo info, eCardType cardType) { }

    public void SetHealth(float health) => m_HealthTxt = (int)MathF.Floor(health);
    public void SetDamage(float damage) => m_DamageTxt = (int)MathF.Floor(damage);

    /// <summary>Shows what a team skill makes of this card, or of the other side's cards.</summary>
    public void ReflectAPS(List<RobotCardHandler>? opponentRobots, ePassiveSkills skill_id) { }

    public void SetEnergyLevel() { }

    /// <summary>Shows on the battery what a fight costs.</summary>
    public void AnimateEnergyBar(int EnergyCost) { }

    public void setCardColor(System.Numerics.Vector4 newClr) { }

    void Show(eRobotCardName robot, APS aps)
    {
        m_RobotName = robot;
        SetHealth(aps.Armor);
        SetDamage(aps.Power);
    }

    sealed class Events
    {
        public Action<eRobotCardName, eCardType>? Pressed;
    }
}
