/*
 * Tests the life of the daily exhibition: how it is set up, saved, carried over the end of a day,
 * paid and followed by the next one. Open restarts the game on the same or a later day, while
 * Sleep moves the date under a running game. The tests put Current into a state by hand, let time
 * pass in one of these two ways and then compare state, purse and stored text.
 */
using static Clankdown.Rules.Exhibition.ExhibitionState;

namespace Clankdown.Tests;

/// <summary>The exhibition of the day.</summary>
public sealed class ExhibitionTests : GameTest
{
    public ExhibitionTests()
    {
        Table("../scenes/Start.xml", "<scene/>");
        // Four more robots can be lent, so that two others are left when yesterday's pair is
        // barred.
        Table("../tables/prices.csv", SmallTables.Prices + string.Concat(
            new[] { "kawaii", "hazmat", "bubbles", "ghostface" }.Select(robot => $"\nROBOT_CARD,{robot},1,520,0,Yes,0,0")));
    }

    /// <summary>
    /// Looked up at each use, so that after a restart or a new setup the tests see the exhibition
    /// of that moment.
    /// </summary>
    static DailyExhibitionSystem Exhibitions => DailyExhibitionSystem.instance;
    static Exhibition Current => Exhibitions.currentExhibition!;

    /// <summary>A fight that was fought is paid even when the day is over; one that was not is over with it.</summary>
    [Theory]
    [InlineData(Fight, true, 0, Fight, false)]
    [InlineData(Fight, true, 1, Completed, false)]
    [InlineData(ReadyForPrepone, true, 1, Completed, false)]
    [InlineData(Intransit, true, 0, Fight, false)]
    [InlineData(Intransit, true, 1, Completed, false)]
    [InlineData(Intransit, false, 1, Intransit, false)]
    [InlineData(Claim, true, 0, Claim, false)]
    [InlineData(Claim, true, 1, Completed, true)]
    [InlineData(Claim, false, 1, Completed, true)]
    public void Unfinished_exhibition_goes_on_until_its_day_ends(
        Exhibition.ExhibitionState left, bool closes, int days, Exhibition.ExhibitionState state, bool isPaid)
    {
        Open();
        Assert.Equal((Fight, GameDate.Day), (Current.State, Current.TimerId));
        Current.State = left;
        (int reward, int before) = (Current.Reward, Saved.Wallet.DigiPoint);

        // The two ways differ: an exhibition left in Intransit becomes Completed if the game is
        // opened a day later, but stays Intransit if the game was running as the day ended.
        if (closes)
            Open(days);
        else
            Sleep(days);
        Assert.Equal((state, isPaid ? reward : 0), (Current.State, Saved.Wallet.DigiPoint - before));
        // Asked only in the rows that were paid, where a second claim must give nothing.
        Assert.False(isPaid && Exhibitions.ClaimReward());

        Exhibitions.CheckForInTransistExpiry();             // after the fight that ran when the day ended
        // After this check even the exhibition that was still Intransit is over, while one of the
        // same day never is.
        Assert.Equal(days > 0, Current.IsOver);
    }

    [Fact]
    public void A_new_day_brings_a_free_fight()
    {
        Open();
        Current.State = ReadyForPrepone;
        Open(days: 1);
        Assert.True(Current.IsOver);
        // Opening on a new day only ends the old exhibition here; SetupNext brings the one with
        // the new day's TimerId.
        Exhibitions.SetupNext();
        Assert.Equal((Fight, GameDate.Day), (Current.State, Current.TimerId));
    }

    [Fact]
    public void The_best_robots_are_lent_first()
    {
        Open();
        List<eRobotCardTypes> free = [.. ShopData.Instance.Of(eProductCategory.ROBOT_CARD).Select(robot => Grade(robot.Robot)).OrderDescending()];
        // Grades are compared and not names, since robots of one grade may stand in for each
        // other. The player gets the higher of the two.
        Assert.Equal(free[..2], new[] { Current.player, Current.opponent }.Select(Grade));
        // If all grades were the same, any choice would pass the line above.
        Assert.NotEqual(free[0], free[^1]);

        static eRobotCardTypes Grade(eRobotCardName robot) => robot.Info.cardType;
    }

