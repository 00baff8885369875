namespace Clankdown.Tests;

/// <summary>The tile of the exhibition in the menu, after the free fight of the day.</summary>
public sealed class ExhibitionTileTests : ShopTest
{
    const int Today = 20_000, StepsOfReel = 8 * 60;

    [Fact]
    public void What_the_next_fight_is_said_to_cost_is_what_it_costs()
    {
        using RawServer services = Serve();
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
        using RawServer services = Serve();
        Globals.WatchCounter = 9;
        Press("MainButton");
        Press("WatchAdButton");
        Run(StepsOfReel + 60);
        Assert.Equal((eGameModes.EXHIBITION, 0, Rich), (Globals.CurrentGameMode, Globals.WatchCounter, Purse.GoldPoint));
    }

    /// <summary>The new day brings a fight of its own, which is free anyway.</summary>
    [Fact]
    public void Reels_that_were_seen_as_the_day_ended_pay_for_the_next_day_s_second_fight()
    {
        Globals.WatchCounter = 9;
        using (Serve(milliseconds: -2000))          // our day is five seconds longer, and a reel longer than what is left
        {
            Press("MainButton");
            Press("WatchAdButton");
        }
        Run(StepsOfReel + 60);

        using RawServer services = Serve();
        Exhibitions.SetupExhibition(Exhibition.ExhibitionState.Fight);
        Exhibitions.currentExhibition!.SetExhibitionInTransist();
        Exhibitions.currentExhibition.SetExhibitionUnderClaim();
        App.Top.All<DailyExhibitionQuestItem>().Single().UpdateDailyExhibitionQuest();      // as the menu does after a fight
        Press("ClaimButton");
        Run(60);
        Press("MainButton");
        Press("PaidFightButton");
        Assert.Equal((eGameModes.EXHIBITION, 0, Rich), (Globals.CurrentGameMode, Globals.WatchCounter, Purse.GoldPoint));
    }

    [Fact]
    public void An_exhibition_inherits_neither_lessons_nor_synergies_from_the_career()
    {
        using RawServer services = Serve();
        StatsData stats = StatsData.Instance;
        Globals.m_IsFirstFight = stats.m_IsPlayerTeamSynergised = stats.m_IsOppTeamSynergised = true;
        Exhibitions.SetupExhibition(Exhibition.ExhibitionState.Fight);
        Press("MainButton");
        Assert.Equal((eGameModes.EXHIBITION, false, false, false),
            (Globals.CurrentGameMode, Globals.m_IsFirstFight, stats.m_IsPlayerTeamSynergised, stats.m_IsOppTeamSynergised));
    }

    /// <summary>Prizes and presents are not.</summary>
    [Theory]
    [InlineData(eRobotCardName.khan, true)]
    [InlineData(eRobotCardName.tyrant, false)]
    public void A_borrowed_robot_is_offered_if_the_shop_has_it(eRobotCardName borrowed, bool isOffered)
    {
        Exhibitions.currentExhibition = new(1, borrowed, eRobotCardName.bubbles, 0.7f, eTiers.Tier5, 500, 5, Exhibition.ExhibitionState.Claim);
        Globals.ExhibitionOfferProbability = 100;
        Assert.Equal(isOffered, Exhibitions.IsSpecialDiscountAvailable());
    }

    [Theory]
    [InlineData(eFightEndStatus.FIGHT_COMPLETED, 0, 5)]
    [InlineData(eFightEndStatus.FIGHT_LOSE, 3, 2)]
    public void The_next_offer_waits_for_some_fights(eFightEndStatus end, int wait, int waitLater)
    {
        Exhibitions.currentExhibition = new(1, eRobotCardName.khan, eRobotCardName.bubbles, 0.7f, eTiers.Tier5, 500, 5, Exhibition.ExhibitionState.Claim);
        GameVariableAPI.jsonSchema = null;                  // else the services set what follows when the menu opens
        (Exhibitions.coolDownCount, Globals.ExhibitionOfferProbability, Globals.ExhibitionFightDelay) = (wait, 100, 5);
        (Globals.CurrentGameMode, Globals.m_eFightEndStatus, Globals.MenuScreenToShow) = (eGameModes.EXHIBITION, end, MenuScreenNames.LANDING_SCREEN);
        Open();
        Assert.Equal((waitLater, waitLater > wait), (Exhibitions.coolDownCount, PopUpController.Instance.bIsOnScreen));
    }

    /// <summary>The price grows from works to works.</summary>
    [Fact]
    public void A_further_fight_costs_what_the_player_is_told()
    {
        Saved.m_UnlockedTier = 8;
        GameVariableAPI.jsonSchema = new(new Dictionary<string, object?> { ["gameVariables"] = new Dictionary<string, object?> { ["des_works_growth"] = "0.5" } });
        Exhibitions.Node.Destroy();                         // the next one reads it
        using RawServer services = Serve();
        int price = Exhibitions.PreponePrice;
        Assert.InRange(price, Exhibitions.preponeCost + 1, Rich);
        Assert.True(Exhibitions.PreponeExhibition());
        Assert.Equal(price, Rich - Purse.GoldPoint);
    }

    [Fact]
    public void At_the_end_of_a_day_nothing_is_sold_for_it_and_a_fight_that_was_begun_goes_on()
    {
        using RawServer services = Serve(milliseconds: -4500);      // our day is five seconds longer: half a second is left
        Press("MainButton");
        Press("PaidFightButton");
        Assert.Equal((0, Rich), (ServerTimer.Instance.TimeRemaining, Purse.GoldPoint));

        using RawServer late = Serve();
        Exhibitions.SetupExhibition(Exhibition.ExhibitionState.Fight);
        Press("MainButton");
        Assert.True(Exhibitions.currentExhibition!.IsInTransit);    // on the way to the ring
    }

    static DailyExhibitionSystem Exhibitions => DailyExhibitionSystem.instance;

    RawServer Serve(int milliseconds = 3_600_000)
    {
        RawServer services = new(_ => RawServer.Good($$$"""{"status":"ok","timerData":{"timeId":{{{Today}}},"timeRemaining":{{{milliseconds}}}}}"""));
        LocalServices.Address = services.Address;
        ProjectManager.Destroy();                           // reads the addresses again
        ServerTimer.Instance.GetCurrentTimerDetails();
        Await(() => ServerTimer.Instance.TimeRemaining > 0 || Ask());      // the answer is here
        Exhibitions.SetupExhibition(Exhibition.ExhibitionState.ReadyForPrepone);
        Run(60);
        return services;

        static bool Ask()       // the first question may still have gone to the services of before
        {
            ServerTimer.Instance.GetCurrentTimerDetails();
            return false;
        }
    }
}
