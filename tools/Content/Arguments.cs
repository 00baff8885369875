using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Parses what follows a command: words, then options ("--robots hanzo,tyrant") with their values.</summary>
sealed class Arguments
{
    readonly Dictionary<string, List<string>> _values = new() { [""] = [] };

    /// <param name="known">The options that the command understands, with blanks between.</param>
    public Arguments(IEnumerable<string> args, string known)
    {
        string option = "";
        foreach (string arg in args)
            if (!arg.StartsWith("--", StringComparison.Ordinal))
                _values[option].Add(arg);
            else if (known.Split(' ').Contains(arg[2..]))
                _values[option = arg[2..]] = [];
            else
                throw new FormatException($"unknown option {arg}; this command takes {known}");
    }

    public bool Has(string option) => _values.ContainsKey(option);

    /// <summary>A word before the first option.</summary>
    public string Word(int at, string what) => _values[""].ElementAtOrDefault(at) ?? throw new FormatException($"{what} is missing");

    public string? Word(int at) => _values[""].ElementAtOrDefault(at);

    public string? Text(string option) => _values.GetValueOrDefault(option)?.FirstOrDefault();

    public string[]? List(string option) => Text(option)?.Split(',');

    public float Number(string option, float otherwise) => Text(option) is { } word ? Numeral.Read(word) : otherwise;

    /// <summary>A count, at least 1.</summary>
    public int Count(string option, int otherwise) =>
        (int)Number(option, otherwise) is > 0 and var count ? count : throw new FormatException($"--{option} needs a number from 1 on");

    public float[]? Numbers(string option) => List(option) is { } words ? [.. words.Select(Numeral.Read)] : null;

    /// <summary>Those that are named behind an option, or all.</summary>
    public string[] Choices(string option, IReadOnlyCollection<string> all) => [.. List(option)?.Select(word => OneOf(all, word)) ?? all];

    public T Choice<T>(string option, T otherwise) where T : struct, Enum =>
        Text(option) is { } word ? Enum.Parse<T>(OneOf(Enum.GetNames<T>(), word)) : otherwise;

    /// <summary>"1280x720".</summary>
    public (int Width, int Height) Size(string option) => Text(option)?.Split('x') switch
    {
        null => (PictureWindow.Width, PictureWindow.Height),
        [var width, var height] when int.TryParse(width, out int wide) && int.TryParse(height, out int high) && wide > 0 && high > 0 => (wide, high),
        _ => throw new FormatException($"--{option} needs WIDTHxHEIGHT"),
    };

    /// <summary>"x,y,z,tx,ty,tz,degrees": where it stands, what it looks at, how much it sees.</summary>
    public Viewpoint? View(string option) => Numbers(option) switch
    {
        null => null,
        [var x, var y, var z, var tx, var ty, var tz, var degrees] => new(new Vector3(x, y, z), new Vector3(tx, ty, tz), degrees),
        _ => throw new FormatException($"--{option} needs x,y,z,tx,ty,tz,degrees"),
    };

    /// <summary>The word as it is written among all that there are.</summary>
    public static string OneOf(IEnumerable<string> all, string word) =>
        all.FirstOrDefault(known => known.Equals(word, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"there is no '{word}', only {string.Join(", ", all)}");
}
