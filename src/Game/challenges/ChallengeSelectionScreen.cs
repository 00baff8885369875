/*
 * Lets the player pick a group, a challenge and a fight of one category, and leads on to the
 * prefight page. ShowScreen builds the tabs and rows and selects the first challenge; later
 * presses on a tab or row come back through Select. The selection lives in _fight alone, from
 * which Challenge and EntryCondition are derived, so Select sets it before it draws anything. The
 * buttons then depend on whether the team meets the entry condition, and the prize is shown small
 * in the page and large in a pop-up.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>One category: its groups as tabs, the challenges of a group, and beside them the selected one with its entry condition and the big prize.</summary>
public sealed class ChallengeSelectionScreen : BaseScreen<CCategory>
{
    const float SecondsToClose = 0.3f;

    /// <summary>The heights of the two lines of text: both below the small picture, but above and below the large one.</summary>
    const float SmallTitle = -58, SmallName = -86, LargeTitle = 265, LargeName = -272;

    static readonly Vector4 Green = new(0, 0.796f, 0.439f, 1);

    Grid Tabs => Node.Find<Grid>("ChGroupGrid");
    Grid Rows => Node.Find<Grid>("ChallengesGrid");
    Node Actions => Node["ActionBtns"];

    Node Prize => Node["RewardGo"];
    Node LargePrize => PopUp["RewardGoPopup"];
    Node PopUp => Node["Popup"];
    Node PopUpBack => PopUp["popupBg"];

    /// <summary>The fight to which the button leads. The player can turn to others of its challenge.</summary>
    CFight _fight = null!;

    /// <summary>
    /// Derived from the fight, so that the two cannot disagree. It cannot be read before the first
    /// Select.
    /// </summary>
    CChallenge Challenge => _fight.Challenge;

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Notices;

    /// <summary>
    /// Dismiss takes this background as the sign of an open pop-up, so it has to start hidden.
    /// </summary>
    protected override void OnCreate() => PopUpBack.On = false;

    /// <summary>That of the last fight: then there is no way back, and the page is opened anew.</summary>
    protected override CCategory Usual => Fights.Last?.Chosen is ChallengeFight last ? last.Info.Challenge.Category : Categories.Instance.m_categories[0];

    public static void Open(CCategory category) => MainMenuContoller.Open<ChallengeSelectionScreen, CCategory>(category);

    /// <summary>Always begins with the first challenge.</summary>
    public override void ShowScreen(CCategory category)
    {
        base.ShowScreen(category);
        List<List<CChallenge>> groups = category.m_groups;
        LoadGroups(groups);
        // The rows have to exist before Select, which marks one of them. The category needs a
        // first group with at least one challenge.
        LoadChallenges(groups[0]);
        Select(groups[0][0]);
    }

    void LoadGroups(List<List<CChallenge>> groups)
    {
        Tabs.Node.Clear();
        foreach ((int i, List<CChallenge> group) in groups.Index())
        {
            Node tab = Content.MakePart("screens/parts/Challenges/challenge_group_item", Tabs.Node);
            tab.Name = $"challengegroupitem_{i}";
            // The prize belongs to the group, so its first challenge is enough to find it. Without
            // a prize the tab gets a general name.
            eRobotCardName prize = group[0].Category.GetRewardForGroup(group[0].m_iGroup);
            string name = Texts.Of(prize == eRobotCardName.none ? "no_megareward_grp_name" : prize.NameTerm);
            // The tab carries its name twice, on itself and on its overlay, and both must match.
            tab.Find<Label>("ch_group_btn_text").Text = tab.Find<Label>("ch_group_btn_overlay/ch_group_btn_text").Text = name;
            Toggle toggle = tab.Own<Toggle>();
            // Set before Changed is assigned, so that switching on the first tab here does not
            // load its challenges again or report a press.
            toggle.IsOn = i == 0;
            toggle.Changed = changed =>
            {
                // Only the tab that is switched on loads its group; one that is switched off does
                // nothing.
                if (changed.IsOn)
                    GroupBtnClicked(group);
            };
        }
        Tabs.Reposition(toStart: true);
    }

    void LoadChallenges(List<CChallenge> group)
    {
        Rows.Node.Clear();
        foreach ((int i, CChallenge challenge) in group.Index())
        {
            Node row = Content.MakePart("screens/parts/Challenges/challenge_item", Rows.Node);
            row.Name = $"challengeitem_{i}";
            row.Add<ChallengeRow>().Fill(challenge, () => ChallengeBtnClicked(challenge));
        }
        Rows.Reposition(toStart: true);
    }

    void GroupBtnClicked(List<CChallenge> group)
    {
        LoadChallenges(group);
        // Comes before the report, which sends the newly selected fight.
        Select(group[0]);
        ChallengesQNA.SendQNA(_fight, ChallengesQNA.CHALLENGES_MENU_GROUP);
    }

    void ChallengeBtnClicked(CChallenge challenge)
    {
        // A second press on the selected challenge would otherwise throw away the fight to which
        // the player has turned, because Select goes back to Next.
        if (challenge == Challenge)
            return;

        Select(challenge);
        ChallengesQNA.SendQNA(_fight, ChallengesQNA.CHALLENGES_MENU_CH);
    }


    // the selected challenge, and its entry condition

    ChEntryCondition EntryCondition => Challenge.Entry;

    void Select(CChallenge challenge)
    {
        // Must come first: EntryCondition and PopulateReward below read the challenge through
        // _fight.
        SelectFight(challenge.Next);
        // Each row gets the selected challenge and decides for itself whether it is the one, which
        // also clears the old mark.
        foreach (Node row in Rows.Node.Children)
            row.Own<ChallengeRow>().ShowSelection(challenge);

        Node.Find<Label>("Challengename").Text = challenge.GetChallengeNameText();
        Node.Find<Label>("RewardsEarned").Text =
            $"{Texts.Of("rewards_earned_Text")} {challenge.RewardsWon}/{challenge.GetRewardsCount()}";
        Node.Find<Label>("ChConditionHeader").Term = "challenge_entry_condition";
        Node.Find<Label>("ChConditionDescription1").Text = EntryCondition.GetEntryConditionText();
        Node.Find<Label>("ChConditionDescription2").Text = EntryCondition.GetEntryConditionDescText();
        PopulateReward();
        ShowActions();
    }

    /// <summary>
    /// Also handed to FightChooser, which can call it with another fight. Only the fight is
    /// replaced then: the name, condition and prize belong to the challenge and stay as they are.
    /// </summary>
    void SelectFight(CFight fight)
    {
        _fight = fight;
        FightChooser.Show(Node["Fight_btn"], fight, SelectFight);
    }

    /// <summary>Shows one button, depending on what the team lacks.</summary>
    void ShowActions()
    {
        // Asks about the saved team as it is now. At most one button is on, and a status other
        // than these three leaves them all off.
        ChEntryConditionStatus status = EntryCondition.CheckEntryCondition(Saved.Game.Team);
        Actions["Go"].On = status == ChEntryConditionStatus.VALID;
        Actions["Get"].On = status == ChEntryConditionStatus.GET;
        Actions["Info"].On = status == ChEntryConditionStatus.INFO;
    }

    [Press("Go")]
    void GoClicked()
    {
        ChallengesQNA.SendQNA(_fight, ChallengesQNA.CH_ENTRY_CONDITION, "Go", $"{EntryCondition.m_eEntryConditionKey}");
        // Hands over the fight to which the player has turned, which need not be the challenge's
        // next one.
        m_MainMenuController.Open(typeof(ChallengePrefightScreen), _fight);
    }

    [Press("Get")]
    void GetClicked()
    {
        // A missing synergy leads to synergy packs or to synergizing. Other conditions are about
        // robots, so those ways lead to the robot store or the team.
        if (EntryCondition.m_eEntryConditionKey == ChEntryConditionRequired.SYNERGY_REQUIRED)
            ExplainEntryCondition("Get",
                new(Texts.Capitals("store_text"), Press: () => ShopScreen.Open(ShopScreen.ShopType.synergyPacks)),
                new(Texts.Capitals("synergize_button_text"), Press: () => MainMenuContoller.Open<SynergyEditTeam>()));
        else
            ExplainRobots("Get");
    }

    [Press("Info")] void InfoClicked() => ExplainRobots("Info");

    /// <summary>
    /// Shared by Get and Info; the action tells the report which of them was pressed. A further
    /// report follows only if the player picks one of the two ways.
    /// </summary>
    void ExplainRobots(string action)
    {
        ExplainEntryCondition(action,
            new(Texts.Capitals("store_text"), Press: GoToStore),
            new(Texts.Capitals("edit_team_text"), Press: EditTeam));

        void GoToStore()
        {
            ChallengesQNA.SendQNA(_fight, ChallengesQNA.CH_ENTRY_CONDITION_POPUP, "Go to Store");
            ShopScreen.Open(ShopScreen.ShopType.shopRobots);
        }

        void EditTeam()
        {
            ChallengesQNA.SendQNA(_fight, ChallengesQNA.CH_ENTRY_CONDITION_POPUP, "Edit Team");
            MainMenuContoller.Open<EditTeamScreen>();
        }
    }

    /// <summary>
    /// The pop-up shows the condition above its description, and can be closed without taking any
    /// of the ways. The report is sent when it is shown, whatever the player does next.
    /// </summary>
    void ExplainEntryCondition(string action, params PopUpButton[] ways)
    {
        string condition = $"{EntryCondition.GetEntryConditionText()}\n{EntryCondition.GetEntryConditionDescText()}";
        PopUpController.Show(new(Texts.Of("challenge_entry_condition"), condition)
        {
            Buttons = ways,
            CanClose = true,
        });
        ChallengesQNA.SendQNA(_fight, ChallengesQNA.CH_ENTRY_CONDITION, action, $"{EntryCondition.m_eEntryConditionKey}");
    }


    // the robot that is the prize of a whole group: small beside the challenge, large when pressed

    protected override Action? Dismiss => PopUpBack.On ? PopUpClosed : null;

    void PopulateReward()
    {
        // Both places are emptied before the prize is looked up, so that a group without one does
        // not keep the robot of the group before.
        Prize.Clear();
        LargePrize.Clear();
        eRobotCardName robot = Challenge.Category.GetRewardForGroup(Challenge.m_iGroup);
        if (robot == eRobotCardName.none)
        {
            Content.Make("screens/parts/empty_placeholder_Card", Prize);
            return;
        }
        RobotCardHandler card = CardMaker.RobotCard(RobotFace.Plain(robot) with { IsOnlyPicture = true }, Prize);
        // The assignment is skipped if the card has no button; the large picture then has no way
        // to open.
        card.Node.Get<Button>()?.Pressed = _ => OnRewardClick();
        // Made already now, so that a press only has to play the animation.
        BigPrize.Show(robot, LargePrize);
        string title = Texts.Of("mega_reward_text");
        string name = robot.Name;
        Write("card_text", Prize, title, SmallTitle, Green);
        Write("card_text", Prize, name, SmallName);
        Write("card_big_text", LargePrize, title, LargeTitle, Green);
        Write("card_big_text", LargePrize, name, LargeName);
    }

    static void Write(string template, Node parent, string text, float height, Vector4? color = null)
    {
        Label label = Content.MakePart($"screens/parts/Challenges/{template}", parent).Own<Label>();
        label.Text = text;
        // A null colour keeps the template's own, as for the robot's name; the title is given
        // green.
        label.Color = color ?? label.Color;
        label.Node.Position = Vector3.UnitY * height;
    }

    void OnRewardClick()
    {
        // Only from here on does Dismiss offer to close the pop-up.
        PopUpBack.On = true;
        LargePrize.Own<TweenScale>().PlayForward();
    }

    [Press("popupBg")]
    void PopUpClosed()
    {
        LargePrize.Own<TweenScale>().PlayReverse();
        // Waits 0.3 seconds, so that the background does not vanish while the large picture is
        // still shrinking. Until then Dismiss still counts the pop-up as open.
        After(SecondsToClose, () => PopUpBack.On = false);
    }
}
