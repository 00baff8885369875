/*
 * Puts support cards into the boost screen's places and checks which of them end up in the saved
 * boosts. The constructor sets a team and owns one copy of four cards, one of them for razor,
 * which is outside that team. Places open with the career tier, and the back button stores what
 * stands in them.
 */
using static Clankdown.Rules.eSupportCardID;

namespace Clankdown.Tests;

public sealed class OverclockTests : CardTest
{
    public OverclockTests()
    {
        Team(eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface);
        Own(eRobotCardName.razor);
        foreach (eSupportCardID card in (eSupportCardID[])[hazmat_HealthCard, bubbles_DamageCard, common_HealthCard1, razor_HealthCard])
            Saved.Game.IncreaseSupportCardByValue(card, 1);
    }

    static string Boosted => string.Join(' ', Saved.Game.Boosts);

    /// <summary>
    /// Place 1 is open at Tier1, place 2 is closed at Tier2 but open at Tier3, and place 3 is open
    /// at Tier4. In the last row the second card is dropped on the first one and pushes it out, so
    /// bubbles_DamageCard alone is stored.
    /// </summary>
    [Theory]
    [InlineData(eTiers.Tier1, "hazmat_HealthCard>1", "hazmat_HealthCard")]
    [InlineData(eTiers.Tier2, "hazmat_HealthCard>2", "")]                                        // still locked
    [InlineData(eTiers.Tier3, "hazmat_HealthCard>2 common_HealthCard1>1", "common_HealthCard1 hazmat_HealthCard")]
    [InlineData(eTiers.Tier4, "hazmat_HealthCard>3 bubbles_DamageCard>3", "bubbles_DamageCard")]
    public void Cards_in_open_places_count_twice(eTiers unlocked, string drags, string boosted)
    {
        Career.Reached = new((int)unlocked, 0);
        Open(typeof(BoostSupportCardScreen));
        Assert.Equal("bubbles_DamageCard common_HealthCard1 hazmat_HealthCard",
            string.Join(' ', Shown("Grid").All<SupportCardHandler>().Select(card => card.Node.Name).Order()));      // none for robots outside the team
        foreach (string drag in drags.Split(' '))
            Drag(drag.Split('>')[0], "slot_bg_" + drag.Split('>')[1]);
        Press("button_back");
        Assert.Equal(boosted, Boosted);
        App.Forget<PlayerGameData>();                                  // the game closes and starts again
        Assert.Equal(boosted, Boosted);
    }

    [Fact]
    public void The_choice_survives_a_fight()
    {
        Saved.Game.Boosts = [hazmat_HealthCard, common_HealthCard1];
        Open();                                                             // each fight is followed by a new menu
        Assert.Equal("hazmat_HealthCard common_HealthCard1", Boosted);
    }

    [Fact]
    public void A_card_for_a_robot_that_has_left_the_team_comes_out_and_the_rest_stays()
    {
        Saved.Game.Boosts = [hazmat_HealthCard, common_HealthCard1];
        // The boosts were chosen for the old team, so hazmat's card has lost its robot when the
        // screen opens.
        Team(eRobotCardName.razor, eRobotCardName.bubbles, eRobotCardName.ghostface);
        Open(typeof(BoostSupportCardScreen));
        // The common card stood second and moves up into the place that has become free.
        Assert.Equal("common_HealthCard1", Shown("SlotGrid1").Children.Single().Name);
        Press("button_back");
        // A second visit without a change must store the same choice again and lose nothing.
        Open(typeof(BoostSupportCardScreen));
        Press("button_back");
        Assert.Equal("common_HealthCard1", Boosted);
    }
}
