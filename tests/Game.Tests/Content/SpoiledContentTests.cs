using System.Text.RegularExpressions;
using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tests;

/// <summary>Somebody mistypes a word somewhere in a recipe, a song or a screen.</summary>
public sealed partial class SpoiledContentTests : EngineTest
{
    /// <summary>How the files of a folder are read: the whole folder, or the one of a name.</summary>
    static readonly Dictionary<string, Action<ContentFolder, string>> Readers = new()
    {
        ["arenas"] = (content, name) => ArenaReader.Load(content, name),
        ["clips"] = (content, name) => Moves.OfStyle(content, name),
        ["effects"] = (content, _) =>
        {
            EffectBook book = EffectBook.Of(content);
            foreach (EffectBook.Entry effect in book.Entries.DistinctBy(effect => effect.Recipe))
                book.RecipeOf(effect, "grungy");
        },
        ["robots"] = (content, name) => RobotReader.Load(content, name, Path.Combine(content.Place, "baked")),
        ["screens"] = (_, name) => Content.Make($"screens/{name}")?.Destroy(),
        ["songs"] = (content, _) => new SongBook(content).Find(""),
        ["sounds"] = (content, _) => new Cookbook(content).Find(""),
        ["typeface"] = (_, _) => Content.Load<Typeface>("interface"),
    };

    public static TheoryData<string> Kinds => [.. Readers.Keys];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_mistake_is_told_with_its_file_and_line(string kind)
    {
        string shipped = ContentFolder.Shipped.Place, place = Path.Combine(Host.Folder, "content");
        foreach (string file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) != ".png"))
        {
            string copy = Path.Combine(place, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        string[] files = kind == "typeface" ? [Path.Combine(place, "interface.typeface")] : Directory.GetFiles(Path.Combine(place, kind), kind == "screens" ? "*.xml" : "*.txt");
        Array.Sort(files);
        Random random = new(1);
        int told = 0;
        for (int i = 0; i < Amount.Of(sample: 30, full: 500); i++)
        {
            string file = files[random.Next(files.Length)], whole = File.ReadAllText(file);
            Match[] words = [.. (kind == "screens" ? Quoted() : Word()).Matches(whole).Cast<Match>()];
            Match word = words[random.Next(words.Length)];
            File.WriteAllText(file, $"{whole[..word.Index]}1,5x{whole[(word.Index + word.Length)..]}");
            if (Read(kind, place, Path.GetFileNameWithoutExtension(file)) is { } mistake)
            {
                Assert.Matches(@"content/[^:]+:\d+: ", mistake);
                told++;
            }
            File.WriteAllText(file, whole);
        }
        Assert.True(told > 0);
        if (Host.Errors.Count > 0)
            ExpectedErrors.Add("content/");
    }

    string? Read(string kind, string place, string name)
    {
        int before = Host.Errors.Count;
        Content.Folder = new ContentFolder(place);
        return Record.Exception(() => Readers[kind](Content.Folder, name))?.Message ?? Host.Errors.ElementAtOrDefault(before);
    }

    [GeneratedRegex(@"(?<= )\S+")]
    private static partial Regex Word();

    [GeneratedRegex(@"(?<="")[^""\n]+(?="")")]
    private static partial Regex Quoted();
}
