/*
 * Checks the store of the player's values: kinds and conversions, damage, failed writes and
 * needless ones. QNPlayerPref is the game's shared store, and a QNPref opened on the same file
 * reads what it wrote, as after a restart. Changes reach the disk without a call to save, so the
 * tests can look at the file or spoil it right after a set.
 */
namespace Clankdown.Tests;

public sealed class QNPlayerPrefTests : EngineTest
{
    string StoreFile => Path.Combine(Host.Folder, "zembratoli/QNPlayerPref.bin");

    [Fact]
    public void Every_value_keeps_its_kind_over_a_restart()
    {
        QNPlayerPref.SetInt("int", 7);
        QNPlayerPref.SetLong("long", 7);
        QNPlayerPref.SetFloat("float", 2.5f);
        QNPlayerPref.SetString("text", "12");
        QNPlayerPref.SetBool("flag", true);
        QNPlayerPref.SetDouble("endless", double.PositiveInfinity);
        QNPlayerPref.SetString("", "nowhere");

        QNPref again = new(StoreFile);
        // An int is not given out as a long: the default comes back. The other way round, a long
        // is read as an int.
        Assert.Equal((7, 5L), (again.GetInt("int"), again.GetLong("int", 5)));
        Assert.Equal((7, 7L), (again.GetInt("long"), again.GetLong("long")));
        Assert.Equal((2, 2.5, 2.5f, "2.5"), (again.GetInt("float"), again.GetDouble("float"), again.GetFloat("float"), again.GetString("float")));
        // Text is turned into an int, but not into a float, which gives the default.
        Assert.Equal((12, 3f, "True"), (again.GetInt("text"), again.GetFloat("text", 3), again.GetString("flag")));
        Assert.Equal(double.PositiveInfinity, again.GetDouble("endless"));
        // Seven values were set, but the one with an empty key is not kept.
        Assert.Equal(6, again.GetDictionary.Count);
    }

    [Fact]
    public void A_value_of_another_sort_gives_the_default()
    {
        QNPlayerPref.SetString("word", "x");
        Assert.Equal((4, true, 0.5), (QNPlayerPref.GetInt("word", 4), QNPlayerPref.GetBool("word", true), QNPlayerPref.GetDouble("word", 0.5)));
    }

    /// <summary>
    /// The second text is good JSON, but its number is greater than a long can hold, so the store
    /// counts as damaged too.
    /// </summary>
    [Theory]
    [InlineData("\x1\x2\x3")]
    [InlineData("""{"key":{"long":"99999999999999999999"}}""")]
    public void A_damaged_store_is_put_aside_and_an_empty_one_opened(string damaged)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(StoreFile)!);
        File.WriteAllText(StoreFile, damaged);
        ExpectedErrors.Add("is damaged");

        Assert.Equal("", QNPlayerPref.GetString("key"));
        Assert.Equal(damaged, File.ReadAllText(StoreFile + ".damaged"));
    }

    [Fact]
    public void A_changed_bit_is_noticed_and_the_store_before_it_taken()
    {
        QNPref store = new(StoreFile);
        store.SetString("1_isCollected", "yes");
        // A second write is needed, so that there is an earlier store to go back to. That one
        // holds just the first key, which is why the last line asks for it.
        store.SetString("2_isCollected", "yes");
        byte[] bytes = File.ReadAllBytes(StoreFile);
        // The character 1 is 0x31, and with this bit turned it is 0x39, a 9. The text can still be
        // parsed, so the change must be noticed in some other way.
        bytes[Array.IndexOf(bytes, (byte)'1')] ^= 8;        // still good JSON, of another parcel
        File.WriteAllBytes(StoreFile, bytes);
        ExpectedErrors.Add("is damaged");
        Assert.Equal("yes", new QNPref(StoreFile).GetString("1_isCollected"));
    }

    /// <summary>In the game that players have, too: somebody has to find out why it forgets.</summary>
    [Fact]
    public void What_cannot_be_written_is_told_in_the_log()
    {
        ExpectedErrors.Add("QNPlayerPref.bin cannot be written");
        // The second round shows that a new failure is told again after a write went well in
        // between.
        for (int times = 1; times <= 2; times++)
        {
            Directory.CreateDirectory(StoreFile);       // a folder stands in its place
            QNPlayerPref.SetInt("key", times);
            QNPlayerPref.SetInt("other key", times);
            Assert.False(Util.WriteFile(StoreFile, "text"));
            // Three writes failed in this round, but they add one error.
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
        // With the file gone, its return shows that something was written.
        File.Delete(StoreFile);
        store.Together(() => store.SetInt("key", 1));
        Assert.False(File.Exists(StoreFile));
        // The same number as a long is a change, because the kind is stored with it.
        store.Together(() => store.SetLong("key", 1));
        Assert.True(File.Exists(StoreFile));
    }

    [Fact]
    public void Keys_can_be_deleted_by_a_part_of_their_name()
    {
        QNPlayerPref.SetInt("1_isNew", 1);
        QNPlayerPref.SetInt("1_isVisited", 1);
        QNPlayerPref.DeleteAllKeyIfContains("_isNew");
        Assert.Equal((false, true), (QNPlayerPref.HasKey("1_isNew"), QNPlayerPref.HasKey("1_isVisited")));
    }
}
