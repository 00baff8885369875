using System.Collections.Concurrent;

namespace Clankdown.Tools;

/// <summary>
/// Goes through the running menu as an advanced player, presses every kind of control once, and checks each view in the same way as
/// <see cref="PageCheck"/>, but with real values.
/// </summary>
public static class MenuCheck
{
    const int Games = 3, Examples = 3;

    public static IEnumerable<string> Run(string[] words) => Find(new Arguments(words, "lang").Choices("lang", Texts.Languages));

    public static IEnumerable<string> Find(IReadOnlyList<string> languages)
    {
        ConcurrentDictionary<string, ConcurrentBag<string>> found = [];
        Parallel.ForEach(languages.SelectMany(language => PageCheck.Shapes.Select(shape => (language, shape))),
            new ParallelOptions { MaxDegreeOfParallelism = Games }, game =>
        {
            foreach ((string place, string mistake) in new MenuVisitor(game.language, game.shape.Window).Visit())
                found.GetOrAdd(mistake, _ => []).Add($"{place} {game.shape.Name}");
        });
        foreach (var (mistake, places) in found.OrderBy(pair => pair.Key, StringComparer.Ordinal))
            yield return $"{mistake} | {string.Join(", ", places.Distinct().Order().Take(Examples))}";
    }
}
