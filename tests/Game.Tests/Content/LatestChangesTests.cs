using System.Diagnostics;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>"-- check" shows whoever has edited the content what is not as it was at the last commit.</summary>
public sealed class LatestChangesTests
{
    [Fact]
    public void Each_place_that_was_changed_by_hand_is_listed_with_what_stood_there()
    {
        using ScratchFolder root = new();
        string content = Directory.CreateDirectory(Path.Combine(root.Place, "content/data/config/animation")).Parent!.Parent!.Parent!.FullName;
        string columns = string.Concat(Enumerable.Repeat("100,", 40));
        Write("a \"b\" ß.txt", "++ tempo 76\n-- level 3\n\nspeed 1.2\n\n# the end");
        Write("gone.txt", "one\ntwo\n");
        Write("long.csv", $"{columns}1.5,{columns}\n");
        Write("data/config/animation/basic.txt", "made from a table\n");
        Assert.Empty(LatestChanges.Find(root.Place));          // no repository yet
        Git("init", "--quiet");
        Git("add", ".");
        Git("-c", "user.name=a", "-c", "user.email=a@b", "commit", "--quiet", "--message=a");
        Assert.Empty(LatestChanges.Find(root.Place));

        Git("config", "diff.noprefix", "false");
        Git("config", "diff.interHunkContext", "9");
        Git("config", "color.ui", "always");
        Write("a \"b\" ß.txt", "++ tempo 67\n\nspeed 12\n\n# the end\nmore\nand more\n");
        File.Delete(Path.Combine(content, "gone.txt"));
        Write("long.csv", $"{columns}15,{columns}\n");
        Write("data/config/animation/basic.txt", "made from a changed table\n");
        Assert.Equal(
            """
            "content/a \"b\" ß.txt":1: "++ tempo 67", was "++ tempo 76"
            "content/a \"b\" ß.txt":2: gone: "-- level 3"
            "content/a \"b\" ß.txt":3: "speed 12", was "speed 1.2"
            "content/a \"b\" ß.txt":6: new: "more" and 1 more
            content/gone.txt:1: gone: "one" and 1 more
            content/long.csv:1: "…00,100,100,100,100,15,100,100,100,100,100,100,100,100,100,10…", was "…00,100,100,100,100,1.5,100,100,100,100,100,100,100,100,100,1…"
            """, string.Join('\n', LatestChanges.Find(root.Place)));

        void Write(string file, string text) => File.WriteAllText(Path.Combine(content, file), text);

        void Git(params string[] arguments)
        {
            using Process git = Process.Start(new ProcessStartInfo("git", arguments) { WorkingDirectory = root.Place })!;
            git.WaitForExit();
            Assert.Equal(0, git.ExitCode);
        }
    }
}