    [Fact]
    public void Whoever_comes_back_finds_the_same_exhibition()
    {
        Open();
        string before = Prefs.GetText($"Exhibition_{Current.TimerId}");
        Open();
        // Writes back what was loaded, so a field lost or changed on the way would alter the text.
        Current.SaveToPrefs();
        Assert.Equal(before, Prefs.GetText($"Exhibition_{Current.TimerId}"));
    }

    [Fact]
    public void Each_field_of_a_saved_exhibition_comes_back_into_its_own_place()
    {
        // The fields that are checked hold different numbers, so two that changed places would
        // show: 6 is the player's robot, 9 the opponent's, 150 the reward and 4 the arena.
        Prefs.Set("Exhibition_20000", "20000!!!1!!!6!!!9!!!0.7!!!2!!!150!!!0!!!4");
        Restart();
        Exhibition exhibition = Exhibition.GetExhibition(20000)!;
        Assert.Equal((20000, Exhibition.ExhibitionState.Fight, (eRobotCardName)6, (eRobotCardName)9), (exhibition.TimerId, exhibition.State, exhibition.player, exhibition.opponent));
        Assert.Equal((150, (eArena)4), (exhibition.Reward, exhibition.arena));
        ExhibitionFight fight = new(exhibition, isFromCareer: false);
        Assert.Equal((exhibition.player, exhibition.opponent), (fight.Players[0].m_eRobotName, fight.Rivals[0].m_eRobotName));
    }

    [Fact]
    public void Exhibition_never_lends_the_same_robots_two_days_in_a_row()
    {
        Open();
        eRobotCardName[] yesterday = [Current.player, Current.opponent];
        Current.State = Claim;
        Assert.True(Exhibitions.ClaimReward());
        Open(days: 1);
        Assert.DoesNotContain(Current.player, yesterday);
        Assert.DoesNotContain(Current.opponent, yesterday);
    }

    /// <summary>The game can end after it has paid and before the next one is found.</summary>
    [Fact]
    public void Only_the_first_exhibition_of_a_day_is_free()
    {
        Open();
        Current.State = Claim;
        Assert.True(Exhibitions.ClaimReward());
        // Same day, but the free fight is spent: the next exhibition waits in ReadyForPrepone
        // instead of Fight.
        Open();
        Assert.Equal(ReadyForPrepone, Current.State);
    }

    [Fact]
    public void Every_further_fight_of_a_day_costs_more_until_the_game_is_opened_again()
    {
        Open();
        Wallet purse = Saved.Wallet;
        // Enough for two fights: 11 - 5 leaves 6, 6 - 6 leaves 0, and the third, at 7, is refused.
        purse.GoldPoint = 5 + 6;
        List<int> gold = [];
        for (int i = 0; i < 3; i++)
        {
            Exhibitions.playedRobotList.Clear();
            Exhibitions.SetupExhibition(ReadyForPrepone);
            Assert.Equal(i < 2, Exhibitions.PreponeExhibition());
            gold.Add(purse.GoldPoint);
        }
        DailyExhibitionSystem.instance.IsNextFree = true;
        Assert.True(Exhibitions.PreponeExhibition());
        Assert.Equal([6, 0, 0], gold);
        // Neither the refused fight nor the free one has raised the cost, which is still 7.
        Assert.Equal((7, 0), (Exhibitions.preponeCost, purse.GoldPoint));

        Open();
        Assert.Equal(5, Exhibitions.preponeCost);
    }

    /// <summary>Opens the game, so many days after the first time.</summary>
    void Open(int days = 0)
    {
        // The date moves between Restart and Start, so the game already starts on the later day.
        // The robots are put on sale again before the exhibition system is read.
        Restart();
        Sleep(days);
        Start();
        ShopData.Instance.Of(eProductCategory.ROBOT_CARD).ForEach(robot => robot.IsOnSale = true);
        _ = DailyExhibitionSystem.instance;
        Run(2);
    }

    void Sleep(int days)
    {
        // Wraps the clock in use, so one shift adds to another. Only the date moves; timestamps
        // still come from the clock inside. The step lets a running game meet the new date.
        Clock.Wall = new MovedDate(Clock.Wall, TimeSpan.FromDays(days));
        Run(1);
    }
}
