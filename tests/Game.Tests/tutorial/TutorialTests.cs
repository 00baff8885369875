using System.Numerics;
using static Clankdown.Game.MenuScreenNames;
using static Clankdown.Rules.FTUE_CHECKPOINT;
using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Tests;

/// <summary>The tutorial in the real menu. The whole road, with its fights, is played by a script.</summary>
public sealed class TutorialTests : MenuTest
{
    static FtueController Tutor => FtueController.Instance;
    static PlayerGameData Game => PlayerGameData.Instance;

    /// <summary>Each chapter can be come back to: it says where to go, or offers the way there.</summary>
    [Theory]
    [InlineData(CHECKPOINT_0, TIER_SELECTION_SCREEN, 0, "ui_lesson_0_1_1")]
    [InlineData(CHECKPOINT_1, PREFIGHT_SCREEN, 1, "ui_lesson_1_1_1")]
    [InlineData(CHECKPOINT_2, PREFIGHT_SCREEN, 1, "ui_lesson_2_1_1")]
    [InlineData(CHECKPOINT_3, PREFIGHT_SCREEN, 1, "ui_lesson_3_1_1")]
    [InlineData(CHECKPOINT_4, PREFIGHT_SCREEN, 2, "ui_lesson_4_1_1")]
    [InlineData(CHECKPOINT_5, PREFIGHT_SCREEN, 2, "ui_lesson_5_1_1")]
    public void A_chapter_begins_with_its_line(FTUE_CHECKPOINT chapter, string screen, int fight, string line)
    {
        Begin(chapter);
        Run(60 * 8);
        Assert.Equal((screen, fight), (Menu.CurrentScreenName, Career.Playing.Fight));
        Assert.Contains(Texts.Of(line), Lines());
        Assert.Empty(MainMenuContoller.Instance!.WayBack);
    }

    /// <summary>Escape leads to the works, which are the first page while lessons run; there it asks whether to leave the game, and a press leads back into the lesson.</summary>
    [Theory]
    [InlineData(CHECKPOINT_1, "ui_lesson_1_1_1")]
    [InlineData(CHECKPOINT_2, "ui_lesson_2_1_1")]
    [InlineData(CHECKPOINT_3, "ui_lesson_3_1_1")]
    public void Who_leaves_a_lesson_by_Escape_finds_it_again(FTUE_CHECKPOINT chapter, string line)
    {
        Begin(chapter);
        Run(60 * 3);
        Key(Engine.Key.Escape);
        Run(60 * 9);
        Assert.Equal((TIER_SELECTION_SCREEN, false), (Menu.CurrentScreenName, PopUpController.Instance.bIsOnScreen));
        Assert.DoesNotContain(Texts.Of(line), Lines());

        Key(Engine.Key.Escape);
        Assert.True(PopUpController.Instance.bIsOnScreen);
        Key(Engine.Key.Escape);
        Run(30);
        Press("Tier1");
        Run(60 * 9);
        Assert.Equal(PREFIGHT_SCREEN, Menu.CurrentScreenName);
        Assert.Contains(Texts.Of(line), Lines());
    }

    [Theory]
    [InlineData(CHECKPOINT_1, CHECKPOINT_STATES_3, SHOP_SCREEN, CHECKPOINT_STATES_2)]
    [InlineData(CHECKPOINT_2, CHECKPOINT_STATES_2, EDIT_TEAM_SCREEN, CHECKPOINT_STATES_1)]
    public void Escape_leads_from_a_page_of_the_lessons_to_the_one_before(FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_STATES lesson, string page, FTUE_CHECKPOINT_STATES before)
    {
        Begin(chapter);
        Run(60);
        Tutor.GoOn(lesson);
        Run(60 * 3);
        Assert.Equal(page, Menu.CurrentScreenName);
        Key(Engine.Key.Escape);
        Run(60 * 3);
        Assert.Equal((PREFIGHT_SCREEN, before), (Menu.CurrentScreenName, Tutor.m_FtueCheckPointStates));
    }

