namespace Clankdown.Tests;

public sealed class DailyRewardTests : GameTest
{
    const string Rows = """
        day,type,value,among,grade,kind
        1,DigiPoint,200,,,
        2,RobotCard,None,unowned,gold,
        3,SupportCard,None,owned,any,Damage
        4,Buff,DIMINISHER,,,
        5,Sunshine,1,,,
        """;

    readonly DailyCalendar _calendar;

    public DailyRewardTests()
    {
        ExpectedErrors.Add("content/tables/daily_rewards.csv:6: type: \"Sunshine\"");
        Table("../tables/daily_rewards.csv", Rows.ReplaceLineEndings("\n"));
        Start();
        _calendar = new();
    }

    [Fact]
    public void After_the_last_row_the_first_comes_again() =>
        Assert.Equal([1, 4, 1, 2], new[] { 1, 4, 5, 30 }.Select(day => _calendar[day].m_iDay));

    [Theory]
    [InlineData(30, 0, 30)]
    [InlineData(30, 23, 30)]
    [InlineData(30, 24, 60)]
    [InlineData(30, 53, 60)]
    [InlineData(30, 54, 90)]
    [InlineData(31, 0, 31)]
    [InlineData(31, 25, 62)]
    public void The_last_row_is_the_large_reward_and_moves_on_shortly_before_it_is_reached(int rows, int collected, int expected)
    {
        while (_calendar.m_lRewards.Count < rows)
            _calendar.m_lRewards.Add(new());
        DailyCalendar.iTotalRewardsCollected = collected;
        Assert.Equal(expected, _calendar.GetNextRewardMilestone());
    }

    [Theory]
    [InlineData("", "2024-03-07", false)]
    [InlineData("2024-3-7", "2024-03-07", true)]
    [InlineData("2024-3-7", "2024-03-08", false)]
    [InlineData("2024-3-7", "2024-02-29", true)]           // a calendar that was turned back brings nothing twice
    public void A_day_pays_once(string last, string today, bool isCollected)
    {
        DailyCalendar.sLastRewardCollectedDate = last;
        Assert.True(DailyCalendar.TryDate(today, out DateOnly date));
        Assert.Equal(isCollected, DailyCalendar.IsCollected(date));
    }

    [Fact]
    public void A_calendar_that_ran_a_year_ahead_bars_no_day_once_it_is_put_right()
    {
        DateOnly today = new(2024, 3, 7);
        DailyCalendar.Remember(today.AddYears(1));
        DailyCalendar.PutRight(today);
        Assert.True(DailyCalendar.IsCollected(today));
        Assert.False(DailyCalendar.IsCollected(today.AddDays(1)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("2024-13-1")]
    [InlineData("2024-1")]
    public void Invalid_date_is_rejected(string reply) => Assert.False(DailyCalendar.TryDate(reply, out _));

    [Theory]
    [InlineData(1, 200)]
    [InlineData(2, 400)]
    public void A_reel_doubles_the_reward(int times, int paid)
    {
        int before = Saved.Wallet.DigiPoint;
        DailyCalendar.Take(_calendar[1], times, new DateOnly(2024, 3, 7));
        Assert.Equal(before + paid, Saved.Wallet.DigiPoint);
    }

    [Fact]
    public void A_row_without_a_name_finds_its_robot()
    {
        Reward robot = _calendar[2], card = _calendar[3];
        _calendar.updateRewardData(robot);
        _calendar.updateRewardData(card);
        Assert.Contains(robot.Gift.Robot, RobotCatalogue.Instance.Of(eRobotCardTypes.gold).Except(Saved.Game.OwnedRobotCardNameList));
        Assert.Contains(card.Gift.Robot, Saved.Game.OwnedRobotCardNameList);
        Assert.Equal($"{card.Gift.Robot}_DamageCard", $"{card.Gift.SupportCard}");
    }

    [Fact]
    public void Whoever_closes_the_game_to_draw_again_finds_the_same_card() => Assert.Single(DrawAgainAndAgain(() =>
    {
        DailyCalendar calendar = new();
        calendar.updateRewardData(calendar[2]);
        calendar.updateRewardData(calendar[3]);
        return $"{calendar[2].Gift.Robot} {calendar[3].Gift.SupportCard}";
    }));
}
