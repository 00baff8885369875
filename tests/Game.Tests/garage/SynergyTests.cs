
/*
 * Tests the screen that builds a team around one robot: a toggle picks the place that stays, and a
 * row of the list brings that robot's partners into the other two. The choice is a preview until
 * the use button, or the question on leaving, stores it. Further tests follow the way from the
 * workbench to missing robots and check the price of a whole pack. Slots and HealthOfThird read
 * the preview from the screen, while the saved team is read from Saved.Game.
 */
namespace Clankdown.Tests;

public sealed class SynergyTests : CardTest
{
    public SynergyTests()
    {
        Team(eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface);
    }

    /// <summary>
    /// Single throws if a place is empty or holds two cards, so a broken swap fails here too.
    /// </summary>
    static string Slots => string.Join(' ', Enumerable.Range(1, 3).Select(place => Shown($"SlotGrid{place}").Children.Single().Name));

    static int HealthOfThird => Shown("SlotGrid3").Children.Single().Own<RobotCardHandler>().m_HealthTxt;

    [Theory]
    [InlineData(true, "hazmat bubbles razor")]
    [InlineData(false, "hazmat bubbles ghostface")]        // who lacks one is offered the pack, and the team stays
    public void A_pair_steps_into_the_two_other_places(bool ownsAll, string team)
    {
        List<string> equipped = [];
        QuestTarget.RobotsEquipped.Listeners += (first, second, third) => equipped.Add($"{first} {second} {third}");
        if (ownsAll)
            Own(eRobotCardName.razor);
        Open(typeof(SynergyEditTeam));
        // Keeps place 2 with bubbles. The pair is hazmat, who already stands first, and razor, who
        // takes ghostface's place.
        Press("synergy_toggle_2");
        Run(5);
        PressRow(Synergy);
        // The preview shows razor even to a player who does not own it; ownership counts at the
        // use button.
        Assert.Equal("hazmat bubbles razor", Slots);

        Press("use_button");
        Assert.Equal(ownsAll ? typeof(LandingScreen) : typeof(SynergyEditTeam), Page);
        Assert.Equal((team, !ownsAll), (string.Join(' ', Saved.Game.m_PlayerRobotTeam), PopUpController.IsOpen));
        Assert.Equal(ownsAll ? [team] : [], equipped);
        // A new fight works its synergy out from the saved team, so this shows what the choice is
        // worth in play.
        Assert.Equal(ownsAll ? Synergy : ePassiveSkills.None, new PlainFight().Players.Synergy);
    }

    [Fact]
    public void Starting_over_and_leaving_keep_the_old_team_and_only_a_new_one_is_asked_about()
    {
        Own(eRobotCardName.razor);
        Open(typeof(SynergyEditTeam));
        // Has to be read while ghostface still stands third, as the label tells the difference to
        // the old team.
        int health = HealthOfThird;
        Press(Shown("SlotGrid1").Children[0]);      // the card does what the button below it does
        Run(5);
        PressRow(Synergy);
        Assert.Equal("hazmat bubbles razor", Slots);
        // The format writes the sign in both directions: from 300 to 320 gives +20, from 320 to
        // 300 gives -20, and no difference +0.
        Assert.EndsWith($"{HealthOfThird - health:+0;-0}[-]", Shown("against_team").Own<Label>().Text);       // who is exchanged for a friend may have been stronger
        Press("button_back");
        Run(40);
        Press("Right_Btn");                                // no, not yet
        Assert.Equal((typeof(SynergyEditTeam), "hazmat bubbles razor"), (Page, Slots));
        Run(40);

        // After this the places equal the saved team, so the back button leaves at once without
        // asking.
        Press("reset_button");
        Assert.Equal("hazmat bubbles ghostface", Slots);
        Press("button_back");
        Assert.Equal((typeof(LandingScreen), "hazmat bubbles ghostface"), (Page, string.Join(' ', Saved.Game.m_PlayerRobotTeam)));
    }

