using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Two older stores with the same rules: one is a file of its own, the other a part of the saved game.</summary>
public sealed class QNPrefTests : EngineTest
{
    string StoreFile => Path.Combine(Host.Folder, "zembratoli/images.json");

    [Fact]
    public void Every_value_keeps_its_kind_over_a_restart()
    {
        QNPref store = new(StoreFile);
        store.SetInt("int", 7);
        store.SetLong("long", 7);
        store.SetFloat("float", 2.5f);
        store.SetString("text", "12");
        store.SetBool("flag", true);
        store.SetDouble("endless", double.PositiveInfinity);
        store.SetString("", "nowhere");

        QNPref again = new(StoreFile);
        Assert.Equal((7, 5L), (again.GetInt("int"), again.GetLong("int", 5)));
        Assert.Equal((7, 7L), (again.GetInt("long"), again.GetLong("long")));
        Assert.Equal((2, 2.5, 2.5f, "2.5"), (again.GetInt("float"), again.GetDouble("float"), again.GetFloat("float"), again.GetString("float")));
        Assert.Equal((12, 3f, "True"), (again.GetInt("text"), again.GetFloat("text", 3), again.GetString("flag")));
        Assert.Equal(double.PositiveInfinity, again.GetDouble("endless"));
        Assert.Equal(6, again.GetDictionary.Count);
    }

    [Fact]
    public void Values_in_the_saved_game_are_converted_in_the_same_way()
    {
        QNPlayerPref.SetInt("int", 7);
        QNPlayerPref.SetLong("long", 7);
        QNPlayerPref.SetFloat("float", 2.5f);
        QNPlayerPref.SetString("text", "12");
        QNPlayerPref.SetBool("flag", true);
        QNPlayerPref.SetDouble("double", 0.25);
        QNPlayerPref.SetString("", "nowhere");

        Assert.Equal((7, 5L), (QNPlayerPref.GetInt("int"), QNPlayerPref.GetLong("int", 5)));
        Assert.Equal((7, 7L), (QNPlayerPref.GetInt("long"), QNPlayerPref.GetLong("long")));
        Assert.Equal((2, 2.5, 2.5f, "2.5"), (QNPlayerPref.GetInt("float"), QNPlayerPref.GetDouble("float"), QNPlayerPref.GetFloat("float"), QNPlayerPref.GetString("float")));
        Assert.Equal((12, 3f, "True", true), (QNPlayerPref.GetInt("text"), QNPlayerPref.GetFloat("text", 3), QNPlayerPref.GetString("flag"), QNPlayerPref.GetBool("flag")));
        Assert.Equal(0.25, QNPlayerPref.GetDouble("double"));
        Assert.False(Prefs.Has(""));
    }

    [Fact]
    public void A_value_of_another_sort_gives_the_default()
    {
        QNPlayerPref.SetString("word", "x");
        Assert.Equal((4, true, 0.5), (QNPlayerPref.GetInt("word", 4), QNPlayerPref.GetBool("word", true), QNPlayerPref.GetDouble("word", 0.5)));
    }

    [Theory]
    [InlineData("\x1\x2\x3")]
    [InlineData("""{"key":{"long":"99999999999999999999"}}""")]
    public void A_damaged_store_is_put_aside_and_an_empty_one_opened(string damaged)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(StoreFile)!);
        File.WriteAllText(StoreFile, damaged);
        ExpectedErrors.Add("is damaged");

        Assert.Equal("", new QNPref(StoreFile).GetString("key"));
        Assert.Equal(damaged, File.ReadAllText(StoreFile + ".damaged"));
    }

    [Fact]
    public void A_changed_bit_is_noticed_and_the_store_before_it_taken()
    {
        QNPref store = new(StoreFile);
        store.SetString("1_isCollected", "yes");
        store.SetString("2_isCollected", "yes");
        byte[] bytes = File.ReadAllBytes(StoreFile);
        bytes[Array.IndexOf(bytes, (byte)'1')] ^= 8;        // still good JSON, of another parcel
        File.WriteAllBytes(StoreFile, bytes);
        ExpectedErrors.Add("is damaged");
        Assert.Equal("yes", new QNPref(StoreFile).GetString("1_isCollected"));
    }

    /// <summary>In the game that players have, too: somebody has to find out why it forgets.</summary>
    [Fact]
    public void What_cannot_be_written_is_told_in_the_log()
    {
        ExpectedErrors.Add("images.json cannot be written");
        for (int times = 1; times <= 2; times++)
        {
            Directory.CreateDirectory(StoreFile);       // a folder stands in its place
            QNPref store = new(StoreFile);
            store.SetInt("key", times);
            store.SetInt("other key", times);
            Assert.False(Util.WriteFile(StoreFile, "text"));
            Assert.Equal(times, Host.Errors.Count);     // not once a value

            Directory.Delete(StoreFile);
            Assert.True(Util.WriteFile(StoreFile, "text"));
            File.Delete(StoreFile);
        }
    }

    [Fact]
    public void Only_a_change_is_written()
    {
        QNPref store = new(StoreFile);
        store.SetInt("key", 1);
        File.Delete(StoreFile);
        store.SetInt("key", 1);
        Assert.False(File.Exists(StoreFile));
        store.SetLong("key", 1);
        Assert.True(File.Exists(StoreFile));
    }

    [Fact]
    public void Only_what_older_scripts_have_saved_can_be_deleted_by_them()
    {
        Prefs.Set("Wallet_isNew", 1);
        QNPlayerPref.SetInt("1_isNew", 1);
        QNPlayerPref.SetInt("1_isVisited", 1);
        QNPlayerPref.DeleteAllKeyIfContains("_isNew");
        Assert.Equal((false, true), (Prefs.Has("1_isNew"), Prefs.Has("1_isVisited")));
        QNPlayerPref.DeleteAll();
        Assert.Equal((false, true), (Prefs.Has("1_isVisited"), Prefs.Has("Wallet_isNew")));
    }
}
