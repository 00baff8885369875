using System.Numerics;

namespace Clankdown.Game;

/// <summary>The workbench of one robot: its values and what they can become, its specials and its support cards.</summary>
public sealed partial class UpgradeCardScreen : BaseScreen
{
    const float BigCardScale = 1.46f;

    internal eRobotCardName robotCardName = eRobotCardName.none;
    PlayerRobotCardInfo? cardInfo;
    BigRobotCardHandler? robot_card_handler;

    RankColumn _now = null!, _next = null!, _most = null!;
    Node _titles = null!, _arrows = null!, _nextHeading = null!, _mostHeading = null!, _promote = null!, _holder = null!;
    Vector3 nextHeadingPos, maxHeadingPos, nextPos, maxPos;

    static PlayerGameData Saved => PlayerGameData.Instance;

    bool IsAtTheTop => cardInfo?.RobotRank >= eRobotRanks.Elite5;

    public override Around Around => Around.Bar | Around.WayBack | Around.Coins;

    public override void GetAllHandler()
    {
        _now = new(Node["grid_param_value"]);
        _next = new(Node["grid_upgrade_value"]);
        _most = new(Node["grid_max_value"]);
        _titles = Node["grid_param"];
        _arrows = Node["grid_arrow"];
        _promote = Node["promote_button"];
        _holder = Node["card_holder"];
        _nextHeading = Node["upgrade_heading"];
        _mostHeading = Node["max_heading"];
        nextHeadingPos = _nextHeading.Position;
        maxHeadingPos = _mostHeading.Position;
        nextPos = _next.Node.Position;
        maxPos = _most.Node.Position;
        FindRankUp();
    }

