namespace Clankdown.Game;

/// <summary>
/// What all screens before a fight have in common: both teams, buttons to change the player's team, and one that starts the fight.
/// </summary>
public abstract class BeforeFightScreen : BaseScreen
{
    /// <summary>The fight that follows. It is made anew whenever the page opens: a defeat may have weakened the rivals, or equal chances were bought and not used.</summary>
    public ChosenFight Fight { get; protected set; } = null!;

    protected OpponentGridManager Rivals { get; private set; } = null!;
    protected TeamRow Team { get; private set; } = null!;

    protected Node Buttons => Node["Buttons"];
    protected Node OverClockButton => Buttons["OverClock"];
    protected Node FightButton => Node["Fightbutton"];

    /// <summary>An invisible panel over all controls, which blocks them.</summary>
    protected Node TouchBlock => Node["TouchBlockPanel"];

    SynergyLines OwnSynergy => field ??= new(Node["PlayerSynergySystem"]["SynergyBg"]);
    SynergyLines RivalSynergy => field ??= new(Node["OppSynergySystem"]["SynergyBg"]);

    protected override void OnCreate()
    {
        Rivals = new(Node["Opponent"]);
        Team = new(Node.Find<Grid>("PlayerGrid"));
    }

    public override void HideScreen()
    {
        ShowsSupport = false;
        base.HideScreen();
    }

    public override void DeviceBackKeyPressed()
    {
        if (!TouchBlock.On)
            base.DeviceBackKeyPressed();
    }

    protected override Action? Dismiss => ShowsSupport ? TurnCards : null;

    protected override void OnEnable() => Hear(RobotCardHandler.Pressed, OnRobotCardPressed);

    /// <summary>Shows the fight that follows: both teams with their synergies, and what it costs.</summary>
    /// <param name="later">How many of the teams after these rivals are shown, too.</param>
    protected void ShowFight(ChosenFight fight, int later)
    {
        Fight = fight;
        Saved.Game.KeepUsefulBoosts();
        Rivals.Show(fight, later);
        Team.Show(fight, fight.Players);
        foreach (Node card in Fronts)
            card.Scale = new(ShowsSupport ? 0 : 1, 1, 1);
        foreach (Node card in Backs)
            card.Scale = new(ShowsSupport ? 1 : 0, 1, 1);

        RivalSynergy.Show(fight.Rivals.Synergy, fight.Rules.ContainsKey(SpecialRule.HiddenRivals));
        OwnSynergy.Show(fight.Players.Synergy);
        FightButton.Find<Label>("FightNoLabel").Text = $"{fight.Batteries}";
        FightButton.Find<Label>("EnergyLabel/Sprite/Label").Text = Currency.EnergySign;
        FightButton["fight_button_anim"].On = Fights.CanEnter(fight);
    }

    /// <summary>Whether the team may enter the fight. If not, this shows the player what is missing.</summary>
    protected virtual bool MayEnter()
    {
        if (Fights.CanEnter(Fight))
            return true;

        MainMenuContoller.Open<RechargeRobotScreen>();
        return false;
    }

    /// <summary>Shows on the batteries what the fight costs, and goes into it.</summary>
    public void GoToFight()
    {
        m_MainMenuController.Quests.ShowButton(false);
        FightButton["fight_button_anim"].On = false;
        FightButton.Replay();
        Team.Cards.ForEach(card => card.AnimateEnergyBar(Fight.Batteries));
        TouchBlock.On = true;
        Node.Enclosing<WayToFight>().Go(Fight);
    }

    [Press("Fightbutton")]
    public void FightButtonButtonPressed()
    {
        if (MayEnter())
            GoToFight();
    }

    [Press("BuffButton")]
    void ChooseBuffs()
    {
        if (MayEnter())
            EditBuffScreen.Open(Fight);
    }

    /// <summary>Whether pressing the player's own card opens its workbench.</summary>
    protected virtual bool MayUpgrade => true;

    /// <summary>A card was pressed that does nothing now.</summary>
    protected virtual void PressElsewhere() { }

    [Press("EditButton")] void EditTeam() => MainMenuContoller.Open<EditTeamScreen>();
    [Press("Recharge")] void Recharge() => MainMenuContoller.Open<RechargeRobotScreen>();
    [Press("OverClock")] void OverClock() => MainMenuContoller.Open<BoostSupportCardScreen>();
    [Press("PlayerSynBg")] void EditSynergy() => MainMenuContoller.Open<SynergyEditTeam>();

    void OnRobotCardPressed(eRobotCardName robot, eCardType type)
    {
        if (type == eCardType.Opponent || !MayUpgrade)
            PressElsewhere();
        else
            UpgradeCardScreen.Open(robot);
    }


    // the support cards on the back of each card

    /// <summary>Whether the cards show their backs.</summary>
    public bool ShowsSupport { get; private set; }

    IEnumerable<Node> Fronts => Team.Cards.Concat(Rivals.Front.Cards).Select(card => card.Node);
    IEnumerable<Node> Backs => Team.Backs.Concat(Rivals.Front.Backs).Select(card => card.Node);

    public List<PrefightSupportCardHandler> RivalsBacks => Rivals.Front.Backs;

    public bool IsOpponentHavingSupportCard() => RivalsHaveSupport(times: 1);
    public bool IsOpponentBoosted() => RivalsHaveSupport(times: 2);

    public static bool IsPlayerHavingSupportCard() => Saved.Game.Team.Exists(robot => robot.HasSupport);

    /// <summary>Turns all cards: robots on one side, their support cards on the other. A swipe over the screen does the same.</summary>
    [Press("flipButton")]
    public virtual void TurnCards()
    {
        ShowsSupport = !ShowsSupport;
        if (ShowsSupport)
            CardTurn.Play(Fronts, Backs, eSoundName.X5_sfx_power_card_flip_button);
        else
            CardTurn.Play(Backs, Fronts, eSoundName.X5_sfx_power_card_unflip_button);
    }

    [Press("OppSynBg")]
    void ExplainSynergy()
    {
        if (Fight.Rivals.Synergy == ePassiveSkills.None)
            PopUpController.Ask("synergy_inactive", Texts.Of("synergy_deactive_text"), Texts.Capitals("SynergyStore_button"));
    }

    bool RivalsHaveSupport(int times) =>
        Fight.Rivals.Exists(rival => rival.SupportOf(eSupportCardType.Health) == times || rival.SupportOf(eSupportCardType.Damage) == times);
}
