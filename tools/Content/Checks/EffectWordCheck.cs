using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks that some effect shows each recipe, and has the words that lines wait for: "only gold".</summary>
static class EffectWordCheck
{
    const string Only = "only";

    public static IEnumerable<string> Find()
    {
        HashSet<string> given = [.. EffectBook.Families, .. EffectBook.Of(ContentFolder.Shipped).Entries.SelectMany(effect => (string[])[effect.Dose.Colours, effect.Dose.Grade, effect.Dose.With])];
        foreach (TextLine line in Check.Lines("effects"))
            foreach (string word in line.Words.SkipWhile(word => word != Only).Skip(1).TakeWhile(word => !EmitterReader.Options.Contains(word)))
                if (!given.Contains(word))
                    yield return $"{line.Where}: no effect has \"{word}\", for which this line waits";
        IEnumerable<string> shown = EffectBook.Of(ContentFolder.Shipped).Entries.Select(effect => effect.Recipe)
            .Concat(Check.Lines("effects").Where(line => line.Words[0] == "use").Select(line => line.Words[1]));
        foreach (string idle in ContentFolder.Shipped.List("effects").Select(path => path.Split('/')[^1]).Except([.. shown, "names", "colours"]))
            yield return $"content/effects/{idle}.txt:1: nothing shows this recipe; content/effects/names.txt gives it a name";
    }
}
