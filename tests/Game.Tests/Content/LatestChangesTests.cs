using System.Diagnostics;
using Clankdown.Desktop.Tools;

namespace Clankdown.Tests;

/// <summary>The start of the game and "-- check" show whoever has edited the content what is not as it was.</summary>
public sealed class LatestChangesTests : IDisposable
{
    static readonly string Columns = string.Concat(Enumerable.Repeat("100,", 40));

    readonly ScratchFolder _root = new();

    public LatestChangesTests()
    {
        Directory.CreateDirectory(Path.Combine(_root.Place, "src/Desktop/obj"));
        foreach (string folder in (string[])["data", "tables"])
            Directory.CreateDirectory(Path.Combine(_root.Place, "content", folder));
        Write("a \"b\" ß.txt", "++ tempo 76\n-- level 3\n\nspeed 1.2\n\n# the end");
        Write("gone.txt", "one\ntwo\n");
        Write("long.csv", $"{Columns}1.5,{Columns}\n");
        Write("data/fights.txt", "made from a table\n");
    }

    public void Dispose() => _root.Dispose();

    [Fact]
    public void Each_place_that_was_changed_by_hand_is_listed_with_what_stood_there()
    {
        Git("init", "--quiet");
        Git("add", "content");
        Git("-c", "user.name=a", "-c", "user.email=a@b", "commit", "--quiet", "--message=a");
        Assert.Equal(("", ""), Start());

        Git("config", "diff.noprefix", "false");
        Git("config", "diff.interHunkContext", "9");
        Git("config", "color.ui", "always");
        Write("a \"b\" ß.txt", "++ tempo 67\n\nspeed 12\n\n# the end\nmore\nand more\n");
        File.Delete(Path.Combine(_root.Place, "content/gone.txt"));
        Write("long.csv", $"{Columns}15,{Columns}\n");
        const string Changes =
            """
            Changed since the last commit; is each of them meant?
              "content/a \"b\" ß.txt":1: "++ tempo 67", was "++ tempo 76"
              "content/a \"b\" ß.txt":2: gone: "-- level 3"
              "content/a \"b\" ß.txt":3: "speed 12", was "speed 1.2"
              "content/a \"b\" ß.txt":6: new: "more" and 1 more
              content/gone.txt:1: gone: "one" and 1 more
            """, Last = """content/long.csv:1: "…00,100,100,100,100,15,100,100,100,100,100,100,100,100,100,10…", was "…00,100,100,100,100,1.5,100,100,100,100,100,100,100,100,100,1…" """;
        Assert.Equal(($"{Changes}\n  {Last.Trim()}", $"{Changes}\n  and 1 more: git diff HEAD -- content"), Start());
    }

    [Fact]
    public void The_terminal_hears_only_once_of_a_change()
    {
        Git("init", "--quiet");
        Git("add", "content");
        Git("-c", "user.name=a", "-c", "user.email=a@b", "commit", "--quiet", "--message=a");
        Write("data/fights.txt", "made by hand\n");
        const string Changes = "Changed since the last commit; is each of them meant?\n  content/data/fights.txt:1: \"made by hand\", was \"made from a table\"";
        Assert.Equal((Changes, Changes), Start());
        Assert.Equal((Changes, ""), Start());
    }

    [Fact]
    public void Without_git_the_content_is_compared_with_that_of_the_last_start()
    {
        Assert.Equal(("", ""), Start());         // nobody knows what stood there before
        Write("gone.txt", "one\n2\n");
        Write("tables/fights.csv", "armour\n");
        Write("data/fights.txt", "made from a changed table\n");
        const string Changes = "Changed since the game last started; is each of them meant?\n  content/gone.txt:2: \"2\", was \"two\"\n  content/tables/fights.csv:1: new: \"armour\"";
        Assert.Equal((Changes, Changes), Start());
        Assert.Equal(("", ""), Start());
    }

    (string Log, string Terminal) Start()
    {
        (string log, string terminal) = ("", "");
        LatestChanges.Tell(_root.Place, text => log += text, text => terminal += text);
        return (log, terminal);
    }

    void Write(string file, string text) => File.WriteAllText(Path.Combine(_root.Place, "content", file), text);

    void Git(params string[] arguments)
    {
        using Process git = Process.Start(new ProcessStartInfo("git", arguments) { WorkingDirectory = _root.Place })!;
        git.WaitForExit();
        Assert.Equal(0, git.ExitCode);
    }
}
