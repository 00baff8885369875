
namespace Clankdown.Tests;

public sealed class CareerRoadTests : MenuTest
{
    /// <summary>What was told on the way.</summary>
    readonly HashSet<string> _notices = [];

    static PlayerGameData Game => Saved.Game;

    [Fact]
    public void From_the_first_page_into_the_first_fight()
    {
        MainMenuContoller.Open<TierSelectScreen>();
        Run(120);
        Assert.True(Menu.Screen<TierTauntScreen>().bTauntActive);
        Key(Engine.Key.Escape);

        Press("Tier2");                                          // closed: the foreman sends the player away
        Assert.True(Menu.Screen<TierTauntScreen>().bTauntActive);
        Key(Engine.Key.Escape);
        Press("Tier1");
        Key(Engine.Key.Escape);                                  // too late: the page is on its way
        Run(60);
        Assert.Equal(typeof(LadderScreen), Page);

        Key(Engine.Key.Escape);                                  // the ladder's first word
        Press(Shown("Ladder_1")["MainImage"]);
        Assert.Equal(typeof(PreFightScreen), Page);
        Run(60);
        Press("Fightbutton");
        Run(60);
        int left = RobotBattery.m_maxBatteryLevel - Career.Playing.LadderInfo.m_iEnergyCost;
        Assert.All(Saved.Game.Team, robot => Assert.Equal(left, robot.Energy.Level));
        Assert.Equal(("Loading", false), (App.Scene, Fights.Chosen is LessonFight));       // who has learned it all gets no lessons, and no rival who cannot win
        Assert.Empty(Fights.Chosen!.Buffs);
    }

    [Fact]
    public void Escape_turns_a_card_of_the_works_back_before_it_leaves_the_page()
    {
        MainMenuContoller.Open<TierSelectScreen>();
        Run(120);
        Key(Engine.Key.Escape);                                  // the foreman's word
        Press(Shown("Tier1")["front/showreward"]);
        Run(30);
        Key(Engine.Key.Escape);
        Run(30);
        Assert.Equal((typeof(TierSelectScreen), 0), (Page, Shown("Tier1")["back"].Scale.X));

        Key(Engine.Key.Escape);
        Run(30);
        Assert.Equal(typeof(LandingScreen), Page);
    }

    /// <summary>By the last fight won: the screens that follow one another, with Collect pressed on each reward that was not handed over on the way.</summary>
    [Theory]
    [InlineData(0, 0, 0, typeof(FightRewardScreen), typeof(PreFightScreen))]
    [InlineData(0, 0, -1, typeof(LadderDoneScreen), typeof(FightRewardScreen), typeof(LadderScreen))]
    [InlineData(0, -1, -1, typeof(LadderDoneScreen), typeof(TierUnlockScreen), typeof(FightRewardScreen), typeof(LadderScreen))]
    [InlineData(8, -1, -1, typeof(LadderDoneScreen), typeof(TierUnlockScreen), typeof(FightRewardScreen), typeof(TierSelectScreen))]
    public void A_won_fight_leads_through_its_rewards(int tier, int ladder, int fight, params Type[] road)
    {
        Win(tier, ladder, fight);
        StructFightReward[] rewards = [.. FightRewardSystem.Instance.m_FightRewardList.Where(reward => reward.Place == Road.At(tier, ladder, fight))];
        Assert.Equal(road, Follow());
        Assert.All(rewards, reward => Assert.True(Game.CheckIsRewardCollected(reward.Number)));
    }

    /// <summary>A first win pays gold, and one as quick as this earns a medal.</summary>
    [Fact]
    public void What_a_fight_has_brought_is_handed_over_on_the_way_home_and_a_notice_leads_to_the_medals()
    {
        int reward = int.Parse(ContentFolder.Shipped.Table("tables/fight_rewards.csv").Rows[0]["value"]);
        Win(0, 0, 0, home: "Loading");
        Assert.Equal(reward, Saved.Wallet.GoldPoint);
        Assert.Single(Shown("Rewards")["Table"].Children);
        Await(() => App.Scene == "GameMenu" && App.IsSettled);
        Assert.Equal([typeof(PreFightScreen)], Follow(seconds: 2));
        Assert.Equal(reward, Saved.Wallet.GoldPoint);

        Press(Shown("achievement_notification")["Top/panel"]);
        Assert.Equal(typeof(AchievementUnlockScreen), Page);
        Press("NextBtn");
        Assert.Equal(typeof(PreFightScreen), Page);
    }

    [Fact]
    public void When_the_city_is_lit_everybody_has_a_word_and_the_menu_knows_it()
    {
        Game.LastWorksWon = 8;
        MainMenuContoller.Open<TierUnlockScreen>();
        Run(60);
        GoOn();
        List<string> speakers = [];
        while (Page == typeof(TierUnlockScreen))
        {
            string speaker = Menu.Screen<TierUnlockScreen>().Node.Find<Label>("taunt_title").Text;
            if (speakers is not [.., var last] || last != speaker)
                speakers.Add(speaker);
            GoOn();
            Run(60);
        }
        Assert.Equal([Texts.Of("ending_title"), .. Game.m_PlayerRobotTeam.Select(robot => Texts.Of($"{robot}_name")),
            Texts.Of("ending_names"), Texts.Of("ending_title")], speakers);
        Menu.StartAt<LandingScreen>();
        Assert.Equal(Texts.Of("ui_subtitle_lit"), App.Top.Find<Label>("subtitle").Text);
    }