    /// <summary>However long somebody thinks, and when they come back.</summary>
    [Fact]
    public void A_hand_points_at_the_robots_until_one_is_chosen()
    {
        Begin(CHECKPOINT_1);
        Run(60);
        for (int visit = 0; visit < 2; visit++)
        {
            Tutor.GoOn(CHECKPOINT_STATES_3);
            Run(60 * 2);
            for (int i = 0; i < 20; i++)
            {
                Assert.Single(Tutor.m_FtueMenu!.Node.All<HandAnimation>());
                Run(60);
            }
            Key(Engine.Key.Escape);
            Run(60);
        }
    }

    [Fact]
    public void A_hand_that_was_hidden_in_the_middle_of_a_tap_begins_again()
    {
        Node hand = Content.MakePart("screens/parts/hand_tap", Menu.Node), ring = hand["circle1"];
        for (int step = 0; !ring.On; step++)
        {
            Assert.InRange(step, 0, 60);
            Run(1);
        }
        Run(5);                         // the finger goes up
        hand.On = false;
        Run(1);
        hand.On = true;
        Run(20);
        Assert.False(ring.On);          // it comes down first
        Run(20);
        Assert.True(ring.On);
    }

    [Fact]
    public void The_hand_that_shows_how_to_drag_is_gone_while_the_player_does_so()
    {
        Game.IncreaseRobotCardByValue(eRobotCardName.skarnveld, 1);
        Begin(CHECKPOINT_2);
        Run(60);
        Tutor.GoOn(CHECKPOINT_STATES_2);
        Run(60 * 3);
        Node hand = Shown("HandCard");
        Vector2 card = Menu.Screen<EditTeamScreen>().Node.Search("skarnveld")!.All<HitBox>().First().Middle;
        for (int step = 0; step < 10; step++)
            Touch(card.X, card.Y + step * 10);
        Assert.False(hand.Active);
        Lift(card.X, card.Y + 90);
        Run(60);
        Assert.True(hand.Active);
    }

    /// <summary>Enter presses what the hand points at: it opens the list, closes it, and goes to the shop.</summary>
    [Fact]
    public void Enter_alone_leads_through_the_list_to_the_shop()
    {
        Begin(CHECKPOINT_1);
        for (int press = 0; press < 3; press++)
        {
            Run(60 * 8);
            Assert.Null(Node.Named("SkipButton"));              // nobody gives the first wages away for the first task
            Key(Engine.Key.Enter);
        }
        Run(60 * 2);
        Assert.Equal(SHOP_SCREEN, Menu.CurrentScreenName);
    }

    [Fact]
    public void A_promotion_leads_to_the_third_fight()
    {
        eRobotCardName robot = Game.m_PlayerRobotTeam[1];
        Game.IncreaseRobotCardByValue(robot, 1);
        Begin(CHECKPOINT_4);
        Run(60 * 5);
        Press(Menu.Screen<PreFightScreen>().Node["Center/Player/PlayerGrid"].Children[1].All<HitBox>().First().Node);
        Run(60 * 5);
        Assert.Equal(UPGRADE_CARD_SCREEN, Menu.CurrentScreenName);
        Press("promote_button");
        Run(60 * 12);
        Assert.Equal((CHECKPOINT_5, PREFIGHT_SCREEN), (Tutor.m_FtueCheckPoint, Menu.CurrentScreenName));
        Press("Fightbutton");
        Run(2);
        Assert.Equal("Loading", App.Scene);
    }

