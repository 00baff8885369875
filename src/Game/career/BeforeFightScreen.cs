namespace Clankdown.Game;

/// <summary>
/// What all screens before a fight have in common: both teams, buttons to change the player's team, and one that starts the fight.
/// </summary>
public abstract partial class BeforeFightScreen : BaseScreen
{
    protected OpponentGridManager Rivals { get; private set; } = null!;
    protected PlayerGridManager Team { get; private set; } = null!;
    protected Node Buttons { get; private set; } = null!;
    protected Node OverClockButton { get; private set; } = null!;
    protected Node FightButton { get; private set; } = null!;

    /// <summary>An invisible panel over all controls, which blocks them.</summary>
    protected Node TouchBlock { get; private set; } = null!;

    /// <summary>The part of the layout that shows the teams.</summary>
    protected abstract Node Table { get; }

    public override void GetAllHandler()
    {
        Rivals = Table["Opponent"].Add<OpponentGridManager>();
        Team = Table["Player"].Add<PlayerGridManager>();
        Buttons = Table["Buttons"];
        OverClockButton = Buttons["OverClock"];
        FightButton = Node["BottomRight/Fightbutton"];
        TouchBlock = Table["TouchBlockPanel"];
        _ownSynergy = new(Table["Player/PlayerSynergySystem/SynergyBg"]);
        _rivalSynergy = new(Table["Opponent/OppSynergySystem/SynergyBg"]);
    }

    public override void HideScreen()
    {
        Rivals.ResetScreen();
        Team.ResetScreen();
        ShowsSupport = false;
        base.HideScreen();
    }

    public override void DeviceBackKeyPressed()
    {
        if (!TouchBlock.On)
            base.DeviceBackKeyPressed();
    }

    protected override Action? Dismiss => ShowsSupport ? TurnCards : null;

    protected override void OnEnable() => Hear(() => ref RobotCardHandler.OnRobotCardPressed, OnRobotCardPressed);

    protected void WriteCost(int batteries)
    {
        FightButton.Find<Label>("EnergyLabel/Sprite/FightNoLabel").Text = $"{batteries}";
        FightButton.Find<Label>("EnergyLabel/Sprite/Label").Text = Currency.EnergySign;
    }

    /// <summary>Called when the fight button was pressed. The batteries show what the fight costs.</summary>
    protected void StartFightButtonAnimation(int batteries)
    {
        FightButton["fight_button_anim"].On = false;
        FightButton.Replay();
        Team.PlayerRobotHandlers.ForEach(card => card.AnimateEnergyBar(batteries));
        TouchBlock.On = true;
    }

    /// <summary>Whether pressing the player's own card opens its workbench.</summary>
    protected virtual bool MayUpgrade => true;

    [Press("EditButton")]
    void EditTeam() => m_MainMenuController.PushScreen(MenuScreenNames.EDIT_TEAM_SCREEN);

    [Press("Recharge")]
    void Recharge() => m_MainMenuController.PushScreen(MenuScreenNames.RECHARGE_ROBOT_SCREEN);

    [Press("OverClock")]
    void OverClock() => m_MainMenuController.PushScreen(MenuScreenNames.BOOST_SUPPORT_CARD_SCREEN);

    [Press("PlayerSynBg")]
    void EditSynergy() => m_MainMenuController.PushScreen(MenuScreenNames.SYNERGY_EDIT_TEAM);

    void OnRobotCardPressed(eRobotCardName robot, eCardType type)
    {
        if (type == eCardType.Opponent || !MayUpgrade)
            return;

        MenuLesson.Did(Lesson.ChooseForPromotion, robot);
        UpgradeCardScreen.Open(robot);
    }
}
