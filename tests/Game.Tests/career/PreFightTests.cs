using static Clankdown.Rules.eOpponentSupportCard;

namespace Clankdown.Tests;

public sealed class PreFightTests : MenuTest
{
    const int HalfASecond = 30;

    static PlayerGameData Game => Saved.Game;
    static PlayerRobotCardInfo[] Team => [.. Saved.Game.Team];
    static PopUpController PopUp => PopUpController.Instance;
    static ChosenFight Fight => Menu.Screen<PreFightScreen>().Fight;

    [Theory]
    [InlineData(1500, 1000, 0.25f)]
    [InlineData(4000, 1000, 0.07f)]
    [InlineData(1000, 2000, 0.95f)]
    [InlineData(1000, 1200, 0.6f)]
    [InlineData(1000, 1000, 0.5f)]
    public void Pointer_before_a_fight_shows_which_team_is_stronger(float own, float rivals, float difficulty) => Assert.Equal(difficulty, ChosenFight.DifficultyOf(own, rivals), 0.0001f);

    /// <summary>It shows the rivals as they come, also at first sight: dented, if the player has lost to them before.</summary>
    [Fact]
    public void The_pointer_stays_where_it_is_when_the_player_comes_back()
    {
        Open(tier: 1);
        MainMenuContoller.Open<LandingScreen>();
        Career.Handicap = -60;
        Visit();
        var first = Shown("pointer").Own<TweenRotation>().To;
        Visit();
        Assert.Equal(first, Shown("pointer").Own<TweenRotation>().To);
    }

    [Theory]
    [InlineData(0, "ui_ladder_again|1")]
    [InlineData(1, "circuit_no|2")]
    [InlineData(-1, "boss_fight_text")]        // the last one
    public void Which_ladder_it_is_stands_below_the_foreman(int ladder, string place)
    {
        Open(tier: 1);
        if (ladder < 0)
            ladder += Career.AllWorks[1].m_iNoOfLadders;
        Career.Reached = new(1, 1);
        Career.Playing = new(1, ladder);
        Visit();
        Assert.Equal(Texts.Say(place), Shown("Circuit_Name").Own<Label>().Text);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void What_lost_a_fight_is_said_on_its_own_ladder_only(int ladder, bool isSaid)
    {
        Open(tier: 1);
        FightAnalysisData fight = Fights.Last = new(Career.FightAt(new(1, 0))) { End = FightEnd.Lost };
        fight.Wounds.Add(Wound.Stood, 1);
        Career.ChooseLadder(new(1, ladder));
        Visit();
        Assert.Equal(isSaid, Shown("FightDescription").Own<Label>().Text.Contains("met no guard"));
    }

    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(0, 1, "ui_exhibition_open")]
    [InlineData(0, 2, "ui_exhibition_open ui_calendar_waits")]
    [InlineData(1, 1, "ui_challenges_open ui_exhibition_open ui_calendar_waits")]
    public void Exhibitions_challenges_and_calendar_are_announced_when_they_become_useful(int tier, int ladder, string invitations)
    {
        DailyExhibitionSystem.instance.currentExhibition = new(1, Exhibition.ExhibitionState.Fight, eRobotCardName.khan,
            eRobotCardName.bubbles, 500, eArena.dojo);
        Open(tier, ladder);
        List<string> told = [];
        for (int i = 0; i < 4; i++)
        {
            Run(150);
            told.Add(Told());
            Run(150);
            Visit();
        }
        Assert.Equal(invitations.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Texts.Of), told.Distinct().Where(text => text != ""));

