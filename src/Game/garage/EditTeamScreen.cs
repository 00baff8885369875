namespace Clankdown.Game;

/// <summary>The team editor (character selection). Cards are dragged between three slots and a list. The slots become the team when the screen is left.</summary>
public sealed partial class EditTeamScreen : BaseScreen
{
    const float PositionDelay = 0.5f;
    const int Depth = 78, DepthOfDragged = 80;

    /// <summary>The team when the screen was opened. Coming back from a card's own screen does not reset it.</summary>
    eRobotCardName[] _before = [];

    CardShelf _shelf = null!;
    SynergyLines _synergy = null!;
    LoginPanel _login = null!;
    eRobotCardName scrollToRobot = eRobotCardName.none;

    /// <summary>The robots in the slots.</summary>
    public List<PlayerRobotCardInfo> Team =>
        [.. _shelf.Chosen.Select(name => Garage.Instance.Find(Strings.ParseEnum(eRobotCardName.none, name ?? ""))).OfType<PlayerRobotCardInfo>()];

    static PlayerGameData Saved => PlayerGameData.Instance;

    public override Around Around => Around.Usual & ~Around.Notices | Around.Quests;

    public override void GetAllHandler()
    {
        _shelf = new CardShelf(Node, () => ShowSynergy());
        _synergy = new(m_Center["Synergy/SynergySystem/SynergyBg"]);
        _login = LoginPanel.For(this, "FBLogin", "login_txt", Refill);
    }

    /// <param name="robot">The robot to scroll to.</param>
    public static void Open(eRobotCardName robot) => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.EDIT_TEAM_SCREEN, robot);

    /// <param name="obj">The robot to scroll to, or nothing.</param>
    public override void ShowScreen(object? obj)
    {
        base.ShowScreen(obj);
        PopulateListAndSlot();
        if (m_MainMenuController.ScreenAppearedThrough == ScreenAppear.THROUGH_PUSH)
            _before = [.. Team.Select(card => card.m_eRobotName)];
        _shelf.SetDepths(Depth, DepthOfDragged);
        m_Center["Synergy"].On = m_Center["SlotTree/SlotTreeBg"].On = ThisMenu.ShowsSynergies;
        scrollToRobot = obj as eRobotCardName? ?? eRobotCardName.none;
        Cancel(ResetPosition);
        After(PositionDelay, ResetPosition);
        _login.Show();
    }

    /// <summary>Saves the team, whatever the reason for leaving.</summary>
    public override void HideScreen()
    {
        if (Node.On)
            SaveTeam();
        _shelf.Clear();
        base.HideScreen();
    }

    public override void BackButtonPressed()
    {
        if (!SaveTeam())
        {
            PopUpController.Instance.Tell("incomplete_team_title", Texts.Capitals("incomplete_team"), canClose: true);
            return;
        }

        eRobotCardName[] team = Saved.m_PlayerRobotTeam;
        if (!_before.All(team.Contains))
        {
            QuestTarget.OnRobotsEquippedEvent?.Invoke(team[0], team[1], team[2]);
            string synergy = ShowSynergy() ? "Yes" : "No";
            Course.Count("Team_Edited", $"{string.Join(';', _before)};{string.Join(';', team)};{synergy}");
        }

        m_MainMenuController.PopScreen();
    }

    /// <summary>Shows the team's synergy and what it changes on the cards. Returns whether it has one.</summary>
    public bool ShowSynergy()
    {
        ePassiveSkills synergy = PassiveSkills.Instance.SynergyOf(Team);
        bool isActive = synergy != ePassiveSkills.None;
        _synergy.Show(synergy);
        if (isActive)
            MenuSounds.Play(eSoundName.X5_sfx_synergy_active);
        foreach (Grid slot in _shelf.Slots)
            slot.Node.Children.FirstOrDefault()?.Get<RobotCardHandler>()?.ReflectAPS(null, synergy);
        return isActive;
    }

    protected override void OnEnable() => Hear(() => ref RobotCardHandler.OnRobotCardPressed, OnRobotCardPressed);

    /// <summary>Returns false if a slot is empty. Then the last team stays.</summary>
    bool SaveTeam()
    {
        List<PlayerRobotCardInfo> team = Team;
        if (team.Count != Garage.TeamSize)
            return false;

        Garage.Instance.TakeTeam(team);
        return true;
    }

    void OnRobotCardPressed(eRobotCardName robot, eCardType type)
    {
        if (type == eCardType.Opponent)
            return;

        if (ThisMenu.MayGoAnywhere)
            UpgradeCardScreen.Open(robot);
        else if (ThisMenu.PressFillsTeam)
            PutIntoTeam(robot);
    }

    [Press("robot_card_required")]
    void RobotCardRequirdButtonPressed() => MenuSounds.Play(eSoundName.X5_sfx_tap_negative);

    void GetMoreRobotCards()
    {
        ShopScreen.Open(ShopScreen.ShopType.shopRobots);
        Analytics.Send("Edit_Team", "Get_More_Cards");
    }
}
