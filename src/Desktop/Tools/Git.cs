using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Clankdown.Desktop.Tools;

/// <summary>Asks git for differences, one hunk a place, whatever the user's own settings are.</summary>
static class Git
{
    static readonly string[] Diff =
    [
        "--no-optional-locks", "-c", "core.quotePath=false",
        "diff", "--unified=0", "--inter-hunk-context=0", "--no-color", "--no-ext-diff", "--no-textconv", "--no-renames", "--src-prefix=", "--dst-prefix=",
    ];

    /// <summary>What has changed below a folder since the last commit. Null without git, a repository or a commit.</summary>
    public static string? Changes(string root, string folder) => Run(root, [.. Diff, "--relative", "HEAD", "--", folder]);

    /// <summary>What would have changed if this text stood in a file.</summary>
    public static string? Changes(string root, string file, string text) => Run(root, [.. Diff, "--no-index", "--", file, "-"], text);

    static string? Run(string root, string[] arguments, string input = "")
    {
        try
        {
            using Process git = Process.Start(new ProcessStartInfo("git", arguments)
            {
                WorkingDirectory = root,
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                StandardInputEncoding = new UTF8Encoding(false),
                StandardOutputEncoding = Encoding.UTF8,
            })!;
            git.BeginErrorReadLine();
            git.StandardInput.Write(input);
            git.StandardInput.Close();
            string answer = git.StandardOutput.ReadToEnd();
            git.WaitForExit();
            return git.ExitCode == 0 || answer != "" ? answer : null;         // it also ends with 1 where it has found differences
        }
        catch (Win32Exception)
        {
            return null;                                // it is not installed
        }
    }
}
