/*
 * Runs one headless game per window shape, in parallel, and opens each sample page in it. A page
 * first comes to rest and gets the checks for keys, controls and sprites in the first language.
 * The checks of texts and overlaps are then repeated in each language with sample texts, longest
 * texts and longest words. All shapes write into one concurrent dictionary from mistake to places,
 * which is sorted and shortened once the last shape is done.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Clankdown.Tools;

/// <summary>
/// Opens every page of the interface with sample values, in three window sizes and all languages. Finds texts that do not fit or overlap,
/// controls that the arrow keys do not reach, hidden panels, and sprites without a drawing.
/// </summary>
public static class PageCheck
{
    const int StepsToRest = 100, Examples = 3;

    internal static readonly (string Name, Vector2 Window)[] Shapes = [("4:3", new(960, 720)), ("16:9", new(1280, 720)), ("21:9", new(1680, 720))];

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "lang");
        return Find(args.Choices("lang", Texts.Languages), args.Word(0)?.Split(','));
    }

    /// <summary>
    /// An iterator: nothing is opened until the caller enumerates the result. Without a list of
    /// pages, it takes all sample pages.
    /// </summary>
    public static IEnumerable<string> Find(IReadOnlyList<string> languages, IReadOnlyCollection<string>? pages = null)
    {
        ConcurrentDictionary<string, ConcurrentBag<string>> found = [];
        Parallel.ForEach(Shapes, new ParallelOptions { MaxDegreeOfParallelism = Shapes.Length }, shape =>
        {
            using HeadlessHost host = new() { Window = shape.Window };
            using App app = new(host);
            SamplePages samples = new();
            foreach (string page in pages ?? samples.Names)
                foreach (string mistake in Try(() => Page(app, samples, page, languages)))
                    found.GetOrAdd(mistake, _ => []).Add($"{page} {shape.Name}");
            foreach (string mistake in host.Errors)
                found.GetOrAdd(mistake, _ => []).Add(shape.Name);
        });
        foreach (var (mistake, places) in found.OrderBy(pair => pair.Key, StringComparer.Ordinal))
        {
            // With five places, three are listed, followed by "and 2 more".
            string others = places.Count > Examples ? $" and {places.Count - Examples} more" : "";
            yield return $"{mistake} | {string.Join(", ", places.Order().Take(Examples))}{others}";
        }
    }

    /// <summary>Checks a page. If it cannot be built, that is its only mistake.</summary>
    static IEnumerable<string> Try(Func<IEnumerable<string>> look)
    {
        try
        {
            // Works only because Page returns a finished set. A lazy sequence would throw later,
            // in the caller's loop and outside this try.
            return look();
        }
        catch (FormatException e)
        {
            return [e.Message];
        }
    }

    static HashSet<string> Page(App app, SamplePages samples, string name, IReadOnlyList<string> languages)
    {
        HashSet<string> mistakes = [];
        // Needs at least one language, as the page is built and first checked in languages[0].
        Texts.Language = languages[0];
        Node page = samples.Open(name);
        for (int i = 0; i < StepsToRest; i++)
            app.Step(default);
        mistakes.UnionWith(KeyCheck.Find(app));
        mistakes.UnionWith(ControlCheck.FindCut(page));
        mistakes.UnionWith(ControlCheck.FindHidden(page));
        mistakes.UnionWith(page.All<Sprite>(off: true).Where(sprite => sprite.Name != "" && !SpriteTable.Current.Has(sprite.Name))
            .Select(sprite => $"{ShownText.Path(sprite.Node)}: there is no drawing \"{sprite.Name}\""));
        foreach (string language in languages)
        {
            Texts.Language = language;
            LongTexts texts = LongTexts.Of(language);
            Look(language);
            // A long text shows where the room runs out, a long word where breaking the line
            // cannot help. Each filling is undone before the next, so that the sample terms are
            // what gets replaced and restored.
            foreach (bool word in new[] { false, true })
                using (texts.Fill(page, word))
                    Look(language);
        }
        return mistakes;

        void Look(string language) => mistakes.UnionWith(TextPlaces.Find(page).Concat(OverlapCheck.Find(page)).Select(mistake => $"{language}: {mistake}"));
    }
}
