using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Names the buttons of the screens that nothing in the game's code asks for: a press on them does nothing.</summary>
static partial class ButtonCheck
{
    public static IEnumerable<string> Run(string[] args) => Find();

    public static IEnumerable<string> Find()
    {
        string source = Path.Combine(Path.GetDirectoryName(ContentFolder.Shipped.Place)!, "src", "Game");
        HashSet<string> asked = [.. Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Quoted().Matches(File.ReadAllText(file)))
            .SelectMany(match => match.Groups[1].Value.Split('/'))
            .Select(Plain)];
        using App app = new(new HeadlessHost());
        SamplePages samples = new();
        return samples.Names.SelectMany(page => samples.Open(page).All<Button>(off: true)).Select(Name)
            .Where(name => !asked.Contains(Plain(name[(name.LastIndexOf('/') + 1)..]))).Distinct().Order(StringComparer.Ordinal)
            .Select(name => $"{name}: no code asks for this button").ToArray();
    }

    /// <summary>Several alike differ by their number: "Slot0", "slot_bg_{i}".</summary>
    static string Plain(string name) => Number().Replace(name, "");

    static string Name(Button button)
    {
        Node node = button.Node;
        while (node.Name == "")
            node = node.Parent!;
        Node screen = node;
        while (screen.Parent is { Parent.Parent: not null })     // below the page, which is below the scene's top
            screen = screen.Parent;
        return $"{screen.Name}/{node.Name}";
    }

    [GeneratedRegex("\"([^\"\\n]+)\"")]
    private static partial Regex Quoted();

    [GeneratedRegex(@"\{[^}]*\}|\d+")]
    private static partial Regex Number();
}
