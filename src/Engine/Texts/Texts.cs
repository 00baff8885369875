using System.Globalization;
using System.Text.RegularExpressions;

namespace Clankdown.Engine;

/// <summary>Localisation: the game's texts by key, in the player's language.</summary>
public static partial class Texts
{
    sealed class Store
    {
        public string Language = English;
        public readonly Dictionary<(string Language, string Term), string> Replaced = [];
        public int Edition;
    }

    const string English = "English";

    static Store All => App.State<Store>();

    /// <summary>With the separator for thousands; "\u00a0" is a space that never ends a line.</summary>
    static readonly (string Code, string Name, string Thousands)[] Spoken =
    [
        ("en", "English", ","), ("es", "Spanish", "\u00a0"), ("it", "Italian", "."), ("fr", "French", "\u00a0"), ("de", "German", "."),
        ("zh", "Chinese", ","), ("ko", "Korean", ","), ("ja", "Japanese", ","), ("ru", "Russian", "\u00a0"), ("pt", "Portuguese", "."),
    ];

    /// <summary>All languages, named like the files in content/texts.</summary>
    public static IReadOnlyList<string> Languages { get; } = [.. Spoken.Select(language => language.Name)];

    /// <summary>The language with a code such as "de"; null if the game is not translated into it.</summary>
    public static string? LanguageOf(string code) => Array.Find(Spoken, language => language.Code == code).Name;

    public static string Language
    {
        get => All.Language;
        set
        {
            if (All.Language == value)
                return;

            All.Language = value;
            Tell();
        }
    }

    /// <summary>Increases whenever texts may have changed.</summary>
    internal static int Edition => All.Edition;

    /// <summary>Raised when all labels have been updated.</summary>
    public static readonly Signal Changed = new();

    /// <summary>The text of a key; the English one if the language lacks it, else an empty one.</summary>
    public static string Of(string term) => Find(term) ?? "";

    public static string Capitals(string term) => Of(term).ToUpperInvariant();

    public static bool Has(string term) => Find(term) != null;

    /// <summary>A number as players of this language write it: 4000, but 10,000 or 10.000; 2.5 or 2,5.</summary>
    public static string Number(double number)
    {
        string thousands = Array.Find(Spoken, language => language.Name == Language).Thousands ?? "";
        return number.ToString("#,0.##", new NumberFormatInfo
        {
            NumberGroupSeparator = Math.Abs(number) < 10_000 ? "" : thousands,
            NumberDecimalSeparator = thousands is "," or "" ? "." : ",",
        });
    }

    /// <summary>A percentage as players of this language write it: 8%, or with a space in German and French.</summary>
    public static string Percent(double number) =>
        number.ToString("0", CultureInfo.InvariantCulture) + (Language is "German" or "French" ? "\u00a0%" : "%");

    /// <summary>How many texts are numbered like "tip_text_{0}", from 1 on.</summary>
    public static int Count(string numbered)
    {
        int count = 0;
        while (Has(numbered.Replace("{0}", $"{count + 1}")))
            count++;
        return count;
    }

    /// <summary>Replaces shipped texts of a language.</summary>
    public static void Replace(string language, IEnumerable<(string Term, string Text)> texts)
    {
        foreach (var (term, text) in texts)
            All.Replaced[(language, term)] = text;
        Tell();
    }

    /// <summary>
    /// The text of a key, with the values behind "|" filled in for {0}, {1} and so on: "circuit_no|3/4".
    /// After "=" it is taken literally, except that "@key@" in it is replaced. There are no plural forms.
    /// </summary>
    public static string Say(string pattern)
    {
        if (pattern == "")
            return "";
        if (pattern[0] == '=')
            return TermInside().Replace(pattern[1..].Replace("\\n", "\n"), match => Say(match.Groups[1].Value));

        string[] part = pattern.Split('|');
        string text = Of(part[0]);
        for (int i = 1; i < part.Length; i++)
            text = text.Replace($"{{{i - 1}}}", part[i]);
        return text;
    }

    static string? Find(string term) => Find(term, Language) ?? Find(term, English);

    static string? Find(string term, string language) =>
        All.Replaced.GetValueOrDefault((language, term)) ?? Content.Load<TextTable>("texts/" + language)?.GetValueOrDefault(term);

    static void Tell()
    {
        All.Edition++;
        Changed.Send();
    }

    [GeneratedRegex("@([^@\n]+)@")]
    private static partial Regex TermInside();
}
