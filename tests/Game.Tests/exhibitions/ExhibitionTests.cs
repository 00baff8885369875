using static Clankdown.Rules.Exhibition.ExhibitionState;

namespace Clankdown.Tests;

/// <summary>The exhibition of the day and the clock that it goes by, asked over a real socket.</summary>
public sealed class ExhibitionTests : GameTest
{
    const int Today = 20_000;

    readonly RawServer _services;
    string _reply = Period(Today);

    public ExhibitionTests()
    {
        _services = new(_ => RawServer.Good(_reply));
        Table("../scenes/Start.xml", "<scene/>");
        Table("../config/qn_game_info.json", """{"serverTimerUrl":"http://localhost/timer"}""");
        Table("data/shop_data/robotsdata.txt", string.Concat(
            new[] { "ronin", "kawaii", "hazmat", "bubbles", "ghostface" }
                .Select(robot => $"{robot},,1,GOLD_POINTS,520,40,com.velmora.zax.{robot},,nonconsumable,0\n")));
    }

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
        Assert.Equal((Fight, Today), (Current.State, Current.TimerId));
        Current.State = left;
        (int reward, int before) = (Current.Reward, PlayerGameData.Instance.m_Wallet.DigiPoint);

        _reply = Period(Today + days);
        if (closes)
            Open();
        else
            Ask();
        Assert.Equal((state, isPaid ? reward : 0), (Current.State, PlayerGameData.Instance.m_Wallet.DigiPoint - before));
        Assert.False(isPaid && Exhibitions.ClaimReward());

