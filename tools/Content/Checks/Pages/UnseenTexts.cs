using System.Numerics;

namespace Clankdown.Tools;

/// <summary>Texts of the layouts that no sample page shows: nobody has looked whether they fit.</summary>
sealed class UnseenTexts
{
    readonly Dictionary<(string Name, Vector2 Room), string> _all = [];
    readonly HashSet<(string Name, Vector2 Room)> _seen = [];

    public IEnumerable<string> Mistakes =>
        _all.Where(text => !_seen.Contains(text.Key)).Select(text => $"content/screens/pages.txt: no page shows the text {text.Key.Name} \"{text.Value}\"");

    /// <summary>Notes which texts a page shows and which it hides. Those of one name and size belong to the same part.</summary>
    public void Look(Node page)
    {
        foreach (Label label in page.All<Label>(off: true))
            if (label is { IsSample: true, Term: { } term } && HasWords(term))
            {
                (string, Vector2) text = (label.Node.Name, label.Size);
                _all[text] = term;
                if (label.Active)
                    _seen.Add(text);
            }
    }

    static bool HasWords(string term) => !term.StartsWith('=') || term.Contains('@');
}
