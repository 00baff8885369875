
/*
 * Edits the team by dragging cards between a shelf and three places, and checks what is saved,
 * signalled and shown. The constructor saves a team of three, adds razor as a spare and opens the
 * editor, so tests begin with full places and a card to swap in. Drags change what stands on the
 * screen, and the back button makes it the saved team if no place is empty. Saved.Game, the
 * listeners and the App are shared with the game itself, which is why tests can read results there
 * after leaving the screen.
 */
namespace Clankdown.Tests;

public sealed class EditTeamTests : CardTest
{
    /// <summary>
    /// A drop on this node takes a card out of its place.
    /// </summary>
    const string Shelf = "ScrollView";

    public EditTeamTests()
    {
        Team(eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface);
        Own(eRobotCardName.razor);
        Open(typeof(EditTeamScreen));
    }

    /// <summary>
    /// Drags are split by spaces: "card&gt;place" is a drag, a bare name a look at that card. In
    /// the fourth row hazmat leaves place 1, razor takes it, ghostface leaves place 3 and hazmat
    /// goes there, which gives razor, bubbles, hazmat. The long string is the old team, the new
    /// team and whether it has a synergy.
    /// </summary>
    [Theory]
    [InlineData("razor>slot_bg_3", "hazmat bubbles razor", "hazmat;bubbles;ghostface;hazmat;bubbles;razor;Yes", Synergy)]
    [InlineData("razor>slot_bg_1", "razor bubbles ghostface", "hazmat;bubbles;ghostface;razor;bubbles;ghostface;No", ePassiveSkills.None)]
    [InlineData("hazmat>slot_bg_2", "bubbles hazmat ghostface", null, ePassiveSkills.None)]                    // the same three in another order are no news
    [InlineData("hazmat>ScrollView razor>slot_bg_1 ghostface>ScrollView hazmat>slot_bg_3", "razor bubbles hazmat", "hazmat;bubbles;ghostface;razor;bubbles;hazmat;Yes", Synergy)]
    [InlineData("razor>slot_bg_3 razor", "hazmat bubbles razor", "hazmat;bubbles;ghostface;hazmat;bubbles;razor;Yes", Synergy)]     // with a look at the new card
    public void A_team_is_what_stands_in_the_three_places(string drags, string team, string? told, ePassiveSkills synergy)
    {
        List<string> equipped = [];
        QuestTarget.RobotsEquipped.Listeners += (first, second, third) => equipped.Add($"{first} {second} {third}");
        foreach (string drag in drags.Split(' '))
            if (drag.Split('>') is [var card, var place])
                Drag(card, place);
            else
                LookAt(drag);
        Press("button_back");

        Assert.Equal(typeof(LandingScreen), Page);
        Assert.Equal((team, synergy), (string.Join(' ', Saved.Game.m_PlayerRobotTeam), new PlainFight().Players.Synergy));
        Assert.Equal(team, string.Join(' ', Saved.Game.Team.Select(card => card.m_eRobotName)));
        // The same three in another order are saved, yet neither the signal nor the event may tell
        // of them.
        Assert.Equal(told == null ? [] : [team], equipped);
        Assert.Equal(told != null, Events.Contains("Team_Edited"));
        Assert.Contains(told ?? "", Events);

        // Drops the loaded game, so that the next line reads what was really stored and not what
        // is still in memory.
        App.Forget<PlayerGameData>();
        Assert.Equal(team, string.Join(' ', Saved.Game.m_PlayerRobotTeam));
    }

    [Fact]
    public void A_synergy_shows_on_the_cards_of_its_team_and_only_there()
    {
        // Both are read before the drag, as the end of the test compares with them.
        int before = PowerOf("hazmat"), shelf = PowerOf("razor");
        Drag("razor", "slot_bg_3");
        // The bonus is applied to the power first and the product is cut to a whole number
        // afterwards, as the card shows it.
        Assert.Equal((int)(new PlayerRobotCardInfo(eRobotCardName.hazmat).CurrentAPS.Power * (1 + PowerOfSynergy)), PowerOf("hazmat"));
        Assert.True(PowerOf("razor") > shelf);
        Drag("razor", Shelf);
        Assert.Equal((before, shelf), (PowerOf("hazmat"), PowerOf("razor")));

        static int PowerOf(string robot) => Shown(robot).Own<RobotCardHandler>().m_DamageTxt;
    }

