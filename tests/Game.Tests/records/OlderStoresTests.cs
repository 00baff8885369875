namespace Clankdown.Tests;

/// <summary>The folder "older" was written by a version that saved in several places.</summary>
public sealed class OlderStoresTests : GameTest
{
    [Fact]
    public void All_values_of_an_older_save_are_still_there()
    {
        OpenOlderSave();

        Assert.True(VideoPlayer.HasAgreed);
        Assert.Equal((12, 2), (Loading.TipsSeen, DailyExhibitionSystem.ReelsSeen));
        Assert.Equal(("11,10,00", "1"), (Prefs.GetText("SOAPRUN"), Prefs.GetText("YARDGAMESgroups")));
        Assert.Equal((4, "1.0.9", 3600.5f), (Prefs.GetInt("ChallengePushNotiCount"), Prefs.GetText("Key_LAST_SAVED_GAME_VERSION"), Prefs.GetFloat("Stats_TotalTimePlayedinSecsReal")));

        Assert.Equal("5ff2ee60-2aba-4e5c-8d4f-0a3c0f8c1c7a", Installation.Id);
        Assert.True(new Parcel("2951", "", "", default).IsOpened);
        Assert.Equal("True", Prefs.GetText("2948_isExpired"));
        Assert.Equal((3, 9), (new ReelPlace("GoldPoints").Seen, Prefs.GetInt("qn_ad_monetization_user_session_count")));
        Assert.Equal((1798764000000, -1f, "0.25"), (Prefs.GetLong("QN_COUNTRY_LAST_SERVER_HIT"), Prefs.GetFloat("QN_AD_MEDIATION_CURRENT_AGE"), Prefs.GetText("a_double")));

        Assert.Contains("cake", Prefs.GetText("Parcels"));
        Assert.False(Parcels.Welcome.IsOpened);
        Assert.True(Prefs.Has("NewsCard_1_1") && !Prefs.Has("NewsCard_2_1"));

        PlayerGameData game = Start();
        Assert.Equal((250, true), (Saved.Wallet.GoldPoint, eRobotCardName.ronin.IsOwned));
        Prefs.CatchUp();
        Assert.DoesNotContain("=\t", File.ReadAllText(Path.Combine(Host.Folder, "settings.txt")));      // no encrypted key is left
    }

    [Fact]
    public void Older_stores_are_read_once()
    {
        OpenOlderSave();
        Loading.TipsSeen = 13;
        Prefs.Delete("2951_isCollected");
        Restart();
        Assert.Equal((13, false), (Loading.TipsSeen, Prefs.Has("2951_isCollected")));
    }

    /// <summary>The disk refuses the new file: the older stores are still complete, and the next start reads them again.</summary>
    [Fact]
    public void Nothing_is_lost_if_the_first_start_cannot_save()
    {
        ExpectedErrors.Add("could not be written");
        string obstacle = Directory.CreateDirectory(Path.Combine(Host.Folder, "settings.txt.new")).FullName;
        OpenOlderSave();
        Assert.Equal(9, Prefs.GetInt("qn_ad_monetization_user_session_count"));
        App killed = App;
        App = new App(new HeadlessHost { Folder = Host.Folder });
        Directory.Delete(obstacle);
        Boot.Start(App);
        Assert.Equal((12, 9), (Loading.TipsSeen, Prefs.GetInt("qn_ad_monetization_user_session_count")));
        GC.KeepAlive(killed);
    }

    void OpenOlderSave()
    {
        Prefs.CatchUp();
        string older = Path.Combine(AppContext.BaseDirectory, "records/older");
        foreach (string file in Directory.GetFiles(older, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(Host.Folder, Path.GetRelativePath(older, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
        Restart();
    }
}