    public static void Open(eRobotCardName robot) => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.UPGRADE_CARD_SCREEN, robot);

    /// <param name="obj">The robot to show. Without one, the last robot is shown again.</param>
    public override void ShowScreen(object? obj)
    {
        SetParam(obj);
        ShowCard(isNew: true);
        ProcessFtue();
        if (m_MainMenuController is { ScreenAppearedThrough: ScreenAppear.THROUGH_PUSH, GetPreviousScreen: { Length: > 0 } from })
            Course.Count("Upgrade_Robot", from);
    }

    public override void HideScreen()
    {
        HideRankUp();
        base.HideScreen();
    }

    /// <summary>Chooses the robot to show. If the player does not own it, the first of the team is shown instead.</summary>
    public void SetParam(object? obj)
    {
        if (obj is eRobotCardName robot && robot != robotCardName)
            cardInfo = Garage.Instance.Find(robot);
        cardInfo ??= Garage.Instance.Team.FirstOrDefault();
        robotCardName = cardInfo?.m_eRobotName ?? eRobotCardName.none;
    }

    public override void BackButtonPressed() => m_MainMenuController.PopScreen();

    protected override void OnEnable() => Hear(() => ref Checkout.Bought, ShowBought);

    /// <param name="isNew">Whether to create the cards again as well.</param>
    void ShowCard(bool isNew)
    {
        Node.On = cardInfo != null;
        if (cardInfo == null)
            return;

        cardInfo.UpdateSpecialPowerLevel();
        HideRankUp();
        ShowNames(cardInfo);
        ShowExperience(cardInfo);
        ShowValues(cardInfo);
        ShowRanks();
        ShowSpares(cardInfo.ExtraCards);
        ShowSkills(cardInfo);
        Node["synergy_button"].On = ThisMenu.ShowsSynergies && PassiveSkills.Instance.GetMatchingTeamSkills(robotCardName).Any();
        if (isNew)
        {
            MakeBigCard();
            MakeSupportCards();
        }
        ShowSupportCount();
    }

    void ShowNames(PlayerRobotCardInfo card)
    {
        Write("robot_name", $"{robotCardName}_name");
        Write("robot_ability_disp", $"ui_labelled|[ffc441]{Texts.Of("ability_text")}[-]|{Texts.Of($"{robotCardName}_ability_text")}");
        Write("level", $"level_no_upgrade_card_text|{card.CurrentLevel}/{card.m_iMaxLevel}");
    }

    void ShowExperience(PlayerRobotCardInfo card)
    {
        bool isFull = card.isMaxLevelReach();
        int required = (int)GameCalculation.Instance.GetXpRequiredForLevelUp(card.CurrentLevel + (isFull ? 0 : 1));
        int gained = isFull ? required : Math.Min(required, (int)card.CurrentXP);
        Node.Search<Label>("xp_progress").Text = $"{Texts.Number(gained)}/{Texts.Number(required)}";
        Node.Search<Slider>("xp_bar").Value = isFull ? 1 : card.CurrentXP / required;
    }

    /// <summary>The robot's current values, those after the next promotion, and the maximum.</summary>
    void ShowValues(PlayerRobotCardInfo card)
    {
        APS now = card.CurrentAPS, most = card.Supported(card.MaxAPs);
        _now.Write(card.RobotRank, now.Power, now.Armor);
        _most.Write(eRobotRanks.Elite5, most.Power, most.Armor);
        if (IsAtTheTop)
            return;

        eRobotRanks next = card.RobotRank + 1;
        float gain = GameCalculation.Instance.GetPromotionMulFac(next, card.RobotCardType);
        _next.Write(next, now.Power * gain, now.Armor * gain);
    }

    /// <summary>Shows the next rank; at the top there is none, and the highest values take its place.</summary>
    void ShowRanks()
    {
        _titles.On = _now.Node.On = true;
        _arrows.On = _next.Node.On = _nextHeading.On = _promote.On = !IsAtTheTop;
        _mostHeading.Position = IsAtTheTop ? nextHeadingPos : maxHeadingPos;
        _most.Node.Position = IsAtTheTop ? nextPos : maxPos;
        Node["max_rankup_achieved"].On = IsAtTheTop;
    }

    void ShowSpares(int spares)
    {
        Label title = Node.Search<Label>("extra_cards"), value = Node.Search<Label>("extra_cards_value");
        value.Text = $"{spares}";
        title.Color = value.Color = spares < 1 ? Theme.Current.Color("red-hi") : Vector4.One;
        title.Node.Parent!.On = !IsAtTheTop;
        Node["button_anim"].On = spares > 0 && !IsAtTheTop;
        Invite(spares > 0 || IsLesson);
    }

    /// <summary>Without a spare card the button only leads to an offer, and is not highlighted.</summary>
    void Invite(bool isReady)
    {
        _promote.Own<Sprite>().Name = isReady ? "buy_btn" : "normal_btn";
        foreach (Widget caption in _promote.Children.Where(part => part.Name != "button_anim").Select(part => part.Own<Widget>()))
            caption.Color = Theme.Current.Color(isReady ? "ink" : "text");
    }

    void MakeBigCard()
    {
        robot_card_handler?.Node.Destroy();
        robot_card_handler = CardMaker.BigRobotCard(robotCardName, _holder, eCardType.UPGRADE);
        if (robot_card_handler == null)
            return;

        robot_card_handler.Node.Scale = new Vector3(BigCardScale);
        robot_card_handler.LoadRankUpVFX();
        robot_card_handler.Node.Get<Button>()?.Pressed = _ => RobotCardClick();
    }

    void RobotCardClick()
    {
        if (IsLesson)
            return;

        ShowCaseScreen.Open(robotCardName, isForSale: false);
        Course.Count("Upgrade_Showcase", $"{robotCardName}");
    }

    [Press("synergy_button")]
    public void SynergyPressed()
    {
        MenuSounds.Play(eSoundName.X5_sfx_synergy_active);
        OwnRobotSynergyScreen.Open(robotCardName);
    }

    void Write(string label, string term) => Node.Search<Label>(label).Term = term;
}
