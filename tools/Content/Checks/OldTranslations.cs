using System.Diagnostics;
using System.Text;

namespace Clankdown.Tools;

/// <summary>The command "texts": lists the translations that did not change with their English text, so they may say something that is no longer true.</summary>
static class OldTranslations
{
    const string English = "English";

    public static IEnumerable<string> Run(string[] args)
    {
        string commit = args.FirstOrDefault("HEAD");
        string[] changed = [.. Changed(English, commit)];
        foreach (string language in Texts.Languages.Where(language => language != English))
            foreach (string key in changed.Except(Changed(language, commit)))
                Console.WriteLine($"{language}: {key}");
        return [];
    }

    /// <summary>The keys whose text was another one in a commit.</summary>
    static IEnumerable<string> Changed(string language, string commit)
    {
        string file = $"texts/{language}.csv";
        ProcessStartInfo show = new("git", ["-C", ContentFolder.Shipped.Place, "show", $"{commit}:./{file}"]) { RedirectStandardOutput = true, StandardOutputEncoding = Encoding.UTF8 };
        using Process git = Process.Start(show)!;
        Dictionary<string, string> before = Read(git.StandardOutput.ReadToEnd());
        git.WaitForExit();
        if (git.ExitCode != 0)
            throw new InvalidOperationException($"git cannot show {file} in {commit}");

        return Read(ContentFolder.Shipped.Text(file)!).Where(text => before.GetValueOrDefault(text.Key, text.Value) != text.Value).Select(text => text.Key);
    }

    static Dictionary<string, string> Read(string table) => new DataFile("texts", table).Rows.ToDictionary(row => row["key"], row => row["text"]);
}
