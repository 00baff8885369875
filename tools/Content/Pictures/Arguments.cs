using System.Globalization;
using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>What stands behind a command: words, then options ("--robots hanzo,tyrant") with their values.</summary>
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
                throw new FormatException($"there is no option {arg} here, only {known}");
    }

    public bool Has(string option) => _values.ContainsKey(option);

    /// <summary>A word before the first option.</summary>
    public string Word(int at, string what) => _values[""].ElementAtOrDefault(at) ?? throw new FormatException($"{what} is missing");

    public string? Word(int at) => _values[""].ElementAtOrDefault(at);

    public string? Text(string option) => _values.GetValueOrDefault(option)?.FirstOrDefault();

    public string[]? List(string option) => Text(option)?.Split(',');

    public float Number(string option, float otherwise) => Text(option) is { } word ? ToNumber(word) : otherwise;

    public float[]? Numbers(string option) => List(option) is { } words ? [.. words.Select(ToNumber)] : null;

    /// <summary>"x,y,z,tx,ty,tz,degrees": where it stands, what it looks at, how much it sees.</summary>
    public Viewpoint? View(string option) => Numbers(option) switch
    {
        null => null,
        [var x, var y, var z, var tx, var ty, var tz, var degrees] => new(new Vector3(x, y, z), new Vector3(tx, ty, tz), degrees),
        _ => throw new FormatException($"--{option} needs x,y,z,tx,ty,tz,degrees"),
    };

    public static float ToNumber(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException($"'{word}' is not a number");
}