    [Fact]
    public void The_cards_of_a_beaten_team_show_how_strong_it_was()
    {
        Career.Handicap = 20;
        Win(0, 0, -1);
        CareerFight fight = (CareerFight)Fights.Chosen!;
        IEnumerable<int> shown = Shown("DefeatedOppGrid").All<RobotCardHandler>().Select(card => card.m_HealthTxt);
        Assert.Equal(fight.Rivals.Select(rival => (int)fight.StrengthOf(rival).Armor), shown);
        Assert.All(fight.Rivals, rival => Assert.True(fight.StrengthOf(rival).Armor > rival.CurrentAPS.Armor));
    }

    /// <summary>With a works its list of tasks is left behind.</summary>
    [Fact]
    public void Whoever_beats_a_foreman_gets_the_rewards_that_are_still_on_the_list()
    {
        GameInitializer.Initialize();               // tells of tasks
        Run(1);
        BuySilver();
        Win(0, -1, -1);
        Quest task = QuestSystem.OnGoingSet!.QuestList[0];
        Assert.True(task.IsWaitingForClaim);
        Follow();
        Assert.True(task.IsCompleted);
        Key(Engine.Key.Escape);                     // the next foreman's word: notices wait for its end
        Follow();
        Assert.Contains(_notices, notice => notice.StartsWith(Texts.Of("ui_mode_quests")));
        Assert.DoesNotContain(Texts.Of("quest_notification2"), _notices);
    }

    [Fact]
    public void The_beaten_team_is_crossed_out_at_the_first_visit_after_the_fight()
    {
        Win(0, 1, 0);
        Node block = Menu.Screen<PreFightScreen>().Node["TouchBlockPanel"];
        Assert.Equal((typeof(PreFightScreen), true), (Page, block.On));
        Await(() => !block.On);
        MainMenuContoller.Open<LandingScreen>();
        MainMenuContoller.Open<PreFightScreen>();
        Assert.False(block.On);
    }

    [Fact]
    public void After_the_third_lost_fight_help_comes()
    {
        SmartSystem.Instance.fightLost = Balance.HelpAfter - 1;
        Win(0, 1, 0, FightEnd.Lost);
        Run(60);
        Assert.Equal((typeof(PreFightScreen), true), (Page, PopUpController.IsOpen));
    }

    [Fact]
    public void A_lost_fight_leads_to_the_next_try()
    {
        Win(0, 1, 0, FightEnd.Lost);
        Assert.Equal([typeof(PreFightScreen)], Follow());
        Assert.Equal(new(0, 1), Career.Playing);
    }

    /// <summary>The first task.</summary>
    static void BuySilver()
    {
        eRobotCardName silver = RobotCatalogue.Instance.Of(eRobotCardTypes.silver)[0];
        Game.IncreaseRobotCardByValue(silver, 1);
        OneTask.Buy(eProductCategory.ROBOT_CARD, $"{silver}");
    }

    void Win(int tier, int ladder, int fight, FightEnd end = FightEnd.Won, string home = "GameMenu")
    {
        (Career.Playing, Game.LastWorksWon) = (Career.Reached = Road.At(tier, ladder, fight), tier - 1);
        QuestSystem.Instance.TurnTo(tier);
        Fights.Chosen = Career.FightAt(Career.Playing);
        App.DefineScene("fight", _ => { });
        App.Load("fight");
        Run(1);
        FightResult.Pay(Fights.Last = new(Fights.Chosen) { End = end });
        SceneChange.Scene = "GameMenu";
        App.Load(home);
        Run(5);
    }

    /// <summary>Skips the film, then presses what it leaves.</summary>
    void GoOn()
    {
        if (Menu.Screen<TierUnlockScreen>().Node.Search("button_back")!.Active)
            Press("button_back");
        else
            Key(Engine.Key.Space);
    }

    /// <summary>Does what the game asks for until nothing moves any more.</summary>
    List<Type> Follow(int seconds = 10)
    {
        List<Type> road = [Page!];
        for (int quiet = 0; quiet < seconds * 60; quiet++)
        {
            Run(1);
            if (DropDownNotification.Instance.Node.Find<Label>("Top/panel/label") is { Node.Active: true } notice)
                _notices.Add(notice.Text);
            if (Page is { } page && page != road[^1])
            {
                road.Add(page);
                quiet = 0;
            }
            if (Page == typeof(FightRewardScreen))
                Menu.Screen<FightRewardScreen>().CollectBtnPress();
            else if (Page == typeof(TierUnlockScreen) && quiet % 40 == 39)       // at the end of the career several have a word
                GoOn();
        }
        return road;
    }
}
