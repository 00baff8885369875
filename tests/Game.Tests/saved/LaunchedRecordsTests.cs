namespace Clankdown.Tests;

/// <summary>What real launches save: from the first scene through the title to the menu, with the shipped tables.</summary>
public sealed class LaunchedRecordsTests : IDisposable
{
    static readonly string NoSupportCards = Convert.ToBase64String(new byte[(int)eSupportCardID.MaxCards]);
    static readonly string NoBuffs = Convert.ToBase64String(new byte[(int)eBuffs.MAX_BUFFS]);

    readonly HeadlessHost _host = new();
    App _app;

    public LaunchedRecordsTests() => _app = new App(_host);

    [Fact]
    public void The_first_launch_writes_these_records_and_the_next_changes_none()
    {
        Launch();
        PlayerGameData game = Saved.Game;
        eRobotCardName[] team = game.m_PlayerRobotTeam;
        foreach (eRobotCardName robot in team)
        {
            Assert.Equal("""{"level":"10","since":"0"}""", Prefs.GetText($"{robot}_Energy"));
            Assert.Equal("""{"open":"SP_1","SP_1":"1","SP_2":"1","SP_3":"1"}""", Prefs.GetText($"{robot}_SP"));
            Assert.Equal("""{"rank":"Normal","level":"1","xp":"0"}""", Prefs.GetText($"{robot}_card"));
        }
        Assert.Contains($"\"team\":\"{string.Join(',', team)}\"", Prefs.GetText("PlayerGameData"));
        Assert.Equal((1, 1, 1, "1.1.0"), (Prefs.GetInt("LegalInfo"), Prefs.GetInt("FTUEActive"), Prefs.GetInt("InboxFTUEActive"), Prefs.GetText("PrefsGameVersion")));
        Assert.False(Prefs.Has("GameStatsData"));

        string[] first = Records();
        _app = Boot.Restart(_app, seed: 7);
        ReachMenu();
        Assert.All(first.Except(Records()), record => Assert.Matches("Quest_0_1_|_session_", record));     // the first tasks have begun to count, and so have launches
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("|||9", 9)]
    public void An_older_saved_game_is_kept_to_the_letter_and_gets_what_it_lacks(string end, int received)
    {
        string robots = Convert.ToBase64String((byte[])[1, 3, 1, .. new byte[45]]);
        string old = $"2|||1|||1|||0|||{robots}|||{NoSupportCards}|||000001|||1000|||1|||{new string('1', 751)}|||0|||1,0,2|||None|||0{end}";
        Prefs.Set("PlayerGameData", old);

        Launch();
        Saved.Game.SaveToPrefs();

        Assert.Equal(
            Json($"{{'reachedWorks':'2','reachedLadder':'1','reachedFight':'0','playingWorks':'1','playingLadder':'0','playingFight':'1','lastWorksWon':'0','team':'kawaii,bubbles,hazmat',"
                + $"'robots':'{robots}','supportCards':'{NoSupportCards}','buffs':'{NoBuffs}','robotsReceived':'{received}','freeCoins':'000001','freeEnergy':'1000','fightRewards':'{new string('1', 751)}'}}"),
            Prefs.GetText("PlayerGameData"));
        Assert.Equal([eRobotCardName.kawaii, eRobotCardName.bubbles, eRobotCardName.hazmat],
            Saved.Game.Team.Select(card => card.m_eRobotName));
    }

    [Theory]
    [InlineData(true, true, "ui_save_backup")]
    [InlineData(false, true, "ui_save_unreadable|settings.txt.damaged")]
    [InlineData(false, false, "ui_save_unreadable|settings.txt")]
    public void A_damaged_file_of_saves_is_told_once(bool hasOneBefore, bool canBeRenamed, string message)
    {
        string file = Path.Combine(_host.Folder, "settings.txt");
        Prefs.Set("fights", 1);
        Prefs.CatchUp();
        Prefs.Set("fights", 2);
        Prefs.CatchUp();
        File.WriteAllText(file, "rubbish");
        if (!hasOneBefore)
            File.Delete(file + ".old");
        if (!canBeRenamed)
            Directory.CreateDirectory(file + ".damaged");

        using (App closedAtOnce = new(new HeadlessHost { Folder = _host.Folder }))
            Boot.Start(closedAtOnce);
        using App next = new(new HeadlessHost { Folder = _host.Folder });
        Boot.Start(next);
        Assert.Equal(Texts.Say(message), DamagedRecords.TakeMessage());
        Assert.Null(DamagedRecords.TakeMessage());
    }

    [Fact]
    public void Only_settings_outlive_all_progress()
    {
        Launch();
        Parcels.SendWelcome();
        new SettingData { MusicVolume = 0.25f, EffectsVolume = 0.5f, ShowsDamage = false, DoneFB_Login = true }.SaveToPrefs();
        GameWindow.Resize(GameWindow.Choices[0]);

        FreshStart.Request();
        _app = Boot.Restart(_app);

        Assert.Equal(
            ["int\tCurrentLangauge\t1", "int\tFullScreen\t0", "text\tSettingData\t{\"music\":\"0.25\",\"effects\":\"0.5\",\"showsDamage\":\"False\",\"hasSigned\":\"False\"}", "text\tWindowSize\t960 × 540"],
            Records());
        Assert.False(Directory.Exists(Path.Combine(_host.Folder, "zembratoli")));
    }

    public void Dispose()
    {
        _app.Dispose();
        _host.Dispose();
        Assert.DoesNotContain(_host.Lines, line => line.Level >= LogLevel.Warning);
    }

    void Launch()
    {
        VideoPlayer.HasAgreed = true;
        Boot.Start(_app);
        ReachMenu();
    }

    void ReachMenu()
    {
        Balance.Numbers["HasDailyRewards"] = 0;        // otherwise the menu begins with the daily reward
        float timeout = (float)EngineTest.Timeout.TotalSeconds;
        Assert.True(_host.Run(_app, timeout, () => Node.Named("press_key") != null));
        _app.Step(new(Keys: [Key.Space]));
        Assert.True(_host.Run(_app, timeout,
            () => MainMenuContoller.Instance?.Page is TierSelectScreen or LandingScreen));
    }

    /// <summary>All values of the plain store, reminders aside: they name moments.</summary>
    string[] Records()
    {
        Prefs.CatchUp();
        return [.. File.ReadLines(Path.Combine(_host.Folder, "settings.txt")).Skip(1).Where(line => !line.Contains("LastSeen"))];
    }

    /// <summary>With quotes that can be read.</summary>
    static string Json(string text) => text.Replace('\'', '"');
}
