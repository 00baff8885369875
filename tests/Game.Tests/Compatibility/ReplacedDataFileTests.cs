using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class ReplacedDataFileTests : ServicesTest
{
    const string Name = "config/rules.txt";

    public ReplacedDataFileTests() => Write("data/" + Name, " shipped \n");

    string Copy => Path.Combine(Host.Folder, "zembratoli/CDN_Files", Name);

    [Fact]
    public void A_server_s_file_is_fetched_once_and_replaces_the_shipped_one_until_it_is_dropped()
    {
        string Entry(int version) => $$"""{"name":"{{Name}}","cdnUrl":"ADDRESSfile","md5":"{{version}}"}""";
        Offer(Entry(1), _ => RawServer.Good("from the server"));
        Assert.Equal("from the server", PluginsManager.GetFileData(Name));

        File.WriteAllText(Copy, "the copy");
        Offer(Entry(1), _ => RawServer.Good("from the server"));
        Assert.Equal("the copy", PluginsManager.GetFileData(Name));

        Offer(Entry(2), _ => RawServer.Good("a new version"));
        Assert.Equal("a new version", PluginsManager.GetFileData(Name));

        Offer("", _ => "");
        Assert.Equal("shipped", PluginsManager.GetFileData(Name));
    }

    [Theory]
    [InlineData("../../outside.txt")]
    [InlineData("a/../../../outside.txt")]
    [InlineData("ROOT/outside.txt")]
    public void A_name_that_leads_out_of_the_folder_writes_nothing(string name)
    {
        name = name.Replace("ROOT", Host.Folder);
        Offer($$"""{"name":"{{name}}","cdnUrl":"ADDRESSfile","md5":"1"}, {"name":"good.txt","cdnUrl":"ADDRESSfile","md5":"1"}""", _ => RawServer.Good("new"));

        Assert.Equal("new", PluginsManager.GetFileData("good.txt"));
        Assert.DoesNotContain(Directory.GetFiles(Host.Folder, "outside*", SearchOption.AllDirectories), File.Exists);
    }

    [Fact]
    public void A_file_that_cannot_be_fetched_leaves_the_shipped_one_and_is_tried_again()
    {
        string entry = $$"""{"name":"{{Name}}","cdnUrl":"ADDRESSfile","md5":"1","isCompressed":"yes"}""";
        for (int start = 1; start <= 2; start++)
        {
            IReadOnlyList<string> questions = Offer(entry, _ => RawServer.Good("not compressed"));
            Assert.Equal("shipped", PluginsManager.GetFileData(Name));
            Assert.Single(questions, question => question.Contains("/file"));
        }
    }

    /// <summary>Starts the game with a service that lists these files. Returns what it was asked.</summary>
    IReadOnlyList<string> Offer(string files, Func<string, string> file)
    {
        string reply = "";
        RawServer server = new(question => question.Contains("/variables") ? RawServer.Good(reply) : file(question));
        Open(server);
        reply = CryptoUtil.EncryptData($$"""{"status":"OK","gameVariableVersion":2,"files":[{{files.Replace("ADDRESS", server.Address.AbsoluteUri)}}]}""")!;
        Start();
        return server.Questions;
    }
}
