namespace Clankdown.Tests;

public sealed class CustomPlayerPrefTests : GameTest
{
    [Fact]
    public void Values_are_enciphered_and_come_back()
    {
        CustomPlayerPref.SetInt("wins", 12);
        CustomPlayerPref.SetFloat("time", 1.5f);
        CustomPlayerPref.SetString("name", "Ärmel\0 und Öl");
        string file = File.ReadAllText(Path.Combine(Host.Folder, "settings.txt"));

        Restart();

        Assert.Equal((12, 1.5f, "Ärmel und Öl"), (CustomPlayerPref.GetInt("wins"), CustomPlayerPref.GetFloat("time"), CustomPlayerPref.GetString("name")));
        Assert.DoesNotContain("Ärmel", file);
        Assert.Equal(("wins", "time", "name"), (Prefs.GetText("PrefIntKeys"), Prefs.GetText("PrefFloatKeys"), Prefs.GetText("PrefStringKeys")));
    }

    [Fact]
    public void Only_a_new_value_is_written()
    {
        CustomPlayerPref.SetInt("wins", 0);
        Assert.False(CustomPlayerPref.HasKey("wins"));
        CustomPlayerPref.SetInt("wins", 3);
        CustomPlayerPref.SetInt("wins", 3);
        CustomPlayerPref.SetString("name", "");
        Assert.Equal(1, CustomPlayerPref.ChangeCount);
    }

    [Fact]
    public void A_value_that_is_not_ours_reads_as_absent()
    {
        CustomPlayerPref.SetInt("wins", 3);
        string key = File.ReadAllLines(Path.Combine(Host.Folder, "settings.txt"))
            .Select(line => line.Split('\t')).Single(line => line is [_, var k, _] && k.EndsWith('='))[1];
        Prefs.Set(key, "no Base64");
        Assert.Equal(0, CustomPlayerPref.GetInt("wins"));
        Prefs.Set(key, "AAAA");
        Assert.Equal(0, CustomPlayerPref.GetInt("wins"));
    }
}
