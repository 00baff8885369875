using System.Numerics;
using Clankdown.Bot;
using Clankdown.Tools;
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class NavigatorTests : MenuTest
{
    /// <summary>"+name" pushes, "*name" pushes without a way back, "-" pops.</summary>
    [Theory]
    [InlineData("+deck_screen +shop_screen -", "deck_screen", "landing_screen deck_screen")]
    [InlineData("+deck_screen -", "landing_screen", "landing_screen")]
    [InlineData("+deck_screen *shop_screen -", "landing_screen", "landing_screen")]             // a screen without an entry takes the last one along
    [InlineData("-", "landing_screen", "")]                                                      // behind the first screen there is nothing
    [InlineData("- -", "landing_screen", "")]
    [InlineData("- +deck_screen -", "landing_screen", "")]                                       // the last entry knows where it came from
    public void The_way_back_leads_through_all_that_was_pushed(string way, string shown, string wayBack)
    {
        foreach (string step in way.Split(' '))
            if (step[0] == '-')
                Menu.PopScreen();
            else
                Menu.PushScreen(step[1..], updateList: step[0] == '+');

        Assert.Equal(shown, Menu.CurrentScreenName);
        Assert.Equal(wayBack, string.Join(' ', Menu.WayBack.Select(info => info.m_CurrentScreen)));
        Assert.Equal([shown], Shown());
    }

    [Fact]
    public void Every_screen_that_the_menu_can_show_is_there_and_leads_back()
    {
        foreach (string name in MenuVisitor.Screens
            .Except([LANDING_SCREEN, FIGHT_REWARD_SCREEN, TIER_UNLOCK_SCREEN, CHALLENGE_RESULT_SCREEN]))     // the last three lead on only
        {
            Menu.PushScreen(name);
            Assert.Equal([name], Shown());
            Menu.BackButtonPressed();
            Assert.Equal([LANDING_SCREEN], Shown());

            Menu.PushScreen(name);
            for (int words = 0; words < 2 && Menu.CurrentScreenName == name; words++)        // some page is explained first
                Key(Engine.Key.Escape);
            Assert.Equal((LANDING_SCREEN, false), (Menu.CurrentScreenName, PopUpController.Instance.bIsOnScreen));
        }
    }

    /// <summary>Wherever the mouse is over it, no control is below. On a few pages it has to wait: for room, or because nobody talks into a great moment.</summary>
    [Fact]
    public void Word_of_a_done_task_comes_with_a_trophy()
    {
        _ = GameInitializer.Instance;
        Run(1);
        _ = new Quest(0, set: 100, id: 1, category: 1, "", "", "") { State = Quest.QuestState.QuestWaitingForClaim };
        Run(150);
        Node panel = Shown("achievement_notification")["Top/panel"];
        Assert.Equal((Texts.Of("quest_notification2"), "trophy"), (panel.Find<Label>("label").Text, panel.Find<Sprite>("icon").Name));
    }

    [Theory]
    [InlineData(1280, 720, 6)]
    [InlineData(1024, 768, 5)]
    [InlineData(2560, 1080, 4)]
    public void A_notice_lies_over_nothing_that_can_be_pressed(int width, int height, int mostWithoutRoom)
    {
        Veteran.Become();
        LastFight.Place = new(0, 0);
        PlayerGameData.Instance.SetFightRewardAsCollected((int)eFightRewardID.Reward_0, false);      // otherwise its page would close by itself
        Host.Window = new(width, height);
        List<string> mistakes = [], withoutRoom = [];
        foreach (string name in MenuVisitor.Screens.Except([LANDING_SCREEN]))
        {
            Menu.PushScreen(name);
            Run(150);
            if (PopUpController.Instance.bIsOnScreen)
                PopUpController.Instance.ForceClose();
            DropDownNotificationConroller.Instance.Play("An achievement is yours", 0.2f, 2, bHigherPriority: false);
            Run(100);
            Node panel = Shown("achievement_notification")["Top/panel"];
            Vector2 middle = new(panel.World.X, panel.World.Y), half = panel.Own<Sprite>().Size / 2;
            if (MathF.Abs(middle.X) > Screen.Size.X / 2 || MathF.Abs(middle.Y) > Screen.Size.Y / 2)
                withoutRoom.Add(name);
            for (int x = -4; x <= 4; x++)
                for (int y = -2; y <= 2; y++)
                {
                    App.Step(new((middle + half * new Vector2(x / 4f, y / 2f)) * (height / Screen.Height)));
                    if (App.Input.Hot is { } below && below.Get<Button>() != null && !below.IsIn(panel) && below.Get<HitBox>()!.Size.X < Screen.Size.X / 2)
                        mistakes.Add($"{name}: {below}");
                }
            Run(200);
        }
        Assert.True(mistakes.Count == 0, string.Join("\n", mistakes.Distinct()));
        string[] moments = [FIGHT_REWARD_SCREEN, TIER_UNLOCK_SCREEN, INBOX_REWARD_SCREEN, DAILY_REWARD_SCREEN];
        Assert.Subset(withoutRoom.ToHashSet(), moments.ToHashSet());
        Assert.True(withoutRoom.Count <= mostWithoutRoom + moments.Length, $"No room on {string.Join(", ", withoutRoom)}");
    }

    [Fact]
    public void Escape_leads_back_and_asks_before_it_leaves_the_game()
    {
        Menu.PushScreen(DECK_SCREEN);
        Key(Engine.Key.Escape);
        Assert.Equal([LANDING_SCREEN], Shown());

        Key(Engine.Key.Escape);
        Assert.True(PopUpController.Instance.bIsOnScreen);
        Key(Engine.Key.Escape);
        Assert.False(PopUpController.Instance.bIsOnScreen || App.IsOver);

        Key(Engine.Key.Escape);
        Run(30);
        Press("Left_Btn");
        Assert.True(App.IsOver);
    }

    string[] Shown() => [.. App.Top.All<BaseScreen>().Where(screen => screen is not UserDataScreen).Select(screen => screen.Node.Name)];
}
