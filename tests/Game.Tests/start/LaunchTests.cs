namespace Clankdown.Tests;

/// <summary>From the first scene to the menu, with the real content.</summary>
public sealed class LaunchTests : PlayerTest
{
    [Fact]
    public void The_title_waits_for_a_key_and_then_a_player_who_has_agreed_reaches_the_first_lesson()
    {
        VideoPlayer.HasAgreed = true;
        Boot.Start(App);
        Await(() => Node.Named("press_key") != null);
        Run(60 * 60);
        Assert.Equal("Start", App.Scene);
        Key(Engine.Key.Space);
        Await(() => MainMenuContoller.Instance?.Page is TierSelectScreen);
    }

    [Fact]
    public void Escape_closes_a_document_and_asks_who_does_not_agree_whether_to_leave()
    {
        Boot.Start(App);
        Await(() => Node.Named("press_key") != null);
        Key(Engine.Key.Space);
        Await(() => Node.Named("legal_info_popup") != null);
        Run(60);
        Press("Eula_Btn");
        Assert.Null(Node.Named("Quit_Btn"));
        for (int press = 0; press < 4; press++)          // back, the question, back, the question
            Key(Engine.Key.Escape);
        Assert.False(App.IsOver);
        Run(60);
        Press("Quit_Btn");
        Assert.True(App.IsOver);
    }

    [Fact]
    public void A_key_in_the_moment_when_the_menu_opens_by_itself_does_not_open_it_twice()
    {
        LeaveTitle();
        Await(() => App.Top["laodingtext"].On);
        App.Step();
        App.Step(new(default, Keys: [Engine.Key.Space]));
        Assert.Equal("GameMenu", App.Scene);
        Node menu = App.Top.Children.First(node => !node.Survives);
        Run(10);
        Assert.Contains(menu, App.Top.Children);
    }

    /// <summary>
    /// In four old versions the tutorial was another one: players who are still in it begin anew. The first ones saved their number under another key.
    /// </summary>
    [Theory]
    [InlineData("1.0.22", 1, false, false)]
    [InlineData("1.0.22", 0, true, true)]
    [InlineData("1.0.9", 1, true, false)]
    [InlineData("1.1.0", 1, true, false)]
    [InlineData("0.0.73", 1, false, false, true)]
    public void Players_of_older_versions_keep_what_still_fits(string version, int tutorial, bool keepsWallet, bool hearsOfQuests, bool isOldest = false)
    {
        Prefs.Set(isOldest ? "Key_LAST_SAVED_GAME_VERSION" : "PrefsGameVersion", version);
        Prefs.Set("FTUEActive", tutorial);
        Prefs.Set("Wallet", "7|||8|||9");
        Boot.Start(App);
        Assert.Equal((keepsWallet, hearsOfQuests), (Saved.Wallet.GoldPoint == 8, Prefs.GetInt("ShowQuestInfo") == 1));
    }

    /// <summary>By a press as early as one counts.</summary>
    void LeaveTitle()
    {
        VideoPlayer.HasAgreed = true;
        Prefs.Set("isFirstLaunch", "1");
        Boot.Start(App);
        Await(() => App.Scene == "Loading" || Click());

        bool Click()
        {
            App.Step(new(default, Left: true));
            return false;
        }
    }
}
