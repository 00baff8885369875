namespace Clankdown.Game;

/// <summary>The team editor (character selection). Cards are dragged between three slots and a list. The slots become the team when the screen is left.</summary>
public sealed partial class EditTeamScreen : BaseScreen
{
    const float PositionDelay = 0.5f;
    const int Depth = 78, DepthOfDragged = 80;

    readonly List<eRobotCardName> _selectedPlayerRobotList = [], _editedPlayerRobotNameList = [];
    readonly List<PlayerRobotCardInfo> _editedPlayerRobotList = [];

    /// <summary>The team when the screen was opened. Coming back from a card's own screen does not reset it.</summary>
    eRobotCardName[] _before = [];

    CardShelf _shelf = null!;
    LoginPanel _login = null!;
    eRobotCardName scrollToRobot = eRobotCardName.none;

    /// <summary>Shows the synergy of the three.</summary>
    public SynergySystem m_SynergySystem { get; private set; } = null!;

    static PlayerGameData Saved => PlayerGameData.Instance;

    public override Around Around => Around.Usual & ~Around.Notices | Around.Quests;

    public override void GetAllHandler()
    {
        _shelf = new CardShelf(Node, () => m_SynergySystem.ValidateSynergy());
        _login = LoginPanel.For(this, "FBLogin", "login_txt", Refill);
        m_SynergySystem = Node.Find<SynergySystem>("Center/Synergy/SynergySystem");
    }

    /// <param name="robot">The robot to scroll to.</param>
    public static void Open(eRobotCardName robot) => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.EDIT_TEAM_SCREEN, robot);

    /// <param name="obj">The robot to scroll to, or nothing.</param>
    public override void ShowScreen(object? obj)
    {
        base.ShowScreen(obj);
        m_SynergySystem.SetList(_editedPlayerRobotNameList, this);
        PopulateListAndSlot();
        if (m_MainMenuController.ScreenAppearedThrough == ScreenAppear.THROUGH_PUSH)
            _before = [.. _selectedPlayerRobotList];
        _shelf.SetDepths(Depth, DepthOfDragged);
        m_Center["Synergy"].On = m_Center["SlotTree/SlotTreeBg"].On = ThisMenu.ShowsSynergies;
        m_SynergySystem.ValidateSynergy();
        scrollToRobot = obj as eRobotCardName? ?? eRobotCardName.none;
        Cancel(ResetPosition);
        After(PositionDelay, ResetPosition);
        _login.Show();
    }

    /// <summary>Saves the team, whatever the reason for leaving.</summary>
    public override void HideScreen()
    {
        if (Node.On)
            SaveCompleteTeam();
        _shelf.Clear();
        base.HideScreen();
    }

    public override void BackButtonPressed()
    {
        if (GetEditedPlayerRobotList().Count != Garage.TeamSize)
        {
            PopUpController.Instance.Tell("incomplete_team_title", Texts.Capitals("incomplete_team"), canClose: true);
            return;
        }

        StoreTeam();
        eRobotCardName[] team = Saved.m_PlayerRobotTeam;
        if (!_before.All(team.Contains))
        {
            QuestTarget.OnRobotsEquippedEvent?.Invoke(team[0], team[1], team[2]);
            string synergy = m_SynergySystem.ValidateSynergy() ? "Yes" : "No";
            Course.Count("Team_Edited", $"{string.Join(';', _before)};{string.Join(';', team)};{synergy}");
        }

        m_MainMenuController.PopScreen();
    }

    /// <summary>Reads the team from the slots. Also updates the list of names, which has "none" for an empty slot.</summary>
    public List<PlayerRobotCardInfo> GetEditedPlayerRobotList()
    {
        _editedPlayerRobotList.Clear();
        _editedPlayerRobotNameList.Clear();
        foreach (string? name in _shelf.Chosen)
        {
            PlayerRobotCardInfo? card = name == null ? null : Garage.Instance.Find(Strings.ParseEnum(eRobotCardName.none, name));
            _editedPlayerRobotNameList.Add(card?.m_eRobotName ?? eRobotCardName.none);
            if (card != null)
                _editedPlayerRobotList.Add(card);
        }
        return _editedPlayerRobotList;
    }

    /// <summary>Shows a synergy on the cards of the team.</summary>
    public void ReflectAPS(ePassiveSkills skill_id)
    {
        foreach (Grid slot in _shelf.Slots)
            slot.Node.Children.FirstOrDefault()?.Get<RobotCardHandler>()?.ReflectAPS(null, skill_id);
    }

    protected override void OnEnable() => Hear(() => ref RobotCardHandler.OnRobotCardPressed, OnRobotCardPressed);

    /// <summary>An incomplete team is discarded.</summary>
    void SaveCompleteTeam()
    {
        if (GetEditedPlayerRobotList().Count == Garage.TeamSize)
            StoreTeam();
    }

    void StoreTeam() => Garage.Instance.TakeTeam(_editedPlayerRobotList);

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
