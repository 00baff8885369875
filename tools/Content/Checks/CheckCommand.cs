using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>The command "check": validates all content.</summary>
public static partial class CheckCommand
{
    internal static readonly Check[] All = Collect();

    public static IEnumerable<string> Run(string[] args) => Find(All);

    /// <summary>Runs checks. A mistake does not keep the others from being found.</summary>
    internal static IReadOnlyCollection<string> Find(IEnumerable<Check> checks, ContentFolder? content = null)
    {
        HashSet<string> mistakes = [], values = [];
        content ??= new(ContentFolder.Shipped.Place);
        content.Flaws = Add;
        using IDisposable reading = content.StandIn();
        foreach (Check check in checks.OrderBy(check => check.IsLast))
            if (!check.IsLast || mistakes.Count == 0)
                try
                {
                    foreach (string mistake in check.Find())
                        Add(mistake);
                }
                catch (Exception e)
                {
                    Add(e.GetBaseException() is FormatException ? ContentError.Name(e) : ContentError.Tell(e));
                }
        if (!mistakes.All(IsTrace))
            mistakes.RemoveWhere(IsTrace);      // exceptions in the game's code are consequences of the other mistakes
        return mistakes;

        static bool IsTrace(string mistake) => mistake.Contains("\n   at ", StringComparison.Ordinal);

        void Add(string mistake)
        {
            lock (mistakes)
                if (values.Add(ValueOf(mistake)))
                    mistakes.Add(mistake);
        }

        // a wrong value with its place: the game and several checks may read it, but one report is enough
        static string ValueOf(string mistake) => Value().Match(mistake) is { Success: true } value ? value.Value : mistake;
    }

    [GeneratedRegex("""^content/tables/\w+\.csv:\d+: \w+: "[^"]*" """)]
    private static partial Regex Value();

    /// <summary>Lists all checks. For that it reads tables, whose mistakes are ignored here: the checks report them.</summary>
    static Check[] Collect()
    {
        using IDisposable reading = new ContentFolder(ContentFolder.Shipped.Place) { Flaws = _ => { } }.StandIn();
        return
        [
            new(TableCheck.Find),
            new(TextCheck.Find),
            .. RecipeCheck.Each,
            .. ScreenCheck.Each,
            new(DrawingCheck.Find),
            new(AliasCheck.Find),
            new(XmlCheck.Find),
            new(LetterCheck.Find),
            new(GuideCheck.Find),
            new(ShaderCompiler.Find),
            new(SoundNameCheck.Find),
            new(SongCheck.Find),
            new(SpecialSoundCheck.Find),
            new(EffectCheck.Find),
            new(SamplePageCheck.Find),
            new(OpeningCheck.Find),
            new(ReadingCheck.Find, IsLast: true),
        ];
    }
}

/// <summary>Finds mistakes of one kind, and reports each with its file, line and field.</summary>
/// <param name="IsLast">Whether it only runs if the other checks have found nothing, as it would report their mistakes again.</param>
sealed record Check(Func<IEnumerable<string>> Find, bool IsLast = false)
{
    /// <summary>All lines of the text files in a folder.</summary>
    public static IEnumerable<TextLine> Lines(string folder, string remark = "#") =>
        ContentFolder.Shipped.List(folder).Select(name => ContentFolder.Shipped.File(name, ending => ending is ".txt" or ".band")).OfType<string>()
            .SelectMany(file => TextLine.Read(ContentFolder.Shipped, file, remark));
}
