using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>The tutorial in the real menu. The whole road, with its fights, is played by a script.</summary>
public sealed class TutorialTests : MenuTest
{
    static Node Hints => FtueMenu.InScene!.Hints;
    static PlayerGameData Game => Saved.Game;

    /// <summary>Each chapter can be come back to: it says where to go, or offers the way there.</summary>
    [Theory]
    [InlineData(Lesson.FirstFight, typeof(TierSelectScreen), 0, "ui_lesson_first_fight")]
    [InlineData(Lesson.OpenQuests, typeof(PreFightScreen), 1, "ui_lesson_open_quests")]
    [InlineData(Lesson.OpenTeam, typeof(PreFightScreen), 1, "ui_lesson_open_team")]
    [InlineData(Lesson.SecondFight, typeof(PreFightScreen), 1, "ui_lesson_second_fight")]
    public void A_chapter_begins_with_its_line(Lesson lesson, Type screen, int fight, string line)
    {
        Begin(lesson);
        Run(60 * 8);
        Assert.Equal((screen, fight), (Page, Career.Playing.Fight));
        Assert.Contains(Texts.Of(line), Lines());
        Assert.Null(Menu.PageBehind);
    }

    /// <summary>Escape leads to the works, which are the first page while lessons run; there it asks whether to leave the game, and a press leads back into the lesson.</summary>
    [Theory]
    [InlineData(Lesson.OpenQuests, "ui_lesson_open_quests")]
    [InlineData(Lesson.OpenTeam, "ui_lesson_open_team")]
    [InlineData(Lesson.SecondFight, "ui_lesson_second_fight")]
    public void Who_leaves_a_lesson_by_Escape_finds_it_again(Lesson lesson, string line)
    {
        Begin(lesson);
        Run(60 * 3);
        Key(Engine.Key.Escape);
        Run(60 * 9);
        Assert.Equal((typeof(TierSelectScreen), false), (Page, PopUpController.IsOpen));
        Assert.DoesNotContain(Texts.Of(line), Lines());

        Key(Engine.Key.Escape);
        Assert.True(PopUpController.IsOpen);
        Key(Engine.Key.Escape);
        Run(30);
        Press("Tier1");
        Run(60 * 9);
        Assert.Equal(typeof(PreFightScreen), Page);
        Assert.Contains(Texts.Of(line), Lines());
    }

    [Theory]
    [InlineData(Lesson.ChooseRobot, typeof(ShopScreen), Lesson.GoToShop)]
    [InlineData(Lesson.PutRobotIntoTeam, typeof(EditTeamScreen), Lesson.OpenTeam)]
    public void Escape_leads_from_a_page_of_the_lessons_to_the_one_before(Lesson lesson, Type page, Lesson before)
    {
        Begin(before);
        Run(60);
        MenuLesson.Begin(lesson);
        Run(60 * 3);
        Assert.Equal(page, Page);
        Key(Engine.Key.Escape);
        Run(60 * 3);
        Assert.Equal((typeof(PreFightScreen), before), (Page, Course.Now.Lesson));
    }

    /// <summary>However long somebody thinks, and when they come back.</summary>
    [Fact]
    public void A_hand_points_at_the_robots_until_one_is_chosen()
    {
        Begin(Lesson.OpenQuests);
        Run(60);
        for (int visit = 0; visit < 2; visit++)
        {
            MenuLesson.Begin(Lesson.ChooseRobot);
            Run(60 * 2);
            for (int i = 0; i < 20; i++)
            {
                Assert.Single(Hints.All<HandAnimation>());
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
        Begin(Lesson.OpenTeam);
        Run(60);
        MenuLesson.Begin(Lesson.PutRobotIntoTeam);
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
        Begin(Lesson.OpenQuests);
        for (int press = 0; press < 3; press++)
        {
            Run(60 * 8);
            Assert.Null(Node.Named("SkipButton"));              // nobody gives the first wages away for the first task
            Key(Engine.Key.Enter);
        }
        Run(60 * 2);
        Assert.Equal(typeof(ShopScreen), Page);
    }

    [Fact]
    public void The_lesson_of_the_shop_sells_a_robot_to_whoever_has_no_gold()
    {
        ArtContent.Register();                  // its page shows the robot
        Begin(Lesson.OpenQuests);
        Run(60);
        MenuLesson.Begin(Lesson.ChooseRobot);
        Run(60 * 3);
        Press("skarnveld");
        Run(60 * 5);
        Press(Menu.Node.Search("2_gold_buy")!["buy"]);
        Run(60);
        Press("Left_Btn");
        Run(60);
        Assert.Equal((1, 0, Lesson.OpenTeam), (eRobotCardName.skarnveld.Copies, Saved.Wallet.GoldPoint, Course.Now.Lesson));
    }

    /// <summary>Nothing leads into a page without a way on, whatever the last fight was.</summary>
    [Theory]
    [InlineData(Lesson.HeavyBlow, FightEnd.Lost, typeof(TierSelectScreen), Lesson.FirstFight)]
    [InlineData(Lesson.HeavyBlow, FightEnd.Left, typeof(TierSelectScreen), Lesson.FirstFight)]
    [InlineData(Lesson.SecondFight, FightEnd.Lost, typeof(PreFightScreen), Lesson.SecondFight)]
    [InlineData(Lesson.FirstReward, FightEnd.Won, typeof(PreFightScreen), Lesson.OpenQuests)]       // its reward was collected before: on with the shop
    public void After_each_end_of_a_fight_the_lessons_go_on(Lesson lesson, FightEnd end, Type screen, Lesson next)
    {
        Fights.Last = new(Career.FightAt(default)) { End = end };
        Career.Reached = new(0, 0, Fight: end == FightEnd.Won ? 1 : 0);
        Game.SetFightRewardAsCollected(0);
        Begin(lesson);
        Assert.Equal((screen, next, true), (Page, Course.Now.Lesson, Course.IsActive));
    }

    [Fact]
    public void A_player_who_has_come_further_than_the_lessons_is_left_alone()
    {
        Career.Reached = new(0, 2);
        Begin(Lesson.FirstFight);
        Assert.Equal((Lesson.Over, false), (Course.Now.Lesson, Course.IsActive));
        Assert.False(Hints.Active);
    }

    [Fact]
    public void A_player_with_a_fourth_robot_is_not_sent_to_buy_one()
    {
        Game.IncreaseRobotCardByValue(eRobotCardName.skarnveld, 1);
        Begin(Lesson.OpenQuests);
        Assert.Equal((Lesson.OpenTeam, typeof(PreFightScreen)), (Course.Now.Lesson, Page));
    }

    /// <summary>Older versions had two more chapters: promotion, and a third fight.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void A_tutorial_that_has_nothing_left_to_say_is_over(int chapter)
    {
        Career.Reached = new(0, 0, 2);
        Game.SetFightRewardAsCollected(0);
        Game.SetFightRewardAsCollected(1);
        Prefs.Set("FTUEActive", 1);
        Prefs.Set("FTUECheckPoint", chapter);
        Course.Now.Resume();
        Open();
        Assert.Equal((typeof(LandingScreen), false, new CareerPlace(0, 0, 2)), (Page, Course.IsActive, Career.Reached));
    }

    void Begin(Lesson lesson)
    {
        Course.Now.Lesson = lesson;
        Open();
    }

    /// <summary>What Wren has said and can be read.</summary>
    static IEnumerable<string> Lines() => Hints.All<Label>().Select(label => label.Text);
}