        Exhibitions.CheckForInTransistExpiry();             // after the fight that ran when the day ended
        Assert.Equal(days > 0, Current.IsOver);
    }

    /// <summary>The title asks for the date of challenges, too, and may have the answer before there are exhibitions.</summary>
    [Fact]
    public void A_new_day_brings_a_free_fight_whoever_asked_the_clock_first()
    {
        Open();
        Current.State = ReadyForPrepone;
        _reply = Period(Today + 1);
        Open(isAsked: true);
        Assert.True(Current.IsOver);
        Exhibitions.SetupNext();
        Assert.Equal((Fight, Today + 1), (Current.State, Current.TimerId));
    }

    [Fact]
    public void The_best_robots_are_lent_first()
    {
        Open();
        List<eRobotCardTypes> free = [.. ShopData.Instance.m_RobotsDataList.Select(robot => Grade(Enum.Parse<eRobotCardName>(robot.m_ItemName))).OrderDescending()];
        Assert.Equal(free[..2], new[] { Current.player, Current.opponent }.Select(Grade));
        Assert.NotEqual(free[0], free[^1]);

        static eRobotCardTypes Grade(eRobotCardName robot) => RobotCatalogue.Instance.Find(robot)!.cardType;
    }

    [Fact]
    public void Whoever_comes_back_finds_the_same_exhibition()
    {
        Open();
        string before = $"{Current}";
        Open();
        Assert.Equal(before, $"{Current}");
    }

    [Fact]
    public void Exhibition_never_lends_the_same_robots_two_days_in_a_row()
    {
        Open();
        eRobotCardName[] yesterday = [Current.player, Current.opponent];
        Current.State = Claim;
        Assert.True(Exhibitions.ClaimReward());
        _reply = Period(Today + 1);
        Open();
        Assert.DoesNotContain(Current.player, yesterday);
        Assert.DoesNotContain(Current.opponent, yesterday);
    }

    /// <summary>The game can end after it has paid and before the next one is found.</summary>
    [Fact]
    public void Only_the_first_exhibition_of_a_day_is_free()
    {
        Open();
        Current.State = Claim;
        string settings = Path.Combine(Host.Folder, "settings.txt");
        byte[] before = File.ReadAllBytes(settings);
        Assert.True(Exhibitions.ClaimReward());
        Assert.Equal(before, File.ReadAllBytes(settings + ".old"));         // money and mark came in one write
        Open();
        Assert.Equal(ReadyForPrepone, Current.State);
    }

    [Fact]
    public void Every_further_fight_of_a_day_costs_more_until_the_game_is_opened_again()
    {
        Open();
        Wallet purse = PlayerGameData.Instance.m_Wallet;
        purse.GoldPoint = 5 + 6;
        List<int> gold = [];
        for (int i = 0; i < 3; i++)
        {
            Exhibitions.playedRobotList.Clear();
            Exhibitions.SetupExhibition(ReadyForPrepone);
            Assert.Equal(i < 2, Exhibitions.PreponeExhibition());
            gold.Add(purse.GoldPoint);
        }
        Globals.bIsFreeToPlay = true;
        Assert.True(Exhibitions.PreponeExhibition());
        Assert.Equal([6, 0, 0], gold);
        Assert.Equal((7, 0), (Exhibitions.preponeCost, purse.GoldPoint));

        Open();
        Assert.Equal(5, Exhibitions.preponeCost);
    }

    [Theory]
    [InlineData("""[{"status":"ok","timerData":{"timeId":"20000","timeRemaining":"1000"}}]""", "same")]
    [InlineData("""{"status":"ok","timerData":{"timeId":20001,"timeRemaining":1000}}""", "20000 is over")]
    [InlineData("""{"status":"error","error":{"message":"closed"}}""", "closed")]
    [InlineData("""{"status":"error","error":{}}""", "Error From Server")]
    [InlineData("""{"status":"ok","timerData":{"timeId":20001,"timeRemaining":9000000000000000000}}""", "Error From Server")]
    [InlineData("""{"status":"ok","timerData":{"timeId":20001,"timeRemaining":1000,"currentDateTime":-9000000000000000000}}""", "Error From Server")]
    [InlineData("""{"status":"ok","timerData":{"timeId":20001,"timeRemaining":1000,"currentDateTime":-200000000000000}}""", "Error From Server")]
    [InlineData("""{"status":"busy"}""", "")]
    [InlineData("<html>", "Error From Server")]
    public void Each_answer_of_the_clock_is_told_once(string reply, string told)
    {
        Open();
        List<string> news = [];
        ServerTimer.OnTimerUpdateEvent += _ => news.Add("same");
        ServerTimer.OnTimerExpiredEvent += (before, _) => news.Add($"{before} is over");
        ServerTimer.OnTimerErrorEvent += (_, error) => news.Add(error);
        _reply = reply;
        Ask();
        Assert.Equal(told, string.Join(' ', news));
    }

    [Fact]
    public void Remaining_time_of_an_exhibition_counts_down_in_real_time()
    {
        Open();
        double left = ServerTimer.Instance.TimeRemaining;
        Run(60);
        Assert.Equal(left - 1000, ServerTimer.Instance.TimeRemaining, 1f);
    }

    [Theory]
    [InlineData(-4000)]        // it waits five seconds longer than the services
    [InlineData(-6000)]
    public void When_the_day_ends_the_clock_is_asked_for_the_next_one(int milliseconds)
    {
        _reply = Period(Today, milliseconds);
        Open();
        _reply = Period(Today + 1);
        Await(() => ServerTimer.Instance.CurrentTimerId == Today + 1);
        Assert.Equal(2, _services.Questions.Count);
    }

    public override void Dispose()
    {
        _services.Dispose();
        base.Dispose();
    }

    static string Period(int day, int milliseconds = 3_600_000) =>
        $$$"""{"status":"ok","timerData":{"timeId":{{{day}}},"timeRemaining":{{{milliseconds}}},"currentDateTime":1767000000000}}""";

    /// <summary>As the game opens: it asks the clock once.</summary>
    /// <param name="isAsked">Somebody else has asked it before.</param>
    void Open(bool isAsked = false)
    {
        Restart();
        LocalServices.Address = _services.Address;
        Start();
        if (isAsked)
            Hear(ServerTimer.Instance.GetCurrentTimerDetails);
        ShopData.Instance.m_RobotsDataList.ForEach(robot => robot.m_eProductStatus = true);
        Hear(DailyExhibitionSystem.Init);
    }

    void Ask() => Hear(() =>
    {
        ServerTimer.Instance.GetCurrentTimerDetails();
        ServerTimer.Instance.GetCurrentTimerDetails();      // one question at a time
    });

    void Hear(Action ask)
    {
        int before = _services.Questions.Count;
        ask();
        Await(() => _services.Questions.Count > before && !Web.IsBusy);
        App.Step();
        App.Step();
        Assert.Equal(before + 1, _services.Questions.Count);
    }
}
