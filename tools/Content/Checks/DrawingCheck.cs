using System.Text.RegularExpressions;
using Clankdown.Desktop.Interface;

namespace Clankdown.Tools;

/// <summary>Whether the interface can draw every picture that it has. Reports the first mistake of each file.</summary>
static partial class DrawingCheck
{
    const float MostOutside = 0.25f;        // of the picture's larger side

    /// <summary>The numbers behind these are no lengths.</summary>
    static readonly string[] Other = ["add", "ink", "light", "mirror", "tone", "turn"];

    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App app = new(host);
        using InterfaceView view = new(app, isDry: true);
        Sprite sprite = new Node("picture").Add<Sprite>();
        sprite.Size = new(64, 64);
        HashSet<string> mistakes = [];
        foreach (string name in SpriteTable.Current.Names)
            try
            {
                sprite.Name = name;
                do
                    view.Draw((int)host.Window.X, (int)host.Window.Y);
                while (!view.IsComplete);
            }
            catch (InvalidDataException e)
            {
                mistakes.Add(PlainError.Tell(e));
            }
        return
        [
            .. mistakes.Concat(host.Errors).Where(mistake => !IsOfPart(mistake)),
            .. FindGaps(),
            .. FindForgotten(),
            .. FindUnread(),
            .. FindOutside(),
            .. FindGlued(),
        ];
    }

    static IEnumerable<TextLine> Lines => Check.Lines("drawings", "//");

    /// <summary>A part lacks the "$hi" that only the drawings around it can give.</summary>
    static bool IsOfPart(string mistake)
    {
        if (mistake.Contains("there is no step", StringComparison.Ordinal) || Gap().Match(mistake) is not { Success: true } gap)
            return false;

        string given = gap.Groups["name"].Value + "=";
        return Lines.SelectMany(line => line.Words).Any(word => word.StartsWith(given, StringComparison.Ordinal));
    }

    /// <summary>A name that nothing asks for was mistyped. Some are put together from parts: "tile-" and a colour, a button and "-down".</summary>
    static IEnumerable<string> FindForgotten()
    {
        AskedNames asked = new(ContentFolder.Shipped);
        HashSet<string> used =
        [
            .. from line in Lines
               from word in line.Words.Skip(line.Words is ["draw" or "skin", ..] ? 2 : 1)
               select word[(word.IndexOf('=') + 1)..],
            .. TextLine.Read(ContentFolder.Shipped, "sprites.txt").Select(line => line.Words[^1]),
        ];
        foreach (TextLine line in Lines)
            if (line.Words is ["draw" or "skin", var name, ..] && !IsAsked(name) && !IsAskedInParts(name))
                yield return $"{line.Where}: nobody draws \"{name}\"{(asked.Meant(name, SpriteTable.Current.Has) is { } meant ? $", but \"{meant}\" is asked for" : "")}";

        bool IsAsked(string name) => used.Contains(name) || asked.Has(name);

        bool IsAskedInParts(string name)
        {
            int end = name.LastIndexOfAny(['-', '_']);
            return end > 0 && IsAsked(name[..end]) && (asked.Has(name[end..]) || asked.Has(name[(end + 1)..]));
        }
    }

    /// <summary>A value "lean=0.5" for which no drawing has a "$lean", and which stands nowhere else, was mistyped.</summary>
    static IEnumerable<string> FindUnread()
    {
        HashSet<string> read = [.. Lines.SelectMany(line => Gap().Matches(line.Text)).Select(gap => gap.Groups["name"].Value)];
        return from line in Lines
               from word in line.Words
               where word.IndexOf('=') > 0
               group line.Where by word.Split('=')[0] into places
               where !read.Contains(places.Key) && places.Count() == 1
               select $"{places.First()}: nothing reads {places.Key}=";
    }

    /// <summary>A corner far outside of its picture has lost its point, or a blank. Skins have no size of their own.</summary>
    static IEnumerable<string> FindOutside()
    {
        float size = 0;
        foreach (TextLine line in Lines)
            if (line.Words is ["draw", _, var width, var height, ..])
                size = Numeral.TryRead(width, out float across) && Numeral.TryRead(height, out float down) ? Math.Max(across, down) : 0;
            else if (line.Words[0] == "skin")
                size = 0;
            else if (size > 0 && !Other.Contains(line.Words[0]))
                foreach (string word in line.Words)
                    if (Numeral.TryRead(word.TrimStart('M', 'L', 'C', 'Q', 'H', 'V'), out float place) && (place > size * (1 + MostOutside) || place < -size * MostOutside))
                        yield return $"{line.Where}: \"{word}\" lies far outside of the picture, which is {size} large";
    }

    /// <summary>The pen goes by "M34 2 L8 5 Z". A letter without its number, or right behind another one, has lost a blank or has one too many.</summary>
    static IEnumerable<string> FindGlued() =>
        from line in Lines
        where line.Words[0] is "cut" or "fill" or "glow" or "line" or "over" or "plate"
        from word in line.Words.Skip(1)
        where Glued().IsMatch(word)
        select $"{line.Where}: \"{word}\": each letter stands right before its first number";

    /// <summary>The code counts up names that end with a number: behind one that is missing it finds none.</summary>
    static IEnumerable<string> FindGaps()
    {
        HashSet<string> names = [.. SpriteTable.Current.Names];
        foreach (string name in names)
            if (NameBefore(name) is { } before && !names.Contains(before))
                yield return $"{PlaceOf(name)}: there is no {before}, so nobody will find {name}";
    }

    /// <summary>"card_02" for "card_03"; null for the first of a series, and for all others.</summary>
    static string? NameBefore(string name)
    {
        if (Numbered().Match(name) is not { Success: true } parts)
            return null;

        string digits = parts.Groups["number"].Value;
        int number = int.Parse(digits);
        string form = digits[0] == '0' ? $"D{digits.Length}" : "D";
        return number > 1 ? parts.Groups["series"].Value + (number - 1).ToString(form) : null;
    }

    static string PlaceOf(string drawing) => Lines.FirstOrDefault(line => line.Words is ["draw" or "skin", var name, ..] && name == drawing)?.Where ?? "content/drawings";

    [GeneratedRegex(@"^[MLCQHV]$|^[\d.-]+[MLCQHVZ]")]
    private static partial Regex Glued();

    /// <summary>"crate-3", "card_03".</summary>
    [GeneratedRegex(@"^(?<series>.+[-_])(?<number>\d{1,3})$")]
    private static partial Regex Numbered();

    [GeneratedRegex(@"(?<!\$)\$(?<name>\w+)")]
    private static partial Regex Gap();
}
