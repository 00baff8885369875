namespace Clankdown.Game;

/// <summary>One category: its groups as tabs, the challenges of a group, and beside them the selected one with its entry condition and the big prize.</summary>
public sealed partial class ChallengeSelectionScreen : BaseScreen
{
    Grid _tabs = null!, _rows = null!;
    FightChooser _fights = null!;

    static CChallenge Challenge => CFight.Chosen!.Challenge;

    public override Around Around => Around.Usual & ~Around.Notices;

    public override void GetAllHandler()
    {
        _tabs = Node.Find<Grid>("Bottom/ChGroupScrollView/ChGroupGrid");
        _rows = Node.Find<Grid>("Bottom/ChallengesScrollView/ChallengesGrid");
        _fights = new(Node["TopLeft/Fight_btn"]);
        FindPanel();
        FindPrize();
    }

    /// <summary>Always begins with the first challenge.</summary>
    public override void ShowScreen()
    {
        CCategory? category = CFight.Chosen?.Challenge.Category ?? Categories.Instance.GetVisibleCategories().FirstOrDefault();
        if (category is not { m_VisibleGroup: [var first, ..] groups })
        {
            TellExpired(m_MainMenuController);
            return;
        }
        Node.On = true;
        using IDisposable one = Prefs.Together();
        first[0].Next.Choose();
        LoadGroups(groups);
        LoadChallenges(first);
        UpdateChallengePanel();
    }

    public override void HideScreen()
    {
        _tabs.Node.Clear();
        _rows.Node.Clear();
        UnPopulateReward();
        base.HideScreen();
    }

    /// <summary>Tells the player that the challenge has closed while it was on the screen.</summary>
    internal static void TellExpired(MainMenuContoller menu) =>
        PopUpController.Instance.Tell("expired_challenge_header", Texts.Of("expired_challenge_description"), press: menu.ShowLanding);

    void LoadGroups(List<List<CChallenge>> groups)
    {
        foreach ((int i, List<CChallenge> group) in groups.Index())
        {
            Node tab = Content.MakePart("Prefabs/Challenges/challenge_group_item", _tabs.Node);
            tab.Name = $"challengegroupitem_{i}";
            eRobotCardName prize = group[0].Category.GetRewardForGroup(group[0].m_iGroup);
            string name = Texts.Of(prize == eRobotCardName.none ? "no_megareward_grp_name" : $"{prize}_name");
            tab.Find<Label>("ch_group_btn_text").Text = tab.Find<Label>("ch_group_btn_overlay/ch_group_btn_text").Text = name;
            Toggle toggle = tab.Own<Toggle>();
            toggle.IsOn = i == 0;
            toggle.Changed = changed =>
            {
                if (changed.IsOn)
                    GroupBtnClicked(group);
            };
        }
        _tabs.Reposition();
        _tabs.Node.Enclosing<ScrollView>().ResetPosition();
    }

    void LoadChallenges(List<CChallenge> group)
    {
        _rows.Node.Clear();
        foreach ((int i, CChallenge challenge) in group.Index())
        {
            Node row = Content.MakePart("Prefabs/Challenges/challenge_item", _rows.Node);
            row.Name = $"challengeitem_{i}";
            row.Add<ChallengeRow>().Fill(challenge, () => ChallengeBtnClicked(challenge));
        }
        _rows.Reposition();
        _rows.Node.Enclosing<ScrollView>().ResetPosition();
    }

    void GroupBtnClicked(List<CChallenge> group)
    {
        group[0].Next.Choose();
        ChallengesQNA.SendQNA(ChallengesQNA.CHALLENGES_MENU_GROUP);
        LoadChallenges(group);
        UpdateChallengePanel();
    }

    void ChallengeBtnClicked(CChallenge challenge)
    {
        if (challenge == Challenge)
            return;

        challenge.Next.Choose();
        ChallengesQNA.SendQNA(ChallengesQNA.CHALLENGES_MENU_CH);
        UpdateChallengePanel();
    }
}
