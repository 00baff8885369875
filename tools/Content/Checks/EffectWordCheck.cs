using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks the words that lines of effects wait for, "only gold": some effect must have each of them.</summary>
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
    }
}
