using System.Globalization;
using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>The command line options.</summary>
sealed record PlaytestOptions(IReadOnlyList<string> Scripts, int Seed, double? Speed, (int Width, int Height)? Window, string Out, LogLevel? Log = null, bool Renews = false)
{
    /// <summary>Parses the command line; null if it is invalid.</summary>
    public static PlaytestOptions? Read(string[] args)
    {
        List<string> scripts = [];
        bool renews = false;
        Dictionary<string, string> given = new() { ["--seed"] = "0", ["--speed"] = "", ["--window"] = "", ["--out"] = ".", ["--log"] = "" };
        for (int i = 0; i < args.Length; i++)
        {
            if (!args[i].StartsWith('-'))
                scripts.Add(args[i]);
            else if (args[i] == "--renew")
                renews = true;
            else if (given.ContainsKey(args[i]) && i + 1 < args.Length)
                given[args[i]] = args[++i];
            else
                return null;
        }
        try
        {
            int[] window = [.. given["--window"].Split('x', StringSplitOptions.RemoveEmptyEntries).Select(n => int.Parse(n, CultureInfo.InvariantCulture))];
            return new(
                scripts,
                int.Parse(given["--seed"], CultureInfo.InvariantCulture),
                given["--speed"] == "" ? null : double.Parse(given["--speed"], CultureInfo.InvariantCulture),
                window is [] ? null : window is [var width, var height] ? (width, height) : throw new FormatException(),
                given["--out"],
                given["--log"] is "" ? null : Enum.TryParse(given["--log"], ignoreCase: true, out LogLevel level) ? level : throw new FormatException(),
                renews);
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
