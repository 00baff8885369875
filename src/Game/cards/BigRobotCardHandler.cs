namespace Clankdown.Game;

/// <summary>The large card of a robot, on its workbench and after a fight. It can show a rise in level and in rank; its screen says when.</summary>
public sealed partial class BigRobotCardHandler : Component
{
    const string Pictures = "RobotCardsBig/", NoPicture = Pictures + "ronin";

    public eRobotCardName m_RobotName = eRobotCardName.none;

    /// <summary>The owned robot that the card shows; null on other cards.</summary>
    public PlayerRobotCardInfo? m_PlayerRobotCardInfo;

    public Sprite? cardImg, card_frame, promotion_icon;
    public Label? card_title, damage_value, health_value, promotion_value, level;
    public Slider? energy_bar;
    public Node? anim_arrow;

    public void SetCard(Node card, PlayerRobotCardInfo info, eCardType cardType)
    {
        Begin(info.m_eRobotName, info.RobotCardType);
        m_PlayerRobotCardInfo = info;
        card_title?.Node.On = cardType != eCardType.UPGRADE;
        ShowStats(info.CurrentAPS.Armor, info.CurrentAPS.Power);
        energy_bar?.Value = info.Energy.LevelFilled;
        promotion_icon?.Node.On = info.ExtraCards > 0 || info.RobotRank > eRobotRanks.Normal;
        SetPromoteValue((int)info.RobotRank);
        anim_arrow?.On = info.ExtraCards > 0;
        level?.Text = $"{info.CurrentLevel}";
    }

    /// <summary>Shows any robot, by the name of its card.</summary>
    public void SetCard(Node card)
    {
        if (!Strings.TryParseMember(card.Name, out eRobotCardName robot) || RobotCatalogue.Instance.Find(robot) is not { } info)
            return;

        Begin(robot, info.cardType);
        ShowStats(info.health, info.damage);
        promotion_icon?.Node.On = false;
        energy_bar?.Node.On = false;
        level?.Node.On = false;
        level?.Text = $"{info.level}";
    }

    public void SetPromoteValue(int value) => promotion_value?.Text = $"{value}";

    void Begin(eRobotCardName robot, eRobotCardTypes grade)
    {
        m_RobotName = robot;
        cardImg?.Name = Sprite.Exists(Pictures + robot) ? Pictures + robot : NoPicture;
        card_frame?.Name = $"{grade}";
        promotion_icon?.Name = $"{Pictures}pramote_icon_{grade}_big";
        card_title?.Term = robot + "_name";
        anim_arrow?.On = false;
    }

    void ShowStats(float armor, float power)
    {
        damage_value?.Text = RobotCardHandler.DamageText(MathF.Floor(power));
        health_value?.Text = RobotCardHandler.HealthText(MathF.Floor(armor));
    }

    protected override void OnCreate()
    {
        cardImg = Node.Part<Sprite>("card");
        card_frame = Node.Part<Sprite>("card_frame");
        promotion_icon = Node.Part<Sprite>("promotion_icon");
        card_title = Node.Part<Label>("card_title");
        damage_value = Node.Part<Label>("damage_value");
        health_value = Node.Part<Label>("health_value");
        promotion_value = Node.Part<Label>("promotion_value");
        level = Node.Part<Label>("level");
        energy_bar = Node.Part<Slider>("energy_bar");
        anim_arrow = promotion_icon?.Node.Search("anim_arrow");
        FindLevelUp();
        FindRankUp();
    }
}
