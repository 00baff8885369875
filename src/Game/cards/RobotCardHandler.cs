using System.Numerics;

namespace Clankdown.Game;

/// <summary>The card of a robot, wherever robots are listed.</summary>
public sealed class RobotCardHandler : PricedCard
{
    const string NoPicture = "game_modifire";
    const float LevelWidth = 11, FirstLevel = -50;

    static readonly Vector3 EffectPlace = new(5, 9, 0);

    /// <summary>Where the card is used.</summary>
    public eCardType type = eCardType.None;

    /// <summary>The owned robot that the card shows; null on other cards.</summary>
    public PlayerRobotCardInfo? m_PlayerRobotCardInfo;

    /// <summary>The numbers on the card.</summary>
    public int m_HealthTxt, m_DamageTxt;

    public Slider? m_EnergyBar, m_EnergyBarAnim;
    public Sprite? cardImg, card_frame, promotion_icon;
    public Label? card_title, damage_value, health_value, promotion_value, level;
    public Node? anim_arrow;

    /// <summary>Raised when a card is pressed, with its robot and where it is used.</summary>
    public static readonly Signal<eRobotCardName, eCardType> Pressed = new();

    public eRobotCardName RobotName { get; private set; } = eRobotCardName.none;

    protected override bool IsOwned => PlayerGameData.Instance.Owns(RobotName);

    public void SetDamage(float damage)
    {
        m_DamageTxt = (int)MathF.Floor(damage);
        damage_value?.Text = DamageText(m_DamageTxt);
    }

    public void SetHealth(float health)
    {
        m_HealthTxt = (int)MathF.Floor(health);
        health_value?.Text = HealthText(m_HealthTxt);
    }

    public void setCardColor(Vector4 newClr) => cardImg?.Color = newClr;

    internal static string DamageText(object damage) => $"~[2EA6E4]{damage}[-]";
    internal static string HealthText(object health) => $">[FF5645]{health}[-]";

    protected override void OnEnable() => Hear(RobotBattery.EnergyChanged, EnergyChanged);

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
        Node.Get<Button>()?.Pressed += _ => Pressed.Send(RobotName, type);
    }


    // what the card shows

    public void SetCard(RobotFace face)
    {
        type = face.Type;
        RobotName = face.Robot;
        m_PlayerRobotCardInfo = face.Owned;
        ShowPrice(face.Price);
        off_price_bg?.On = face.SaysOwned;
        Show(off_price_value, face.SaysOwned ? Texts.Of("owned_text") : null);
        Show(level, face.Level?.ToString());
        promotion_icon?.Node.On = face.Promotions != null;
        promotion_value?.Text = $"{face.Promotions ?? 0}";
        anim_arrow?.On = face.Owned is { ExtraCards: > 0 };
        m_EnergyBar?.Node.On = face.Owned != null;
        SetEnergyLevel();
        ShowRobot(face);
        if (face.IsOnlyPicture)
            Hide(card_title, damage_value, health_value);
    }

    public void ShowStrength(APS strength)
    {
        SetDamage(strength.Power);
        SetHealth(strength.Armor);
    }

    /// <summary>Shows how strong the owned robot is in a team with its synergy.</summary>
    public void ShowStrengthIn(List<PlayerRobotCardInfo> team) => ShowStrength(PassiveSkills.Instance.StrengthIn(team, m_PlayerRobotCardInfo!));

    /// <summary>Glows: support cards help the robot.</summary>
    public void Glow()
    {
        if (cardImg != null && Content.Make("screens/parts/PowerCardEffect", cardImg.Node) is { } effect)
        {
            effect.Position = EffectPlace;
            effect.Scale = Vector3.One;
            effect.Rotation = Quaternion.Identity;
        }
    }

    void ShowRobot(RobotFace face)
    {
        string picture = face.IsSecret ? $"{face.Robot}_locked" : $"{face.Robot}";
        cardImg?.Name = !face.IsHidden && Sprite.Exists(picture) ? picture : NoPicture;
        card_frame?.Name = face.IsHidden ? "supportcard_border" : $"{face.Grade}";
        promotion_icon?.Name = "pramote_icon_" + (face.IsHidden ? NoPicture : face.Grade);
        card_title?.Term = face.IsHidden ? null : $"{face.Robot}_name";
        if (face.IsSecret || face.IsHidden)
        {
            string unknown = face.IsSecret ? "???" : "?????";
            damage_value?.Text = DamageText(unknown);
            health_value?.Text = HealthText(unknown);
        }
        else
        {
            ShowStrength(face.Strength);
        }
    }


    // an owned robot's battery, which is updated while the card is visible

    public void SetEnergyLevel()
    {
        if (m_PlayerRobotCardInfo != null)
            m_EnergyBar?.Value = m_PlayerRobotCardInfo.Energy.LevelFilled;
    }

    /// <summary>Shows on the battery how much a fight costs.</summary>
    public void AnimateEnergyBar(int EnergyCost)
    {
        if (m_EnergyBar == null || m_EnergyBarAnim == null)
            return;

        Node cost = m_EnergyBarAnim.Node;
        cost.On = true;
        m_EnergyBarAnim.Value = 1;
        if (cost.Part<Sprite>("filled_bar") is { } bar)
            bar.Size = bar.Size with { X = EnergyCost * LevelWidth };

        float left = m_EnergyBar.Value * RobotBattery.m_maxBatteryLevel - EnergyCost;
        cost.Position = cost.Position with { X = (EnergyCost - 1) * LevelWidth / 2 + FirstLevel + left * LevelWidth };
        cost.Get<TweenScale>()?.Replay();
        cost.Get<TweenAlpha>()?.Replay();
    }

    void EnergyChanged(eRobotCardName robot, int newLevel)
    {
        if (robot == RobotName)
            SetEnergyLevel();
    }
}