    /// <summary>Nothing leads into a page without a way on, whatever the last fight was.</summary>
    [Theory]
    [InlineData(CHECKPOINT_0, FightEnd.Lost, TIER_SELECTION_SCREEN)]
    [InlineData(CHECKPOINT_0, FightEnd.Left, TIER_SELECTION_SCREEN)]
    [InlineData(CHECKPOINT_3, FightEnd.Lost, PREFIGHT_SCREEN)]
    [InlineData(CHECKPOINT_0, FightEnd.Won, PREFIGHT_SCREEN)]       // its reward was collected before: on with the shop
    public void After_each_end_of_a_fight_the_lessons_go_on(FTUE_CHECKPOINT chapter, FightEnd end, string screen)
    {
        (LastFight.End, LastFight.Place, SceneChange.Page) = (end, new(0, 0), PREFIGHT_SCREEN);
        Game.SetFightRewardAsCollected((int)eFightRewardID.Reward_0, true);
        Begin(chapter);
        Assert.Equal((screen, true), (Menu.CurrentScreenName, Course.IsActive));
        Assert.Equal(CHECKPOINT_STATES_1, Tutor.m_FtueCheckPointStates);
    }

    [Fact]
    public void A_player_who_has_come_further_than_the_lessons_is_left_alone()
    {
        Career.Reached = new(0, 2);
        Begin(CHECKPOINT_0);
        Assert.Equal((CHECKPOINT_END, false), (Tutor.m_FtueCheckPoint, Course.IsActive));
        Assert.False(Tutor.m_FtueMenu!.Node.Active);
    }

    [Fact]
    public void A_player_with_a_fourth_robot_is_not_sent_to_buy_one()
    {
        Game.IncreaseRobotCardByValue(eRobotCardName.skarnveld, 1);
        Begin(CHECKPOINT_1);
        Assert.Equal((CHECKPOINT_2, PREFIGHT_SCREEN), (Tutor.m_FtueCheckPoint, Menu.CurrentScreenName));
    }

    [Fact]
    public void A_tutorial_that_has_nothing_left_to_say_is_over()
    {
        Begin(CHECKPOINT_END);
        Assert.Equal((LANDING_SCREEN, false), (Menu.CurrentScreenName, Course.IsActive));
    }

    [Theory]
    [InlineData("3|||1", true, CHECKPOINT_3, CHECKPOINT_STATES_2)]
    [InlineData("3", false, CHECKPOINT_2, CHECKPOINT_STATES_1)]
    [InlineData("3|||99", false, CHECKPOINT_2, CHECKPOINT_STATES_1)]
    [InlineData("x|||1", false, CHECKPOINT_2, CHECKPOINT_STATES_1)]
    public void A_record_sends_the_player_to_a_place_that_exists(string record, bool isTaken, FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_STATES lesson)
    {
        (Tutor.m_FtueCheckPoint, Tutor.m_FtueCheckPointStates) = (CHECKPOINT_2, CHECKPOINT_STATES_1);
        Prefs.Set("FtueData", record);
        if (record.Contains('|') && !isTaken)
            ExpectedErrors.Add(record);
        Assert.Equal(isTaken, Tutor.LoadFromPrefs());
        Assert.Equal((chapter, lesson, (int)chapter), (Tutor.m_FtueCheckPoint, Tutor.m_FtueCheckPointStates, Prefs.GetInt("FTUECheckPoint")));
    }

    [Fact]
    public void A_place_that_an_older_version_saved_counts_once()
    {
        Prefs.Set("FtueData", "1|||0");
        Relaunch();
        Assert.Equal(CHECKPOINT_1, Tutor.m_FtueCheckPoint);

        Tutor.m_FtueCheckPoint = CHECKPOINT_3;
        Relaunch();
        Assert.Equal(CHECKPOINT_3, Tutor.m_FtueCheckPoint);

        void Relaunch()
        {
            Tutor.Node.Destroy();
            Course.Now.Resume();
            Open();
        }
    }

    void Begin(FTUE_CHECKPOINT chapter)
    {
        Course.IsActive = true;
        (Tutor.m_FtueCheckPoint, Tutor.m_FtueCheckPointStates) = (chapter, CHECKPOINT_STATES_1);
        Open();
    }

    /// <summary>What Wren has said and can be read.</summary>
    static IEnumerable<string> Lines() => Tutor.m_FtueMenu!.Node.All<Label>().Select(label => label.Text);
}
