using System.Numerics;

namespace Clankdown.Game;

/// <summary>The card of a robot, wherever robots are listed.</summary>
public sealed partial class RobotCardHandler : PricedCard
{
    /// <summary>The card's layout.</summary>
    public eCardType type = eCardType.None;

    /// <summary>The owned robot that the card shows; null on other cards.</summary>
    public PlayerRobotCardInfo? m_PlayerRobotCardInfo;

    /// <summary>The numbers on the card.</summary>
    public int m_HealthTxt, m_DamageTxt;

    public Slider? m_EnergyBar, m_EnergyBarAnim;
    public Sprite? cardImg, card_frame, promotion_icon;
    public Label? card_title, damage_value, health_value, promotion_value, level;
    public Node? anim_arrow;

    /// <summary>A secret rival: no skill may reveal its numbers.</summary>
    bool _isSecret;

    /// <summary>Raised when a card is pressed, with its robot and layout.</summary>
    public static ref Action<eRobotCardName, eCardType>? OnRobotCardPressed => ref App.State<Events>().Pressed;

    public eRobotCardName RobotName { get; private set; } = eRobotCardName.none;

    protected override bool IsOwned => PlayerGameData.Instance.GetRobotCardQuantity(RobotName) > 0;

    public void SetDamage(float damage)
    {
        if (_isSecret)
            return;

        m_DamageTxt = (int)MathF.Floor(damage);
        damage_value?.Text = DamageText(m_DamageTxt);
    }

    public void SetHealth(float health)
    {
        if (_isSecret)
            return;

        m_HealthTxt = (int)MathF.Floor(health);
        health_value?.Text = HealthText(m_HealthTxt);
    }

    public void setCardColor(Vector4 newClr) => cardImg?.Color = newClr;

    internal static string DamageText(object damage) => $"~[2EA6E4]{damage}[-]";
    internal static string HealthText(object health) => $">[FF5645]{health}[-]";

    protected override void OnEnable() => Hear(() => ref RobotBattery.EnergyChanged, EnergyChanged);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_EnergyBar = Node.Part<Slider>("energy_bar");
        m_EnergyBarAnim = m_EnergyBar?.Node.Part<Slider>("energy_bar_anim");
        cardImg = Node.Part<Sprite>("card");
        card_frame = Node.Part<Sprite>("card_frame");
        promotion_icon = Node.Part<Sprite>("promotion_icon");
        card_title = Node.Part<Label>("card_title");
        damage_value = Node.Part<Label>("damage_value");
        health_value = Node.Part<Label>("health_value");
        level = Node.Part<Label>("level");
        promotion_value = promotion_icon?.Node.Find("promotion_value")?.Get<Label>();
        anim_arrow = promotion_icon?.Node.Search("anim_arrow");
        m_EnergyBarAnim?.Node.On = false;
        Node.Get<Button>()?.Pressed += _ => OnRobotCardPressed?.Invoke(RobotName, type);
    }

    sealed class Events
    {
        public Action<eRobotCardName, eCardType>? Pressed;
    }
}
