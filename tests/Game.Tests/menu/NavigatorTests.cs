/*
 * Checks how pages of the menu are opened, stacked and left, by back button, by Escape and by
 * PopScreen, and what may lie over them. Several tests run through MenuVisitor.Screens, so a page
 * added there is checked for its way back and for room for notices without a new test. The local
 * Shown lists the pages in the scene, which shows more than the current page alone: a page left
 * behind by mistake would appear too.
 */
using Clankdown.Bot;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class NavigatorTests : MenuTest
{
    [Fact]
    public void The_way_back_leads_through_all_that_was_opened()
    {
        MainMenuContoller.Open<DeckScreen>();
        MainMenuContoller.Open<ShopScreen>();
        MainMenuContoller.Open<ShopScreen>();                // is open already
        // Opening the shop twice added one step only, so a single pop reaches the deck.
        Assert.True(Menu.PopScreen());
        Assert.Equal([typeof(DeckScreen)], Shown());
        Assert.True(Menu.PopScreen());
        Assert.Equal([typeof(LandingScreen)], Shown());
        Assert.False(Menu.PopScreen());         // behind the first page there is nothing
        Assert.Equal([typeof(LandingScreen)], Shown());
    }

    [Fact]
    public void Pages_that_show_something_once_and_the_start_of_a_way_leave_nothing_to_go_back_to()
    {
        // The unlock page is not kept as a step: behind the next page lies the landing page, not
        // this one.
        MainMenuContoller.Open<AchievementUnlockScreen>();
        MainMenuContoller.Open<AchievementScreen>();
        Assert.IsType<LandingScreen>(Menu.PageBehind);

        // StartAt begins a new way, so even the landing page is no longer behind.
        Menu.StartAt<AchievementScreen>();
        Assert.Null(Menu.PageBehind);
        Assert.Equal([typeof(AchievementScreen)], Shown());
    }

    [Fact]
    public void Every_screen_that_the_menu_can_show_is_there_and_leads_back()
    {
        // Each page is opened twice, to be left once by the back button and once by Escape.
        foreach (Type page in MenuVisitor.Screens
            .Except([typeof(LandingScreen), typeof(LadderDoneScreen), typeof(FightRewardScreen), typeof(TierUnlockScreen), typeof(ChallengeResultScreen)]))     // the last four lead on only
        {
            Menu.Open(page);
            Assert.Equal([page], Shown().Except([typeof(TierTauntScreen)]));        // over some page, a foreman speaks
            Menu.BackButtonPressed();
            Assert.Equal([typeof(LandingScreen)], Shown());

            Menu.Open(page);
            // The first Escape may only close an explanation, and the second then leaves. The loop
            // stops as soon as the page changes, since Escape on the landing page would open the
            // question about leaving the game.
            for (int words = 0; words < 2 && Page == page; words++)        // some page is explained first
                Key(Engine.Key.Escape);
            Assert.Equal((typeof(LandingScreen), false), (Page, PopUpController.IsOpen));
        }
    }

    [Fact]
    public void Word_of_a_done_task_comes_with_a_trophy()
    {
        GameInitializer.Initialize();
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
        foreach (Type page in MenuVisitor.Screens)
        {
            Menu.Open(page);
            Run(150);
            PopUpController.Instance.ForceClose();
            // A foreman who speaks over the page is sent away first, so that he is not measured as
            // part of it.
            if (Menu.Screen<TierTauntScreen>() is { bTauntActive: true } foreman)
                foreman.CloseTaunt();
            if (!Menu.Page!.Around.HasFlag(MenuParts.Notices))
                continue;

            DropDownNotification.Instance.Play(new("achievement_unlocked_text", 0.2f, 2));
            Run(100);
            Node panel = Shown("achievement_notification")["Top/panel"];
            // Sets the slide to its end, so the box measured next is where the panel comes to
            // rest.
            panel.Own<TweenPosition>().Factor = 1;
            Area place = Drawn.On(App.Top).First(drawn => drawn.Node == panel).Box;
            // Skips the panel's own parts and counts drawings without a widget, labels with text
            // and whatever is solid.
            foreach (Drawn drawn in Drawn.On(App.Top).Where(drawn => !drawn.Node.IsIn(panel) && (drawn.Widget is null or Label { Text: not "" } || drawn.IsSolid)))
            {
                Area box = drawn.Widget is Label label ? ShownText.Of(label, drawn.Window, scrolls: true).Box : drawn.Box;
                // A box that covers the whole place is accepted as a background; one that overlaps
                // only a part of it is a mistake.
                if (box.Meets(place) && !box.Covers(place))
                    mistakes.Add($"{page.Name}: notices slide in over {ShownText.Path(drawn.Node)}");
            }
            // Gives the notice time to go before the next page is opened and measured.
            Run(200);
        }
        // Mistakes are collected over all pages and told together, so one run names every place to
        // change.
        Assert.True(mistakes.Count == 0, string.Join("\n", mistakes.Distinct()));
    }

    [Fact]
    public void Escape_leads_back_and_asks_before_it_leaves_the_game()
    {
        MainMenuContoller.Open<DeckScreen>();
        Key(Engine.Key.Escape);
        Assert.Equal([typeof(LandingScreen)], Shown());

        Key(Engine.Key.Escape);
        Assert.True(PopUpController.IsOpen);
        // A second Escape declines the question, so the game goes on. It has to be asked again
        // before Left_Btn can agree.
        Key(Engine.Key.Escape);
        Assert.False(PopUpController.IsOpen || App.IsOver);

        Key(Engine.Key.Escape);
        Run(30);
        Press("Left_Btn");
        Assert.True(App.IsOver);
    }

    /// <summary>
    /// Leaves out UserDataScreen, the bar with balances and shortcuts, which lies beside the pages
    /// and is not a step on the way.
    /// </summary>
    Type[] Shown() => [.. App.Top.All<BaseScreen>().Where(screen => screen is not UserDataScreen).Select(screen => screen.GetType())];
}
