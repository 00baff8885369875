/*
 * Lets QNPluginsManager write its events and reads them back from the analytics file in the host's
 * folder. A line consists of fields parted by tabs; the first is dropped here, which leaves the
 * name, the text and three numbers.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class CountedEventsTests : ServicesTest
{
    /// <summary>
    /// The file is read anew at each use, so lines added since the last look are seen.
    /// </summary>
    IEnumerable<string[]> Events => File.ReadLines(Path.Combine(Host.Folder, "zembratoli/analytics.txt")).Select(line => line.Split('\t')[1..]);

    [Fact]
    public void The_country_is_counted_once_some_seconds_after_the_start()
    {
        Open();
        (string name, string code) = ("AUSTRIA", "AT");
        QNPlayerPref.SetString("QN_PLUGINS_COUNTRY_NAME", name);
        QNPlayerPref.SetString("QN_PLUGINS_COUNTRY_CODE", code);
        Start();
        QNPluginsManager.SendAnalyticsEvent("Fight", "won;3", "2", "100", "400");
        QNPluginsManager.Initialize();
        Await(() => Events.Count() > 1);
        // Waiting on gives a second Player_Data line time to appear; Single would then throw.
        Run(600);
        Assert.Equal(["Fight", "won;3", "2", "100", "400"], Events.Single(e => e[0] == "Fight"));
        // Two separators in front and 23 behind make 26 parts, the first of them empty.
        Assert.Equal(["Player_Data", ";AUSTRIA;AT" + new string(';', 23), "", "", ""], Events.Single(e => e[0] != "Fight"));
    }

    [Fact]
    public void A_game_that_is_over_leaves_its_file_to_others()
    {
        QNPluginsManager.SendAnalyticsEvent("Fight", "won;3");
        App.Dispose();
        using FileStream alone = new(Path.Combine(Host.Folder, "zembratoli/analytics.txt"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        Assert.NotEqual(0, alone.Length);
    }

    [Fact]
    public void A_copied_game_tells_all_ids_that_it_has_had()
    {
        Open();
        Start();
        Run(60);
        // Another id than that of the first launch, next to a stored list of earlier ones, is how
        // a copied game looks.
        QNPlayerPref.SetString("device_id", "the second");
        string first = DeviceIds("{\"1\":\"the first\"}");
        QNPlayerPref.SetString("QN_Plugins_QNA_Device_ID", first);

        // The second launch finds the ids already told and must not add another event.
        for (int launch = 1; launch <= 2; launch++)
        {
            Open();
            Start();
            Run(60);
        }
        Assert.Equal(";the first;the second" + new string(';', 23), Assert.Single(Events, e => e[0] == "Device_Ids")[1]);

        static string DeviceIds(string json) => json.CompressToString()!;
    }
}
