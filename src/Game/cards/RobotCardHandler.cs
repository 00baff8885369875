using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>The card of a robot, wherever robots are listed.</summary>
public sealed class RobotCardHandler : PricedCard
{
    const string NoPicture = "game_modifire", NoFrame = "supportcard_border", Locked = "_locked", Badge = "pramote_icon_";
    const string Unknown = "???", Hidden = "?????";
    const float LevelWidth = 11, FirstLevel = -50;

    static readonly Vector3 EffectPlace = new(5, 9, 0);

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

    /// <summary>Raised when a card is pressed, with its robot and layout.</summary>
    public static ref Action<eRobotCardName, eCardType>? OnRobotCardPressed => ref App.State<Events>().Pressed;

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


    // what the card shows, depending on where it is used

    /// <summary>An owned robot, with its battery and promotions.</summary>
    public void SetCard(PlayerRobotCardInfo info, eCardType cardType)
    {
        Begin(eCardType.Collection, info.m_eRobotName, info.RobotCardType);
        m_PlayerRobotCardInfo = info;
        ShowStrengthIn(Garage.Instance.Team);
        Show(level, $"{info.CurrentLevel}");
        if (cardType == eCardType.PREFIGHT_PLAYER && info.HasSupport)
            AddPowerCardEffect();

        promotion_icon?.Node.On = info.ExtraCards > 0 || info.RobotRank > eRobotRanks.Normal;
        promotion_value?.Text = $"{(int)info.RobotRank}";
        anim_arrow?.On = info.ExtraCards > 0;
        m_EnergyBar?.Node.On = true;
        SetEnergyLevel();
    }

    /// <summary>Shows how strong the owned robot is in a team with its synergy.</summary>
    public void ShowStrengthIn(List<PlayerRobotCardInfo> team) => ShowStrength(PassiveSkills.Instance.StrengthIn(team, m_PlayerRobotCardInfo!));

    public void ShowStrength(APS strength)
    {
        SetDamage(strength.Power);
        SetHealth(strength.Armor);
    }

    /// <summary>A robot of the catalogue, to buy or sell.</summary>
    public void SetCard(StructRobotBasicInfo info, eCardType cardType)
    {
        Begin(cardType, info.robotName, info.cardType);
        ShowStrength(new(info.health, info.damage));
        Show(level, $"{info.level}");

        ShopItemData? item = ShopData.Instance.GetItemDataFromItemName($"{info.robotName}");
        if (cardType == eCardType.Sell)
        {
            ShowSale(item, PlayerGameData.Instance.GetRobotCardQuantity(info.robotName));
            return;
        }

        bool isSecret = RobotVisibility.IsSecret(info.robotName);
        if (isSecret)
        {
            ShowPicture(info.robotName + Locked);
            damage_value?.Text = DamageText(Unknown);
            health_value?.Text = HealthText(Unknown);
        }

        if (isSecret || RobotVisibility.IsGift(info.robotName))
            Show(price_value, Texts.Capitals("free_text"));
        else if (item != null)
        {
            ShowPrice(item);
        }
    }

    /// <summary>A rival, perhaps still a secret one.</summary>
    public void SetCard(RobotCardInfo info, eCardType cardType, bool isHidden)
    {
        Begin(eCardType.Opponent, info.m_eRobotName, info.RobotCardType);
        if (isHidden)
            Hide();
        else
            ShowStrength(info.CurrentAPS);

        if (cardType == eCardType.PREFIGHT_OPP && info.RivalsSupport.Any(IsCard))
            AddPowerCardEffect();
        promotion_icon?.Node.On = info.RobotRank > eRobotRanks.Normal;
        promotion_value?.Text = $"{(int)info.RobotRank}";
        Show(level, $"{info.CurrentLevel}");
    }

    /// <summary>A robot in a pop-up.</summary>
    public void SetPopupCard(StructRobotBasicInfo info, bool OnlyRobotImage)
    {
        Begin(eCardType.POPUP, info.robotName, info.cardType);
        ShowStrength(new(info.health, info.damage));
        Show(level, "1");
        if (OnlyRobotImage)
            Hide(card_title, damage_value, health_value);
    }

    /// <summary>A robot of a synergy: owned, or with its price.</summary>
    public void SetSynergyCard(StructRobotBasicInfo info)
    {
        Begin(eCardType.SYNERGY, info.robotName, info.cardType);
        ShowStrength(Garage.Instance.Find(info.robotName)?.CurrentAPS ?? new(info.health, info.damage));
        if (PlayerGameData.Instance.Owns(info.robotName))
        {
            off_price_bg?.On = true;
            Show(off_price_value, Texts.Of("owned_text"));
        }
        else if (ShopData.Instance.GetItemDataFromItemName($"{info.robotName}") is { } item)
        {
            ShowPrice(item);
        }
    }

    /// <summary>What all cards have in common; everything else stays hidden until a layout shows it.</summary>
    void Begin(eCardType type, eRobotCardName robot, eRobotCardTypes grade)
    {
        this.type = type;
        RobotName = robot;
        m_PlayerRobotCardInfo = null;
        HidePrice();
        Hide(level, promotion_icon, m_EnergyBar);
        anim_arrow?.On = false;

        string name = robot + "_name";
        card_title?.Term = name;
        card_frame?.Name = $"{grade}";
        promotion_icon?.Name = Badge + grade;
        ShowPicture($"{robot}");
    }

    void ShowPicture(string name) => cardImg?.Name = Sprite.Exists(name) ? name : NoPicture;

    void Hide()
    {
        cardImg?.Name = NoPicture;
        card_frame?.Name = NoFrame;
        promotion_icon?.Name = Badge + NoPicture;
        card_title?.Text = "";
        damage_value?.Text = DamageText(Hidden);
        health_value?.Text = HealthText(Hidden);
    }

    void AddPowerCardEffect()
    {
        if (cardImg != null && Content.Make("prefabs3D/PowerCardEffect", cardImg.Node) is { } effect)
        {
            effect.Position = EffectPlace;
            effect.Scale = Vector3.One;
            effect.Rotation = Quaternion.Identity;
        }
    }

    static bool IsCard(eOpponentSupportCard card) => card is > eOpponentSupportCard.None and < eOpponentSupportCard.MaxCards;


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

    sealed class Events
    {
        public Action<eRobotCardName, eCardType>? Pressed;
    }
}
