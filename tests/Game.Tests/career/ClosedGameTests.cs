using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>A player wins a fight, and the game is closed at some moment between the last fall and the end of the last reward.</summary>
public sealed class ClosedGameTests : IDisposable
{
    const float Timeout = 120;

    HeadlessHost _host = new();
    App? _app;

    [Theory]
    [InlineData(0, 0)]      // a fight with a reward of its own
    [InlineData(0, -1)]     // the last one of a ladder
    [InlineData(-1, -1)]    // the last one of a works
    public void Nothing_is_lost_and_nothing_paid_twice(int ladder, int fight)
    {
        (string wanted, float length) = Play(ladder, fight, closedAfter: Timeout);
        Assert.InRange(length, 3, Timeout);
        for (int i = 0, moments = Amount.Of(sample: 4, full: 60); i < moments; i++)
            Assert.Equal($"{i}: {wanted}", $"{i}: {Play(ladder, fight, closedAfter: length * (i + 0.5f) / moments).Riches}");
    }

    public void Dispose()
    {
        _app?.Dispose();
        _host.Dispose();
    }

    /// <summary>What the player has in the end, and the seconds that it took.</summary>
    (string Riches, float Seconds) Play(int ladder, int fight, float closedAfter)
    {
        Dispose();
        _host = new();
        Start("");
        GameInitializer.Initialize();
        DailyCalendar.Remember(GameDate.Today);         // otherwise it pays those who start the game again
        Prefs.Set("Luck", 1);                           // the same cards each time
        PlayerGameData game = Saved.Game;
        Career.Playing = Career.Reached = Road.At(0, ladder, fight);
        foreach (StructFightReward reward in FightRewardSystem.Instance.m_FightRewardList)
            if (reward.Place < Career.Reached)
                game.SetFightRewardAsCollected(reward.Number);
        Win();
        double fall = Clock.Real.Now;
        bool isDone = GoOn(closedAfter);
        float seconds = Clock.Real.Since(fall);

        Start("GameMenu");
        Assert.True(GoOn(Timeout), $"{Page}");
        Assert.Empty(_host.Errors);
        if (isDone)     // all was collected before: the menu begins as ever, or with a lesson
            Assert.True(Page is LandingScreen or ShopScreen);
        return (Riches(), seconds);
    }

    void Start(string scene)
    {
        _app?.Dispose();
        _app = new App(_host);
        ArtContent.Register();
        Balance.Numbers["HasDailyRewards"] = 0;        // paid once a day, whether the game was closed or not
        if (scene != "")
            _app.Load(scene);
        _host.Run(_app!, 0.1f);
    }

    /// <summary>Against rivals who fall at the first blow.</summary>
    void Win()
    {
        Fights.Chosen = new CareerFight(Career.Playing, Saved.Game.Team, Career.Reached);
        foreach (RobotCardInfo rival in Fights.Chosen!.Rivals)
            rival.BaseAPS = new(1, 1);
        Fights.Chosen!.Buffs = [eBuffs.NONE, eBuffs.NONE, eBuffs.NONE];
        _app!.Load("garage_arena");
        FightBot bot = new(Skill.Practised);
        for (double begin = Clock.Real.Now; Fights.Running?.Result == null; _host.Step(_app!, bot.Play()))
            Assert.True(Clock.Real.Since(begin) < Timeout, "Nobody wins.");
        Assert.Null(Node.Named("achievement_notification"));        // what this has earned is told in the menu, not over the result
    }

    /// <summary>Presses Enter until that would begin something new. False when the time is up before.</summary>
    bool GoOn(float seconds)
    {
        const int Rhythm = 10;
        double begin = Clock.Real.Now;
        for (int step = 0; !IsThrough; step++)
        {
            if (Clock.Real.Since(begin) >= seconds)
                return false;
            _host.Step(_app!, step % Rhythm == 0 ? new Hands(Keys: [Key.Enter]) : default);
        }
        return true;
    }

    static bool IsThrough => Page is LandingScreen or LadderScreen or TierSelectScreen or ShopScreen || Page is PreFightScreen && !Course.IsActive;

    static BaseScreen? Page => MainMenuContoller.Instance?.Page;

    static string Riches()
    {
        PlayerGameData game = Saved.Game;
        Wallet wallet = Saved.Wallet;
        IEnumerable<string> robots = Saved.Game.Robots.Values
            .Select(robot => $"{robot.m_eRobotName} {robot.CurrentLevel} {robot.CurrentXP} {robot.ExtraCards}");
        return $"{Career.Playing}, {Career.Reached}, "
            + $"{wallet.DigiPoint} {wallet.GoldPoint} {wallet.EnergyUnits}, {string.Join(", ", robots)}, {game.OwnSupportCardNameList.Count}";
    }
}
