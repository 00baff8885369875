using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The team editor (character selection). Cards are dragged between three slots and a list. What lies in the slots is the team.
/// <see cref="SynergyEditTeam"/> finds the partners for a synergy, also among robots that are for sale.
/// </summary>
public sealed class EditTeamScreen : BaseScreen<eRobotCardName>
{
    const float PositionDelay = 0.5f;

    /// <summary>The team when the screen was opened. Coming back from a card's own screen does not reset it.</summary>
    eRobotCardName[] _before = [];

    CardShelf _shelf = null!;
    LoginPanel _login = null!;

    SynergyLines Synergy => field ??= new(Node["SynergyBg"]);

    /// <summary>The robots in the slots.</summary>
    public List<PlayerRobotCardInfo> Team => [.. _shelf.Chosen<RobotCardHandler>().Select(card => card.m_PlayerRobotCardInfo!)];

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Notices | MenuParts.Quests;

    protected override void OnCreate()
    {
        _shelf = new CardShelf(Node, TakeTeam);
        _login = LoginPanel.For(this, "FBLogin", PopulateListAndSlot);         // it pays a robot
    }

    /// <param name="robot">The robot to scroll to.</param>
    public static void Open(eRobotCardName robot) => MainMenuContoller.Open<EditTeamScreen, eRobotCardName>(robot);

    protected override eRobotCardName Usual => eRobotCardName.none;

    public override void ShowScreen(eRobotCardName robot)
    {
        base.ShowScreen(robot);
        PopulateListAndSlot();
        if (!m_MainMenuController.IsBack)
            _before = [.. Team.Select(card => card.m_eRobotName)];
        Node["Synergy"].On = Node["SlotTreeBg"].On = MenuRules.ShowsSynergies;
        After(PositionDelay, () => _shelf.ScrollTo($"{robot}"));
        _login.Show();
    }

    public override void BackButtonPressed()
    {
        if (Team.Count < PlayerGameData.TeamSize)
        {
            PopUpController.Tell("incomplete_team_title", Texts.Capitals("incomplete_team"), canClose: true);
            return;
        }

        eRobotCardName[] team = Saved.Game.m_PlayerRobotTeam;
        if (!_before.All(team.Contains))
        {
            QuestTarget.RobotsEquipped.Send(team[0], team[1], team[2]);
            Statistics.Note("Team_Edited", [.. _before, .. team, ShowSynergy() ? "Yes" : "No"]);
        }

        m_MainMenuController.PopScreen();
    }

    /// <summary>Shows the team's synergy and what it changes on the cards. Returns whether it has one.</summary>
    public bool ShowSynergy()
    {
        List<PlayerRobotCardInfo> team = Team;
        ePassiveSkills synergy = team.Synergy;
        bool isActive = synergy != ePassiveSkills.None;
        Synergy.Show(synergy);
        if (isActive)
            MenuSounds.Play(eSoundName.X5_sfx_synergy_active);
        foreach (RobotCardHandler card in Node.All<RobotCardHandler>())
            card.ShowStrengthIn(team);
        return isActive;
    }

    protected override void OnEnable() => Hear(RobotCardHandler.Pressed, OnRobotCardPressed);

    /// <summary>A card was moved. While a slot is empty, the last team stays.</summary>
    void TakeTeam()
    {
        List<PlayerRobotCardInfo> team = Team;
        if (team.Count == PlayerGameData.TeamSize)
            Saved.Game.TakeTeam(team);
        ShowSynergy();
    }

    void OnRobotCardPressed(eRobotCardName robot, eCardType type)
    {
        if (MenuRules.MayGoAnywhere)
            UpgradeCardScreen.Open(robot);
        else if (MenuRules.PressFillsTeam)
            PutIntoTeam(robot);
    }

    [Press("robot_card_required")] void RobotCardRequirdButtonPressed() => MenuSounds.Play(eSoundName.X5_sfx_tap_negative);


    // the cards, and how the tutorial uses them

    /// <summary>For the lesson: where the new robot's card is, and where it belongs.</summary>
    public (Vector3 Card, Vector3 Place)? WayIntoTeam =>
        _shelf.List.Node.Children.FirstOrDefault() is { } card ? (card.World, _shelf.Slots[1].Node.World) : null;

    /// <summary>Locks the cards, because the next lesson is to leave the screen.</summary>
    public void DeactiveColliders()
    {
        foreach (Grid grid in (ReadOnlySpan<Grid>)[_shelf.List, .. _shelf.Slots])
            SetTouchable(grid.Node.Children.FirstOrDefault(), false);
    }

    void PopulateListAndSlot()
    {
        _shelf.Clear();
        _shelf.Scroll.Enabled = MenuRules.MayGoAnywhere;        // a new player has too few cards to scroll: any movement takes one
        List<PlayerRobotCardInfo> team = Saved.Game.Team;
        foreach (eRobotCardName robot in Saved.Game.OwnedRobotCardNameList.Except(team.Select(card => card.m_eRobotName)).OrderBy(robot => $"{robot}", StringComparer.Ordinal))
            _shelf.MakeDraggable(CardMaker.RobotCard(RobotFace.Own(robot), _shelf.List.Node).Node);
        if (MenuRules.MayGoAnywhere)
            _shelf.AddWayToShop(Texts.Of("get_more_cards_text"), () => ShopScreen.Open(ShopScreen.ShopType.shopRobots));
        _shelf.List.Reposition();

        foreach ((PlayerRobotCardInfo robot, Grid slot) in team.Zip(_shelf.Slots))
        {
            RobotCardHandler card = CardMaker.RobotCard(RobotFace.Own(robot), slot.Node);
            _shelf.MakeDraggable(card.Node);
            SetTouchable(card.Node, MenuRules.MayGoAnywhere);
        }
        ShowSynergy();
    }

    /// <summary>In the lesson, pressing a robot is enough to put it into the slot that the hand points to.</summary>
    void PutIntoTeam(eRobotCardName robot)
    {
        if (_shelf.List.Node.Children.FirstOrDefault(card => card.Name == $"{robot}") is not { } chosen)
            return;

        Node place = _shelf.Slots[1].Node;
        place.Children.FirstOrDefault()?.Get<UIDragDropItemCard>()?.UpdateParent(_shelf.List.Node);
        chosen.Get<UIDragDropItemCard>()?.UpdateParent(place);
        _shelf.List.Reposition();
        TakeTeam();
        MenuLesson.Did(Lesson.PutRobotIntoTeam);
    }

    static void SetTouchable(Node? card, bool isTouchable) => card?.Get<HitBox>()?.Enabled = isTouchable;
}