    /// <summary>On the first visit, the guide explains the pairs.</summary>
    [Fact]
    public void Whoever_wants_none_of_the_pairs_can_leave()
    {
        // Makes this a first visit, on which the back button has to work although no pair was
        // chosen.
        Explained.TeamEditor = false;
        Open(typeof(SynergyEditTeam));
        Press("synergy_toggle_2");
        Run(5);
        Press("button_back");
        Assert.Equal(typeof(LandingScreen), Page);
    }

    [Fact]
    public void The_workbench_leads_to_a_robots_friends_and_from_there_to_those_that_are_missing()
    {
        Own(eRobotCardName.hazmat, eRobotCardName.bubbles);
        Open(typeof(UpgradeCardScreen), eRobotCardName.hazmat);
        Press("synergy_button");
        Run(40);
        Node pack = Shown($"{Synergy}");
        Assert.Equal(["hazmat", "bubbles", "razor"], Enumerable.Range(0, 3).Select(i => pack[$"robot_{i}"].Children.Single().Name));
        // An owned robot keeps the player on this page; the missing razor then leads to the
        // showcase.
        Press(pack["bubbles"]);
        Assert.Equal(typeof(OwnRobotSynergyScreen), Page);
        Press(pack["razor"]);
        Assert.Equal(typeof(ShowCaseScreen), Page);
    }

    /// <summary>Each robot's price is cut before they are summed up, then the pack's own discount comes off.</summary>
    [Theory]
    [InlineData(100, 200, 300, 25, "< [ffffff]450[-]", "< [ffffff]600[-]")]
    [InlineData(99, 101, 0, 0, null, null)]                // one cannot be had for digi points
    public void A_pack_costs_what_its_robots_cost_together(int first, int second, int third, int percent, string? price, string? before)
    {
        const ePassiveSkills Other = ePassiveSkills.PassiveSkill_4;        // the player has none of its robots
        ShopData shop = ShopData.Instance;
        ShopData.ShopItemData[] robots = [.. Other.Info!.robotList.Select(robot => ShopData.Find(robot)!)];
        // The shop's entries are changed in place, and the card and the till below both reckon
        // with them. The third robot's gold price of 0 adds nothing to the sum.
        foreach ((ShopData.ShopItemData robot, int gold, int digi) in robots.Zip([99, 101, 0], [first, second, third]))
        {
            (robot.FullDigiPrice, robot.DigiDiscount) = (digi, 0);
            (robot.FullGoldPrice, robot.GoldDiscount) = (gold, 10);
        }
        ShopData.ShopItemData pack = ShopData.Find(Other)!;
        (pack.DigiDiscount, pack.GoldDiscount) = (percent, 0);

        SynergyPackHandler card = CardMaker.SynergyPack(Other, null, RobotFace.Plain, isForSale: true)!;
        // 99 and 101 less 10 percent are 89.1 and 90.9, cut to 89 and 90, together 179. Cutting
        // the sum of 200 instead would give 180.
        Assert.Equal("$ 179", card.pack_price!.Text);
        // One robot with a digi price of 0 takes the whole digi offer away, as in the second row.
        // In the first, 100, 200 and 300 make 600, and 25 percent off leaves 450.
        Assert.Equal(price != null, card.digi_details!.On);
        Assert.Equal(price != null, Price.Together(pack, robots).Digi.ToPay > 0);       // what the till takes
        if (price != null)
            Assert.Equal((price, before, "25%\nOFF"), (card.digi_price!.Text, card.digi_actual_price_value!.Text, card.digi_batch_value!.Text));
    }

    void PressRow(ePassiveSkills synergy)
    {
        Press(Shown($"{synergy}")["robot_collider"]);
        // Callers read the places right afterwards, so the cards must have arrived within these
        // steps.
        Run(40);
    }
}