    [Fact]
    public void With_an_empty_place_nobody_leaves_and_another_screen_brings_the_old_team_back()
    {
        Drag("bubbles", Shelf);
        Press("button_back");
        Assert.Equal(typeof(EditTeamScreen), Page);
        Assert.True(PopUpController.IsOpen);

        // Closes the message first; then a visit to another screen makes the editor fill its
        // places from the saved team, where bubbles still stands second.
        PopUpController.Instance.DeviceBackKeyPressed();
        MainMenuContoller.Open<UpgradeCardScreen>();
        Menu.PopScreen();
        Assert.Equal("hazmat bubbles ghostface", string.Join(' ', Saved.Game.m_PlayerRobotTeam));
        Assert.Equal("bubbles", Shown("SlotGrid2").Children.Single().Name);
    }

    [Fact]
    public void Keys_take_a_card_up_lead_it_from_place_to_place_and_put_it_down()
    {
        Keys("Down Down");
        string card = App.Input.Chosen!.Name;
        Assert.Same(Shown("Grid"), App.Input.Chosen.Parent);
        Keys("Enter Right");
        string place = App.Input.Chosen!.Name;
        // With a card in hand, Escape gives it back to the shelf and does not leave the page.
        Keys("Escape");
        Assert.Equal((typeof(EditTeamScreen), Shown("Grid")), (Page, Shown(card).Parent));

        Keys("Enter Right Enter");
        Assert.Equal("slot_bg_2", place);
        Assert.Equal(card, Shown(place)["SlotGrid2"].Children.Single().Name);
    }

    /// <summary>Otherwise the next drag would take another robot than the one that was there.</summary>
    [Fact]
    public void On_the_shelf_a_swap_moves_no_other_card()
    {
        Own(eRobotCardName.khan);
        Own(eRobotCardName.redsun);
        Open(typeof(LandingScreen));
        Open(typeof(EditTeamScreen));
        string[] cards = Cards();
        Drag("razor", "slot_bg_1");
        Run(60);
        // The card that is pushed out takes the very position of the one that came in, so one
        // entry differs and the rest keep their order.
        cards[Array.IndexOf(cards, "razor")] = "hazmat";
        Assert.Equal(cards, Cards());

        Drag("razor", Shelf);
        Run(60);
        Assert.Equal([.. cards[..^2], "razor", .. cards[^2..]], Cards());         // before the way to the shop

        // Sorted by position from left to right, because that is the order a player sees.
        static string[] Cards() => [.. Shown("Grid").Children.OrderBy(card => card.Position.X).Select(card => card.Name)];
    }

    [Fact]
    public void Only_one_card_is_moved_at_a_time()
    {
        Drag("razor", "slot_bg_1");
        // Set by hand as if a card were still under way; the second drag must then change nothing,
        // and bubbles stays in its own place.
        UIDragDropItemCard.isBusy = true;
        Drag("bubbles", "slot_bg_1");
        Assert.Equal(["razor", "bubbles"], new[] { "SlotGrid1", "SlotGrid2" }.Select(grid => Shown(grid).Children.Single().Name));
    }

    [Fact]
    public void The_visitors_book_gives_its_robot_once_and_the_card_lies_on_the_shelf_at_once()
    {
        // An unsaved change, made first to show that the new card on the shelf does not reset the
        // places.
        Drag("razor", "slot_bg_1");
        Press("loginbtn");
        Assert.True(Shown("Grid").Search("duhh") != null);
        Assert.Equal("razor", Shown("SlotGrid1").Children.Single().Name);
        // The button has already handed the robot over, so a second signal must leave the count at
        // 1.
        VisitorsBook.Signed.Send();
        Assert.Equal(1, eRobotCardName.duhh.Copies);
    }

    [Fact]
    public void That_robot_and_the_word_that_it_has_come_are_saved_as_one()
    {
        VisitorsBook.IsSigned = true;
        // Finishes writes that are still waiting, so that a later difference in the file comes
        // from the signal alone.
        Prefs.CatchUp();
        string before = Save(), during = "";
        // Reads the file in the middle of the handling. Had the robot been written on its own by
        // then, a crash at this point would leave one without the other.
        Achievement.Updated.Listeners += _ => during = Save();
        VisitorsBook.Signed.Send();
        Assert.Equal(before, during);
        Prefs.CatchUp();
        Assert.NotEqual(before, Save());

        string Save() => File.ReadAllText(Path.Combine(Host.Folder, "settings.txt"));
    }

    /// <summary>
    /// Needs the editor on the page and returns to it. A full team outlasts this trip, while one
    /// with an empty place falls back to the saved team.
    /// </summary>
    void LookAt(string card)
    {
        Press(card);
        Assert.Equal(typeof(UpgradeCardScreen), Page);
        Menu.PopScreen();
    }
}
