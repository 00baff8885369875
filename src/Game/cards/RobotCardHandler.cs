/*
 * Draws a robot's card from a RobotFace and reports when it is pressed. SetCard stores the face's
 * type, robot and owned record, then fills price, level, promotions and battery, and leaves
 * picture, title and strength to ShowRobot. ShowStrengthIn, SetEnergyLevel and AnimateEnergyBar
 * work on that stored state or on the battery it filled, so they belong after SetCard. Battery
 * changes reach the card through a signal, and it reacts only to those of its own robot.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>The card of a robot, wherever robots are listed.</summary>
public class RobotCardHandler : PricedCard
{
    const string NoPicture = "game_modifire";
    /// <summary>
    /// Measured along the battery bar: the width of one level, and the X at which a mark one level
    /// wide covers the first level.
    /// </summary>
    const float LevelWidth = 11, FirstLevel = -50;

    static readonly Vector3 EffectPlace = new(5, 9, 0);

    /// <summary>Where the card is used.</summary>
    public eCardType type = eCardType.None;

    /// <summary>The owned robot that the card shows; null on other cards.</summary>
    public PlayerRobotCardInfo? m_PlayerRobotCardInfo;

    /// <summary>The numbers on the card.</summary>
    public int m_HealthTxt, m_DamageTxt;

    /// <summary>
    /// These strings must match the node names in the card's layout; a part renamed there is no
    /// longer found here.
    /// </summary>
    public Sprite cardImg => Node.Find<Sprite>("card");
    public Sprite card_frame => Node.Find<Sprite>("card_frame");
    public Label card_title => Node.Find<Label>("card_title");
    public Label damage_value => Node.Find<Label>("damage_value");
    public Label health_value => Node.Find<Label>("health_value");
    public Label level => Node.Find<Label>("level");
    public Sprite promotion_icon => Node.Find<Sprite>("promotion_icon");
    public Label promotion_value => Node.Find<Label>("promotion_value");
    public Node anim_arrow => Node["anim_arrow"];
    public Slider m_EnergyBar => Node.Find<Slider>("energy_bar");

    /// <summary>Raised when a card is pressed, with its robot and where it is used.</summary>
    public static readonly Signal<eRobotCardName, eCardType> Pressed = new();

    public eRobotCardName RobotName { get; private set; } = eRobotCardName.none;

    protected override bool IsOwned => RobotName.IsOwned;

    internal static string DamageText(object damage) => $"~[2EA6E4]{damage}[-]";
    internal static string HealthText(object health) => $">[FF5645]{health}[-]";

    protected override void OnEnable() => Hear(RobotBattery.EnergyChanged, EnergyChanged);

    /// <summary>
    /// Robot and type are read at the moment of the press, so this one handler stays right when
    /// SetCard fills the card anew.
    /// </summary>
    protected override void OnCreate() => Node.Own<Button>().Pressed += _ => Pressed.Send(RobotName, type);


    // what the card shows

    public void SetCard(RobotFace face)
    {
        type = face.Type;
        RobotName = face.Robot;
        // Needed by SetEnergyLevel below, and by ShowStrengthIn, which requires a card with an
        // owned robot.
        m_PlayerRobotCardInfo = face.Owned;
        ShowPrice(face.Price);
        off_price_bg?.On = face.SaysOwned;
        // An owned partner comes without a price, so its text can stand in the label of the
        // reduced price.
        Show(off_price_value, face.SaysOwned ? Texts.Of("owned_text") : null);
        Show(level, face.Level?.ToString());
        promotion_icon.Node.On = face.Promotions != null;
        promotion_value.Text = $"{face.Promotions ?? 0}";
        anim_arrow.On = face.Owned is { ExtraCards: > 0 };
        m_EnergyBar.Node.On = face.Owned != null;
        SetEnergyLevel();
        ShowRobot(face);
        if (face.IsOnlyPicture)
            card_title.Node.On = damage_value.Node.On = health_value.Node.On = false;
    }

    /// <summary>
    /// The casts cut off decimals: 99.9 is shown as 99. The fields hold the same whole numbers as
    /// the labels.
    /// </summary>
    public void ShowStrength(APS strength)
    {
        (m_DamageTxt, m_HealthTxt) = ((int)strength.Power, (int)strength.Armor);
        damage_value.Text = DamageText(m_DamageTxt);
        health_value.Text = HealthText(m_HealthTxt);
    }

    /// <summary>Shows how strong the owned robot is in a team with its synergy.</summary>
    public void ShowStrengthIn(List<PlayerRobotCardInfo> team) => ShowStrength(team.StrengthOf(m_PlayerRobotCardInfo!));

    /// <summary>Glows: support cards help the robot.</summary>
    public void Glow() => Content.MakePart("screens/parts/PowerCardEffect", cardImg.Node).Position = EffectPlace;

    /// <summary>
    /// Hidden hides more than secret: a secret robot keeps its name, frame and grade and gets its
    /// "_locked" picture, while a hidden rival loses all of these. If the wanted sprite does not
    /// exist, the neutral picture is used.
    /// </summary>
    void ShowRobot(RobotFace face)
    {
        string picture = face.IsSecret ? $"{face.Robot}_locked" : $"{face.Robot}";
        cardImg.Name = !face.IsHidden && Sprite.Exists(picture) ? picture : NoPicture;
        card_frame.Name = face.IsHidden ? "supportcard_border" : $"{face.Grade}";
        promotion_icon.Name = "pramote_icon_" + (face.IsHidden ? NoPicture : face.Grade);
        card_title.Term = face.IsHidden ? null : face.Robot.NameTerm;
        // Writes only the labels; m_DamageTxt and m_HealthTxt are set only along with a real
        // strength.
        if (face.IsSecret || face.IsHidden)
        {
            string unknown = face.IsSecret ? "???" : "?????";
            damage_value.Text = DamageText(unknown);
            health_value.Text = HealthText(unknown);
        }
        else
        {
            ShowStrength(face.Strength);
        }
    }


    // an owned robot's battery, which is updated while the card is visible

    public void SetEnergyLevel()
    {
        // LevelFilled is a share of the full battery, not a number of levels. Without an owned
        // robot the bar is switched off, so there is nothing to fill.
        if (m_PlayerRobotCardInfo != null)
            m_EnergyBar.Value = m_PlayerRobotCardInfo.Energy.LevelFilled;
    }

    /// <summary>Shows on the battery how much a fight costs.</summary>
    public void AnimateEnergyBar(int EnergyCost)
    {
        Node cost = m_EnergyBar.Node["energy_bar_anim"];
        Sprite bar = cost.Find<Sprite>("filled_bar");
        bar.Size = bar.Size with { X = EnergyCost * LevelWidth };
        // The slider holds a share, so it is turned into levels first; what remains is the charge
        // after the fight.
        float left = m_EnergyBar.Value * RobotBattery.m_maxBatteryLevel - EnergyCost;
        // Centres the mark on the last filled levels, those that the fight uses up. With 5 levels
        // filled and a cost of 2, 3 are left and the mark is 22 wide: X = 5.5 - 50 + 33 = -11.5,
        // midway between the fourth level at -17 and the fifth at -6.
        cost.Position = cost.Position with { X = (EnergyCost - 1) * LevelWidth / 2 + FirstLevel + left * LevelWidth };
        cost.Replay();
    }

    void EnergyChanged(eRobotCardName robot, int newLevel)
    {
        // The new level is taken from the owned record and not from the argument, so the record
        // must be up to date before the signal is sent.
        if (robot == RobotName)
            SetEnergyLevel();
    }
}
