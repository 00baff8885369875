/*
 * Presses the buttons of the exhibition's tile and checks what a further fight costs, in gold or
 * in reels watched, and when the shop offers the borrowed robot afterwards. Most tests begin with
 * OfferNext, which puts the exhibition into ReadyForPrepone and lets the menu run on. From there
 * MainButton leads to the choice between PaidFightButton and WatchAdButton. The results are read
 * from Fights.Chosen, ReelsSeen and the purse, whose gold starts at Rich.
 */
namespace Clankdown.Tests;

/// <summary>The tile of the exhibition in the menu, after the free fight of the day.</summary>
public sealed class ExhibitionTileTests : ShopTest
{
    const int StepsOfReel = 8 * 60;

    /// <summary>
    /// The offers below need khan on sale; tyrant is left as the shop has it.
    /// </summary>
    public ExhibitionTileTests() => ShopData.Find("khan")!.IsOnSale = true;

    [Fact]
    public void What_the_next_fight_is_said_to_cost_is_what_it_costs()
    {
        OfferNext();
        // Set after the offer already stands, so both the label and the charge have to follow the
        // present cost.
        Exhibitions.preponeCost = 30;                       // stored at another price, by another day's variables
        Press("MainButton");
        Assert.EndsWith("$ 30", Shown("FightBtnText").Own<Label>().Text);
        Press("PaidFightButton");
        Assert.Equal(Rich - 30, Purse.GoldPoint);
    }

    /// <summary>Fewer are asked for than when the player began to watch.</summary>
    [Fact]
    public void A_player_who_has_seen_more_reels_than_needed_fights_after_the_next()
    {
        OfferNext();
        // More than the fight asks for. One further reel starts it, and the count goes back to 0
        // instead of keeping the rest.
        DailyExhibitionSystem.ReelsSeen = 9;
        Press("MainButton");
        Press("WatchAdButton");
        Run(StepsOfReel + 60);
        Assert.Equal((true, 0, Rich), (Fights.Chosen is ExhibitionFight, DailyExhibitionSystem.ReelsSeen, Purse.GoldPoint));
    }

    [Fact]
    public void After_the_last_reel_of_the_day_the_button_is_grey_and_the_tile_says_why()
    {
        OfferNext();
        ReelPlace reels = ReelPlace.All.Single(place => place.Name == Reels.Exhibition);
        // Counts reels with an empty payment until the place closes, so the test need not know the
        // day's limit.
        while (reels.IsOpen)
            reels.CountAndPay(() => { });
        Press("MainButton");
        Assert.False(Shown("WatchAdButton").Own<Button>().Enabled);
        Assert.Equal(Texts.Of("ui_reels_tomorrow"), Shown("WatchDescription").Own<Label>().Text);
    }

    /// <summary>The new day brings a fight of its own, which is free anyway.</summary>
    [Fact]
    public void Reels_that_were_seen_as_the_day_ended_pay_for_the_next_day_s_second_fight()
    {
        DailyExhibitionSystem.ReelsSeen = 9;
        OfferNext();
        Press("MainButton");
        Press("WatchAdButton");
        // The date changes while the reel is still running, so it ends on the new day.
        Clock.Wall = new MovedDate(Clock.Wall, TimeSpan.FromDays(1));
        Run(StepsOfReel + 60);

        // Takes the new day's free fight through its states without fighting it, so that the claim
        // below leads on to the paid one.
        Exhibitions.SetupExhibition(Exhibition.ExhibitionState.Fight);
        Exhibitions.currentExhibition!.SetExhibitionInTransist();
        Exhibitions.currentExhibition.SetExhibitionUnderClaim();
        App.Top.All<DailyExhibitionQuestItem>().Single().UpdateDailyExhibitionQuest();      // as the menu does after a fight
        Press("ClaimButton");
        Run(60);
        Press("MainButton");
        // The button for gold is pressed, yet the reels pay: the gold stays at Rich and the count
        // falls to 0.
        Press("PaidFightButton");
        Assert.Equal((true, 0, Rich), (Fights.Chosen is ExhibitionFight, DailyExhibitionSystem.ReelsSeen, Purse.GoldPoint));
    }

