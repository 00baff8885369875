using System.Text.RegularExpressions;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks that some effect shows each recipe, and has the words that lines wait for: "only gold"; and that ranges begin with their smaller end.</summary>
static partial class EffectWordCheck
{
    const string Only = "only";

    public static IEnumerable<string> Find()
    {
        HashSet<string> given = [.. EffectBook.Families, .. EffectBook.Of(ContentFolder.Shipped).Entries.SelectMany(effect => (string[])[effect.Dose.Colours, effect.Dose.Grade, effect.Dose.With])];
        foreach (TextLine line in Check.Lines("effects"))
        {
            foreach (Match range in Range().Matches(line.Text))
                if (Numeral.Read(range.Groups[1].Value) is > 0 and var least && least > Numeral.Read(range.Groups[2].Value))
                    yield return $"{line.Where}: \"{range.Value}\" begins with its larger end";
            foreach (string word in line.Words.SkipWhile(word => word != Only).Skip(1).TakeWhile(word => !EmitterReader.Options.Contains(word)))
                if (!given.Contains(word))
                    yield return $"{line.Where}: no effect has \"{word}\", for which this line waits";
        }
        HashSet<string> painted = [.. EffectBook.Families, .. EffectBook.Of(ContentFolder.Shipped).Entries.Select(effect => effect.Dose.Colours)];
        foreach (TextLine line in TextLine.Read(ContentFolder.Shipped, "effects/colours.txt").Where(line => line.Words.Length > 1 && !painted.Contains(line[1])))
            yield return $"{line.Where}: no effect has the colours \"{line[1]}\"";
        IEnumerable<string> shown = EffectBook.Of(ContentFolder.Shipped).Entries.Select(effect => effect.Recipe)
            .Concat(Check.Lines("effects").Where(line => line.Words[0] == "use").Select(line => line.Words[1]));
        foreach (string idle in ContentFolder.Shipped.List("effects").Select(path => path.Split('/')[^1]).Except([.. shown, "names", "colours"]))
            yield return $"content/effects/{idle}.txt:1: nothing shows this recipe; content/effects/names.txt gives it a name";
    }

    /// <summary>".5..1.2". What changes with the strength of a blow, "1~2..3~4", is another matter.</summary>
    [GeneratedRegex(@"(?<=\s)(-?\d*\.?\d+)\.\.(-?(?:\d+(?:\.\d+)?|\.\d+))(?=\s|$)")]
    private static partial Regex Range();
}
