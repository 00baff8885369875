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
            .Except([LANDING_SCREEN, LADDER_DONE_SCREEN, FIGHT_REWARD_SCREEN, TIER_UNLOCK_SCREEN, CHALLENGE_RESULT_SCREEN]))     // the last four lead on only
        {
            Menu.PushScreen(name);
            Assert.Equal([name], Shown().Except([TIER_TAUNT_SCREEN]));        // over some page, a foreman speaks
            Menu.BackButtonPressed();
            Assert.Equal([LANDING_SCREEN], Shown());

            Menu.PushScreen(name);
            for (int words = 0; words < 2 && Menu.CurrentScreenName == name; words++)        // some page is explained first
                Key(Engine.Key.Escape);
            Assert.Equal((LANDING_SCREEN, false), (Menu.CurrentScreenName, PopUpController.Instance.bIsOnScreen));
        }
    }

    [Fact]
    public void Word_of_a_done_task_comes_with_a_trophy()
    {
        _ = GameInitializer.Instance;
        Run(1);
        OneTask.Make("Tag,,5").State = Quest.QuestState.QuestWaitingForClaim;
        Run(150);
        Node panel = Shown("achievement_notification")["Top/panel"];
        Assert.Equal((Texts.Of("quest_notification2"), "trophy"), (panel.Find<Label>("label").Text, panel.Find<Sprite>("icon").Name));
    }

    /// <summary>Other pages do not have the place for it, and it waits.</summary>
    [Theory]
    [InlineData(1280, 720, eLangauges.English)]
    [InlineData(1024, 768, eLangauges.German)]
    [InlineData(2560, 1080, eLangauges.Russian)]
    public void A_notice_lies_over_no_text_no_picture_and_no_control(int width, int height, eLangauges language)
    {
        Veteran.Become();
        Host.Window = new(width, height);
        LanguageSetting.Choose(language);
        List<string> mistakes = [];
        foreach (string name in MenuVisitor.Screens)
        {
            Menu.PushScreen(name);
            Run(150);
            PopUpController.Instance.ForceClose();
            if (Menu.Screen<TierTauntScreen>() is { bTauntActive: true } foreman)
                foreman.CloseTaunt();
            if (!Menu.Page!.Around.HasFlag(MenuParts.Notices))
                continue;

            DropDownNotification.Instance.Play("achievement_unlocked_text", 0.2f, 2, bHigherPriority: false);
            Run(100);
            Node panel = Shown("achievement_notification")["Top/panel"];
            panel.Own<TweenPosition>().Factor = 1;
            ScreenBox place = Drawn.On(App.Top).First(drawn => drawn.Node == panel).Box;
            foreach (Drawn drawn in Drawn.On(App.Top).Where(drawn => !drawn.Node.IsIn(panel) && (drawn.Widget is null or Label { Text: not "" } || drawn.IsSolid)))
            {
                ScreenBox box = drawn.Widget is Label label ? ShownText.Of(label, drawn.Window, scrolls: true).Box : drawn.Box;
                if (box.Meets(place) && !box.Holds(place))
                    mistakes.Add($"{name}: notices slide in over {ShownText.Path(drawn.Node)}");
            }
            Run(200);
        }
        Assert.True(mistakes.Count == 0, string.Join("\n", mistakes.Distinct()));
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
