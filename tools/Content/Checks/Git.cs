using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Clankdown.Tools;

/// <summary>Asks git for differences, one hunk a place, whatever the user's own settings are.</summary>
static class Git
{
    static readonly string[] Diff =
    [
        "--no-optional-locks", "-c", "core.quotePath=false",
        "diff", "--unified=0", "--inter-hunk-context=0", "--no-color", "--no-ext-diff", "--no-textconv", "--no-renames", "--src-prefix=", "--dst-prefix=",
    ];

    /// <summary>What has changed below a folder since the last commit. Nothing without git or a repository.</summary>
    public static string Changes(string root, string folder) => Run(root, [.. Diff, "--relative", "HEAD", "--", folder]);

    /// <summary>What would have changed if this text stood in a file.</summary>
    public static string Changes(string root, string file, string text) => Run(root, [.. Diff, "--no-index", "--", file, "-"], text);

    static string Run(string root, string[] arguments, string input = "")
    {
        try
        {
            using Process git = Process.Start(new ProcessStartInfo("git", arguments)
            {
                WorkingDirectory = root,
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,           // "not a git repository"
                StandardInputEncoding = new UTF8Encoding(false),
                StandardOutputEncoding = Encoding.UTF8,
            })!;
            git.BeginErrorReadLine();
            git.StandardInput.Write(input);
            git.StandardInput.Close();
            string answer = git.StandardOutput.ReadToEnd();
            git.WaitForExit();
            return answer;
        }
        catch (Win32Exception)
        {
            return "";                                  // it is not installed
        }
    }
}