    [Fact]
    public void An_exhibition_does_not_inherit_synergies_from_the_career()
    {
        OfferNext();
        Saved.Game.m_PlayerRobotTeam = [.. ePassiveSkills.PassiveSkill_17.Info!.robotList];
        // The player is given a card of each robot in the team.
        Array.ForEach(Saved.Game.m_PlayerRobotTeam, robot => Saved.Game.IncreaseRobotCardByValue(robot, 1));
        Fights.Chosen = SampleFights.Lesson(1, Saved.Game.Team, [.. ePassiveSkills.PassiveSkill_1.Info!.robotList.Select(robot => new RivalRobotCardInfo(robot))]);
        // Both synergies must be there beforehand, or finding none in the exhibition would prove
        // nothing.
        Assert.Equal((ePassiveSkills.PassiveSkill_17, ePassiveSkills.PassiveSkill_1), (Fights.Chosen!.Players.Synergy, Fights.Chosen!.Rivals.Synergy));
        Exhibitions.SetupExhibition(Exhibition.ExhibitionState.Fight);
        Press("MainButton");
        Assert.Equal((true, ePassiveSkills.None, ePassiveSkills.None),
            (Fights.Chosen is ExhibitionFight, Fights.Chosen!.Players.Synergy, Fights.Chosen!.Rivals.Synergy));
    }

    /// <summary>Prizes and presents are not.</summary>
    [Theory]
    [InlineData(eRobotCardName.khan, true)]
    [InlineData(eRobotCardName.tyrant, false)]
    public void A_borrowed_robot_is_offered_if_the_shop_has_it(eRobotCardName borrowed, bool isOffered)
    {
        Exhibitions.currentExhibition = new(1, Exhibition.ExhibitionState.Claim, borrowed, eRobotCardName.bubbles, 500, eArena.dojo);
        // At 100 chance plays no part, and the answer depends on the robot alone.
        Balance.Numbers["GuestOfferChance"] = 100;
        Assert.Equal(isOffered, Exhibitions.IsSpecialDiscountAvailable());
    }

    [Theory]
    [InlineData(FightEnd.Won, 0, 5)]
    [InlineData(FightEnd.Lost, 3, 2)]
    public void The_next_offer_waits_for_some_fights(FightEnd end, int wait, int waitLater)
    {
        Exhibitions.currentExhibition = new(GameDate.Day, Exhibition.ExhibitionState.Claim, eRobotCardName.khan, eRobotCardName.bubbles, 500, eArena.dojo);
        (Exhibitions.coolDownCount, Balance.Numbers["GuestOfferChance"], Balance.Numbers["GuestOfferPause"]) = (wait, 100, 5);
        Fights.Last = new(new ExhibitionFight(Exhibitions.currentExhibition, isFromCareer: false)) { End = end };
        Open();
        Assert.False(PopUpController.IsOpen);         // over the button that collects the pay, it might be bought by mistake
        Press("ClaimButton");
        // The wait only grows when an offer was made, so waitLater > wait also tells whether the
        // pop-up must be open.
        Assert.Equal((waitLater, waitLater > wait), (Exhibitions.coolDownCount, PopUpController.IsOpen));

        for (int press = 0; press < 4; press++)             // whoever presses Enter to go on buys nothing
        {
            Key(Engine.Key.Enter);
            Run(60);
        }
        // Both rows collect the 500, after a lost fight too, and no gold is gone.
        Assert.Equal((Rich, Rich + 500), (Purse.GoldPoint, Purse.DigiPoint));      // the pay for the exhibition
    }

    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(0, Rich, "DIGI_POINTS")]
    [InlineData(Rich, Rich, "GOLD_POINTS DIGI_POINTS")]
    public void A_one_time_offer_only_asks_for_what_the_player_has(int gold, int digi, string ways)
    {
        string offered = "";
        // Listens before the offer is made and notes the ways to pay in the order of the buttons,
        // so gold comes before digi.
        PopUpController.Opened.Listeners += offer => offered = string.Join(' ', offer.Buttons.Select(button => button.PaysWith));
        Open();
        (Purse.GoldPoint, Purse.DigiPoint) = (gold, digi);
        InAppPurchase.OfferGuest(ShopData.Find("khan")!);
        Assert.Equal(ways, offered);
    }

    /// <summary>The price grows from works to works.</summary>
    [Fact]
    public void A_further_fight_costs_what_the_player_is_told()
    {
        // Set before the offer, since the price depends on how far the career has come.
        Career.Reached = new(8, 0);
        OfferNext();
        // Read before paying, as a paid fight raises the cost of the next.
        int price = Exhibitions.PreponePrice;
        // The price must lie above the plain cost, or the growth would go untested, and within
        // what the player has.
        Assert.InRange(price, Exhibitions.preponeCost + 1, Rich);
        Assert.True(Exhibitions.PreponeExhibition());
        Assert.Equal(price, Rich - Purse.GoldPoint);
    }

    static DailyExhibitionSystem Exhibitions => DailyExhibitionSystem.instance;

    /// <summary>The free fight of the day is over.</summary>
    void OfferNext()
    {
        // The steps afterwards let the menu take up the new state before a test presses its
        // buttons.
        Run(2);
        Exhibitions.SetupExhibition(Exhibition.ExhibitionState.ReadyForPrepone);
        Run(60);
    }
}
