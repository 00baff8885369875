namespace Clankdown.Game;

/// <summary>The main menu: four ways to play, the news, the daily reward, scoreboards and settings.</summary>
public sealed class LandingScreen : BaseScreen
{
    const string Tiles = "screens/parts/landing_screen/", ServiceIcon = "google_play_service_icon";

    Label? _questsDue;
    DailyExhibitionQuestItem? _exhibition;

    /// <summary>The news card on the banner; -1: none.</summary>
    int newsFeedBannerIndex = -1;

    Grid Modes => Node.Find<Grid>("mode_grid_robot");
    Node NewsBanner => Node["news_feed_banner"];

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.WayBack;

    protected override void OnCreate()
    {
        Node["gamecenterbtn"].Find<Sprite>("Sprite").Name = ServiceIcon;
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        Explained.Home = true;
        if (Career.IsComplete)
            Node.Find<Label>("subtitle").Term = "ui_subtitle_lit";
        Node["daily_due"].On = !DailyCalendar.IsCollected(GameDate.Today);
        MakeTiles();
        ShowNews();
    }

    /// <summary>Each visit shows the next card.</summary>
    public void UpdateNewsFeedBanner()
    {
        int count = News.Cards.Count;
        newsFeedBannerIndex = count < 1 ? -1 : (newsFeedBannerIndex + 1) % count;
        if (count > 0)
            NewsBanner.Own<NewsPicture>().Show(News.Cards[newsFeedBannerIndex].Picture);
    }

    public bool IsChallengeModeUnlock()
    {
        if (Categories.Instance.Open())
            DropDownNotification.Tell("ui_challenges_open");
        return Categories.AreOpen;
    }

    /// <summary>Escape asks whether to quit, because there is no screen to go back to.</summary>
    protected override Action Dismiss => _exhibition?.CloseOffer ?? QuitQuestion.Ask;

    /// <summary>Updates the number of rewards, which can be collected without leaving this screen.</summary>
    protected override void OnStep() => _questsDue?.ShowCount(QuestSystem.OnGoingSet?.NoOfQuestsWaitingForClaim ?? 0);

    void ShowNews()
    {
        UpdateNewsFeedBanner();
        NewsBanner.On = newsFeedBannerIndex >= 0;
    }

    void MakeTiles()
    {
        Modes.Node.Clear();
        Node career = MakeTile("mode_0");
        career.Find<Sprite>("sentient_ai").Name = Foremen.SignOf(Career.Playing.Works);
        career.Find<Label>("works").Term = $"tier{Career.Playing.Works + 1}_text";
        if (Career.IsComplete)
            career.Find<Label>("info").Term = "ui_mode_career_lit";
        Node challenges = MakeTile("mode_1");
        challenges["info"].On = IsChallengeModeUnlock();
        challenges["lock"].On = !Categories.AreOpen;
        challenges.Find<Label>("opens").Term = WhenChallengesOpen;
        _exhibition = MakeTile("mode_3").Add<DailyExhibitionQuestItem>();
        _exhibition.UpdateDailyExhibitionQuest();
        _questsDue = MakeTile("mode_2").Find<Label>("number");
        Modes.Reposition(toStart: true);
    }

    Node MakeTile(string name) => Content.MakePart(Tiles + name, Modes.Node);


    // where the buttons lead

    static string WhenChallengesOpen =>
        $"ch_mode_unlock_descrition|{Categories.Instance.OpensAt.Works + 1}|{Categories.Instance.OpensAt.Ladder + 1}";

    /// <summary>Leads as near to the next fight as possible. The pages before it, such as the list of all works, are on the way back.</summary>
    [Press("career_img")]
    void OpenCareer()
    {
        bool isHalfWay = Career.Playing.Fight > 0;
        m_MainMenuController.StartAt(isHalfWay ? typeof(PreFightScreen) : typeof(LadderScreen));
    }

    [Press("challenge_img")]
    void OpenChallenges()
    {
        if (!IsChallengeModeUnlock())
            PopUpController.Tell("ch_mode_unlock_title", Texts.Say(WhenChallengesOpen));
        else
            MainMenuContoller.Open<ChallengeCategoryScreen>();
    }

    [Press("quest_img")] void OpenQuests() => m_MainMenuController.Quests.OpenQuestPanel(Career.Playing.Works);
    [Press("button_dailyreward")] void OpenDailyReward() => MainMenuContoller.Open<DailyRewardScreen>();
    [Press("settingbtn")] void OpenSettings() => MainMenuContoller.Open<SettingScreen>();
    [Press("news_feed_banner")] void OnNewsFeedBannerClick() => NewsFeedScreen.Open(newsFeedBannerIndex);
    [Press("gamecenterbtn")] void OpenServices() => MainMenuContoller.Open<GameServiceScreen>();
}
