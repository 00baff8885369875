using System.Text;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>What older clients need to read, pack and write.</summary>
public sealed class UtilTests : EngineTest
{
    enum Kind { None, One, Two }

    static readonly Dictionary<string, object?> Json = QNJsonHelper.Deserialize<Dictionary<string, object?>>(
        """{"whole":7,"half":2.5,"more":3.5,"word":"12","nothing":null,"empty":"","yes":"TRUE","list":[1,{"a":"b"}]}""")!;

    [Theory]
    [InlineData("whole", 7)]
    [InlineData("half", 2)]     // halves go to the even number
    [InlineData("more", 4)]
    [InlineData("word", 12)]
    [InlineData("nothing", 0)]
    [InlineData("absent", -1)]
    public void Whole_numbers_come_from_any_json(string key, int expected) => Assert.Equal(expected, Util.GetIntFromJson(Json, key, -1));

    [Fact]
    public void Texts_and_flags_come_from_any_json()
    {
        string[] names = ["whole", "half", "empty", "nothing"];
        Assert.Equal(["7", "2.5", "-", "-"], names.Select(name => Util.GetStringFromJson(Json, name, "-")));
        Assert.Equal((true, true, false),
            (Util.GetBoolFromJson(Json, "yes", false), Util.GetBoolFromJson(Json, "whole", false), Util.GetBoolFromJson(Json, "list", false)));
        Assert.IsType<List<object?>>(Util.GetObjectFromJson(Json, "list", null));
        Assert.Equal(7, Util.GetLongFromJson(Json, "whole", 0));
    }

    [Theory]
    [InlineData(" 42 ", 42)]
    [InlineData("4.2", -1)]
    [InlineData("99999999999", -1)]
    [InlineData("", -1)]
    public void A_text_that_is_no_whole_number_gives_the_default(string text, int expected) => Assert.Equal(expected, Util.ConvertStringToInt(text, -1));

    [Fact]
    public void A_server_tells_its_time_in_its_own_way()
    {
        Assert.Equal(784111777000, Util.GetMillisFromServerTime("Sun, 06 Nov 1994 08:49:37 GMT"));
        Assert.Equal(0, Util.GetMillisFromServerTime("yesterday"));
    }

    [Fact]
    public void Workers_that_write_the_same_file_wait_for_each_other()
    {
        string file = Path.Combine(Host.Folder, "prices");
        Parallel.For(0, 8, i => Util.WriteFileOnWorker(file, $"{i}"));
        Run(1);
        Assert.True(Util.IsFileExist(file));
        Assert.Empty(Host.Errors);
    }

    [Theory]
    [InlineData("", "d41d8cd98f00b204e9800998ecf8427e")]
    [InlineData("?", "d1457b72c3fb323a2671125aef3eab5d")]
    [InlineData("ü", "d1457b72c3fb323a2671125aef3eab5d")]
    public void A_digest_knows_ascii_only(string text, string expected) => Assert.Equal(expected, Util.GenerateMD5FromString(text));

    [Fact]
    public void Compressed_texts_have_a_head_and_come_back()
    {
        string packed = Util.CompressToString("größer")!;
        Assert.Equal([0x78, 0xDA], Convert.FromBase64String(packed)[..2]);
        Assert.Equal("größer", Util.DecompressToString(packed));
        Assert.Null(Util.DecompressToString("no base64"));
        Assert.Null(Util.DecompressBytes([1, 2, 3]));
        Assert.Null(Util.DecompressBytes(Convert.FromBase64String(packed)[..^5]));     // the rest did not come
        Assert.Null(Util.DecompressToString(Util.CompressToBytes(new string(' ', 65 << 20))));      // a bomb
    }

    [Theory]
    [InlineData("a/b.txt", true)]
    [InlineData("a/../b.txt", true)]
    [InlineData("../folder2/b.txt", false)]
    [InlineData("..", false)]
    [InlineData("/b.txt", false)]
    [InlineData("", false)]
    [InlineData("a\0.txt", false)]
    public void A_name_from_outside_stays_in_its_folder(string name, bool stays) =>
        Assert.Equal(stays, Util.PathBelow(Path.Combine(Host.Folder, "folder"), name) != null);

    [Fact]
    public void An_empty_file_counts_as_none()
    {
        string path = Path.Combine(Host.Folder, "new/empty.txt");
        Assert.True(Util.WriteFile(path, ""));
        Assert.Equal((0, false, null), (Util.GetFileSize(path), Util.IsFileExist(path), Util.ReadFile(path)));
        Assert.False(Util.WriteFile(path, []));
        byte[]? told = [1];
        Util.ReadFile_Asynchronous_Bytes(path, bytes => told = bytes, "");
        Assert.Null(told);
    }

    [Fact]
    public void A_file_that_does_not_decipher_stays_as_it_is()
    {
        string path = Path.Combine(Host.Folder, "note.txt");
        File.WriteAllText(path, "plain");
        Assert.False(CryptoUtil.DecryptFile(path));
        Assert.Equal("plain", File.ReadAllText(path));
        Assert.True(CryptoUtil.EncryptFile(path) && CryptoUtil.DecryptFile(path));
        Assert.Equal("plain", File.ReadAllText(path, Encoding.UTF8));
    }

    [Fact]
    public void Json_is_written_with_nulls_or_with_names()
    {
        var card = new { name = (string?)null, count = 0, kind = Kind.Two };
        Assert.Equal("""{"name":null,"count":0,"kind":2}""", Encoding.UTF8.GetString(QNJsonHelper.Serialize_Bytes(card)!));
        Assert.Equal("""{"count":0,"kind":"Two"}""", card.SerializeToJson(enumSerialization: true));
    }

    [Theory]
    [InlineData(true, new[] { Kind.Two, Kind.Two })]
    [InlineData(false, new[] { Kind.Two })]
    public void A_list_of_members_leaves_out_strangers(bool withRepeats, object expected) =>
        Assert.Equal((Kind[])expected, QNJsonHelper.DeserializeEnum<Kind>("[2, 99, 2]", withRepeats)!);

    [Fact]
    public void Moments_are_told_in_milliseconds()
    {
        Assert.Equal(0, Util.GetMilliSeconds(new DateTime(1970, 1, 1).AddTicks(9000)));
        Assert.Equal(0, Util.GetMilliSeconds(new DateTime(1970, 1, 1).AddTicks(-5000)));
        Assert.Equal(new DateTime(1970, 1, 1), Util.GetDateFromMillis("abc"));
    }
}
