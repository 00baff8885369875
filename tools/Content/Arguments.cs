namespace Clankdown.Tools;

/// <summary>Parses the arguments of a command: words, then options with their values ("--robots hanzo,tyrant").</summary>
sealed class Arguments
{
    readonly Dictionary<string, List<string>> _values = new() { [""] = [] };

    /// <param name="known">The options of the command, separated by spaces.</param>
    public Arguments(IEnumerable<string> args, string known)
    {
        string option = "";
        foreach (string arg in args)
            if (!arg.StartsWith("--", StringComparison.Ordinal))
            {
                _values[option].Add(arg);
            }
            else
            {
                option = arg[2..];
                if (!known.Split(' ').Contains(option))
                    throw new FormatException($"unknown option {arg}; this command takes {known}");
                _values[option] = [];
            }
    }

    public bool Has(string option) => _values.ContainsKey(option);

    /// <summary>A word before the first option.</summary>
    public string Word(int at, string what) => _values[""].ElementAtOrDefault(at) ?? throw new FormatException($"{what} is missing");

    public string? Word(int at) => _values[""].ElementAtOrDefault(at);

    public string? Text(string option) => _values.GetValueOrDefault(option)?.FirstOrDefault();

    public string[]? List(string option) => Text(option)?.Split(',');

    public float Number(string option, float otherwise) => Text(option) is { } word ? Numeral.Read(word) : otherwise;

    /// <summary>A whole number, at least 1.</summary>
    public int Count(string option, int otherwise)
    {
        int count = (int)Number(option, otherwise);
        return count > 0 ? count : throw new FormatException($"--{option} needs a number, at least 1");
    }

    public float[]? Numbers(string option) => List(option) is { } words ? [.. words.Select(Numeral.Read)] : null;

    /// <summary>The values of an option, or all possible ones if it is not given.</summary>
    public string[] Choices(string option, IReadOnlyCollection<string> all) => [.. List(option)?.Select(word => OneOf(all, word)) ?? all];

    /// <summary>The works that --tier names, or all; counted from 0.</summary>
    public int[] Works
    {
        get
        {
            string[] all = [.. Enumerable.Range(1, Career.WorksCount).Select(works => $"{works}")];
            return [.. Choices("tier", all).Distinct().Order().Select(works => Array.IndexOf(all, works))];
        }
    }

    public T Choice<T>(string option, T otherwise) where T : struct, Enum =>
        Text(option) is { } word ? Enum.Parse<T>(OneOf(Enum.GetNames<T>(), word)) : otherwise;

    /// <summary>A size in pixels, such as 1280x720.</summary>
    public (int Width, int Height) Size(string option) => Text(option)?.Split('x') switch
    {
        null => (PictureWindow.Width, PictureWindow.Height),
        [var width, var height] when int.TryParse(width, out int wide) && int.TryParse(height, out int high) && wide > 0 && high > 0 => (wide, high),
        _ => throw new FormatException($"--{option} needs WIDTHxHEIGHT"),
    };

    /// <summary>Finds a word in a list, ignoring case, and returns it as it is written there.</summary>
    public static string OneOf(IEnumerable<string> all, string word) =>
        all.FirstOrDefault(known => known.Equals(word, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"there is no '{word}', only {string.Join(", ", all)}");
}