        static string Told() => Node.Named("achievement_notification")?.All<Label>().FirstOrDefault()?.Text ?? "";
    }

    [Fact]
    public void Pressing_an_invitation_opens_the_landing_page_and_clears_the_way_back()
    {
        Open(tier: 1);
        Run(100);
        Press(Shown("achievement_notification")["Top/panel"]);
        Assert.Equal((typeof(LandingScreen), null), (Page, Menu.PageBehind));
    }

    [Theory]
    [InlineData(0, -20, 0.8f)]
    [InlineData(8, -90, 0.1f)]
    [InlineData(2, 5, 1.05f)]
    [InlineData(8, 50, 1.5f)]
    public void Rivals_follow_the_players_luck(int tier, int handicap, float strength)
    {
        Open(tier);
        APS usual = Fight.StrengthOf(Fight.Rivals[0]);
        MainMenuContoller.Open<LandingScreen>();
        Career.Handicap = handicap;
        Visit();
        APS now = Fight.StrengthOf(Fight.Rivals[0]);
        Assert.Equal((strength, strength), (MathF.Round(now.Armor / usual.Armor, 2), MathF.Round(now.Power / usual.Power, 2)));
    }

    /// <summary>Only of rivals whom the player has met.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Who_comes_back_hears_that_rivals_are_weaker_now(int tries, bool isTold)
    {
        Open(tier: 1);
        MainMenuContoller.Open<LandingScreen>();
        (Career.Handicap, Career.Tries) = (-20, tries);
        Visit();
        Run(HalfASecond);
        Assert.Equal(isTold ? Texts.Of("rivals_dented") : null, Node.Named("Dents")?.Own<Label>().Text);
    }

    [Theory]
    [InlineData(true, FightEnd.Lost, true)]
    [InlineData(true, FightEnd.Won, false)]
    [InlineData(false, FightEnd.Lost, false)]
    public void Advice_leaves_the_rule_of_the_ladder_readable(bool hasRule, FightEnd last, bool isBelow)
    {
        Open(tier: 1);
        Career.Playing.LadderInfo.Rules = hasRule ? new() { [SpecialRule.MeterSpeed] = 2 } : [];
        Fights.Last = new(Career.FightAt(new(1, 0))) { End = last };
        Fights.Last.Wounds.Add(Wound.Stood, 1);
        Visit();
        Assert.Equal(isBelow ? Texts.Of("circuit_intro_text_2_1") : null, Node.Named("LadderRule")?.Own<Label>().Text);
    }

    [Fact]
    public void One_empty_battery_leads_to_the_charger()
    {
        Open(tier: 0);
        Team[2].Energy.ConsumeBatteryLevelByValue(10);
        Press("Fightbutton");
        Assert.Equal(typeof(RechargeRobotScreen), Page);

        Press("recharge_btn2");                                   // nothing to pay with
        Assert.True(PopUpController.IsOpen);
        Key(Engine.Key.Escape);
        Saved.Wallet.IncreaseEnergyUnitsByValue(2, eProcessType.FREE);
        Press("recharge_btn2");
        Assert.Equal((10, 1), (Team[2].Energy.Level, Saved.Wallet.EnergyUnits));

        Press("recharge_btn2");                                   // full
        Assert.Equal(1, Saved.Wallet.EnergyUnits);
        Key(Engine.Key.Escape);
        Menu.PopScreen();
        Press("Fightbutton");
        Run(60);
        Assert.Equal("Loading", App.Scene);
    }

    [Fact]
    public void Escape_turns_the_cards_back_and_their_explanation_goes()
    {
        Open(tier: 1);
        Label notes = App.Top.Find<Label>("FightDescription");
        string before = notes.Whole;
        Press("flipButton");
        Run(HalfASecond);
        Assert.Equal(Texts.Of("ui_support_side"), notes.Text);
        Key(Engine.Key.Escape);
        Assert.Equal((typeof(PreFightScreen), before), (Page, notes.Text));
    }

    /// <summary>Against rivals that carry cards and have a skill, the alerts come one a visit, each once.</summary>
    [Fact]
    public void What_rivals_bring_is_explained_once()
    {
        Open(tier: 0);
        Career.Playing.FightInfo.Rivals[0].SupportCards.AddRange([HealthCard, DamageBoostCard]);

        Visit();
        Assert.Equal(eSecondaryFtue.OPP_POWER_CARD_ALERT, Menu.Screen<PreFightScreen>().Alert);
        Run(130);
        Press("Center_Btn");
        Run(30);                                                  // it lay where the other one comes to light
        Press("flipButton");
        Run(200);
        Assert.False(PopUpController.IsOpen);                          // nothing covers the cards until they are turned back
        Press("flipButton");
        Run(30);
        Assert.Null(Node.Named("QuestButton"));
        Press("Close_Btn");
        Assert.Equal(eSecondaryFtue.NONE, Menu.Screen<PreFightScreen>().Alert);
        Assert.NotNull(Node.Named("QuestButton"));

        Visit();
        Assert.Equal(eSecondaryFtue.OPP_BOOST_ALERT, Menu.Screen<PreFightScreen>().Alert);
        Key(Engine.Key.Escape);                                   // leaves in the middle of it
        Run(300);
        Assert.False(PopUpController.IsOpen);
        Visit();
        Assert.Equal(eSecondaryFtue.NONE, Menu.Screen<PreFightScreen>().Alert);
        Assert.True(Shown("OverClock").Active);
    }

    [Fact]
    public void Equal_chances_cost_gold_by_the_number_of_weaker_robots_and_hold_for_one_fight()
    {
        Open(tier: 3);
        Weaken();
        (int cost, int weak) = (Career.AllWorks[3].EqualizeCosts[2], Health(Team[0]));
        Press("EqualizeButton");
        Run(30);
        Assert.All(Team, robot => Assert.Contains(robot.RobotDisplayName, Shown("pop2Msg1").Own<Label>().Text));
        Press("Right_Btn");
        Assert.True(PopUpController.IsOpen);                           // no gold
        Assert.False(Fight.EqualChances != null);
        Key(Engine.Key.Escape);

        Saved.Wallet.IncreaseCoinsByValue(cost, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        Press("EqualizeButton");
        Run(30);
        Press("Right_Btn");
        Assert.Equal(Fight.Rivals.Select(Health).Order(), Team.Select(Health).Order());
        Fights.Enter(Fight);
        Assert.Equal((true, 0), (Fight.EqualChances != null, Saved.Wallet.GoldPoint));

        Saved.Wallet.IncreaseCoinsByValue(cost - 1, ePurchaseType.GOLD_POINTS, eProcessType.FREE);       // the rest has bought something else
        Fights.Enter(Fight);
        Assert.Equal((false, cost - 1, weak), (Fight.EqualChances != null, Saved.Wallet.GoldPoint, Health(Team[0])));

        static int Health(RobotCardInfo robot) => (int)Fight.StrengthOf(robot).Armor;
    }

    [Fact]
    public void Equal_chances_cost_no_robot_its_strength_and_last_for_one_fight()
    {
        Open(tier: 3);
        Saved.Wallet.IncreaseCoinsByValue(1000, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        Array.ForEach(Team, robot => Strengthen(robot.m_eRobotName, health: 10, power: 20));
        RivalRobotCardInfo rival = new(eRobotCardName.tyrant) { BaseAPS = new(50, 10) };
        PlainFight fight = new() { Rivals = [rival] }, next = new() { Rivals = [rival] };
        fight.EqualChances = new(fight, costs: [1, 2, 3]);
        Assert.Equal([(50, 20), (10, 20), (10, 20)], Strength(fight));
        Assert.Equal([(10, 20), (10, 20), (10, 20)], Strength(next));

        static IEnumerable<(float, float)> Strength(ChosenFight fight) => Team.Select(fight.StrengthOf).Select(robot => (robot.Armor, robot.Power));
    }

    /// <summary>One of its robots is weaker than the weakest rival, but the pointer is on the player's side.</summary>
    [Fact]
    public void Equal_chances_are_only_offered_to_the_weaker_team()
    {
        Open(tier: 1);
        Weaken();
        Assert.NotNull(Node.Named("EqualizeButton"));
        Strengthen(Team[0].m_eRobotName, health: 9000, power: 90);
        Visit();
        Assert.Null(Node.Named("EqualizeButton"));
    }

    /// <summary>
    /// A ladder of hidden rivals tells nobody who waits there: neither after an exhibition, nor to a team whose skill weakens its rivals.
    /// </summary>
    [Fact]
    public void Secret_rivals_stay_secret()
    {
        eRobotCardName[] weakeners = [eRobotCardName.redsun, eRobotCardName.psipunk, eRobotCardName.tyrant];
        Open(tier: 1);
        Array.ForEach(weakeners, robot => Game.IncreaseRobotCardByValue(robot, 1));
        Game.m_PlayerRobotTeam = weakeners;
        Career.Playing.LadderInfo.Rules[SpecialRule.HiddenRivals] = 1;
        Fights.Chosen = SampleFights.Make(nameof(ExhibitionFight));
        Visit();
        string[] strength = [.. Shown("OpponentGrid_1").All<Label>()
            .Where(label => label.Node.Name is "damage_value" or "health_value").Select(label => label.Text)];
        Assert.Equal(6, strength.Length);
        Assert.All(strength, text => Assert.Contains("?????", text));

        Weaken();
        Press("EqualizeButton");
        Run(30);
        Assert.All(Fight.Rivals, rival => Assert.DoesNotContain(rival.RobotDisplayName, Shown("pop2Msg1").Own<Label>().Text));
    }

    void Open(int tier, int ladder = 0)
    {
        (Career.Reached, Game.LastWorksWon) = (new(tier, ladder), tier - 1);
        Career.Playing = new(tier, 0);
        Visit();
    }

    /// <summary>Makes each robot of the player weaker than any rival, whatever the tables say.</summary>
    void Weaken()
    {
        Array.ForEach(Team, robot => Strengthen(robot.m_eRobotName, health: 100, power: 10));
        Visit();
    }

    void Visit()
    {
        if (Page == typeof(PreFightScreen))
            MainMenuContoller.Open<LandingScreen>();
        MainMenuContoller.Open<PreFightScreen>();
        Run(30);
    }
}
