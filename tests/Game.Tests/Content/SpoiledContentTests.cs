/*
 * Spoils a copy of the content and checks how the readers tell of it. CopyContent makes the copy
 * in the host's folder, Spoil changes one word in it and hands out the file's name while it is
 * spoilt, and an entry of Readers then loads that kind of content. A mistake can arrive as an
 * exception, as a line in Host.Errors or through the Flaws of a ContentFolder; Read brings the
 * first two together. Tests that cause logged errors enter them in ExpectedErrors.
 */
using System.Text.RegularExpressions;
using Clankdown.Art;
using Clankdown.Desktop.Interface;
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
        ["cipher"] = (content, _) =>
        {
            // The pair has to be read while the content stands in, before the using ends.
            // KeepAlive does nothing with the value, it only makes use of the expression.
            using (content.StandIn())
                GC.KeepAlive(CipherPair.Own);
        },
        ["drawings"] = (_, _) => new InterfaceView(App.Current, isDry: true).Dispose(),
        ["effects"] = (content, _) =>
        {
            // Making the book is followed by asking for the recipes, so that a mistake which shows
            // only there is met as well. Entries that share a recipe ask for it once.
            EffectBook book = EffectBook.Of(content);
            foreach (EffectBook.Entry effect in book.Entries.DistinctBy(effect => effect.Recipe))
                book.RecipeOf(effect, "grungy");
        },
        ["robots"] = (content, name) => RobotReader.Read(content, name),
        ["screens"] = (_, name) => Content.Make($"screens/{name}")?.Destroy(),
        ["songs"] = (content, _) => new SongBook(content).Find(""),
        ["sounds"] = (content, _) => new Cookbook(content),
        ["texts"] = (_, _) => Texts.Of("no_text"),
        ["typeface"] = (content, _) => Typeface.Of(content),
    };

    /// <summary>
    /// Pieces of the messages that .NET itself gives for null references, bad indices, missing or
    /// doubled keys and empty sequences, joined as one pattern. A player who reads one of them
    /// learns nothing about the line to mend.
    /// </summary>
    const string WordsForProgrammers = "instance of an object|bounds of the array|the dictionary|be null|Sequence contains|same key";

    /// <summary>
    /// Spoil looks for .txt or .xml files in a folder named after the kind, which suits neither
    /// cipher.json nor the .csv files of the texts. Any other reader added above is tested without
    /// a change here.
    /// </summary>
    public static TheoryData<string> Kinds => [.. Readers.Keys.Where(kind => kind is not ("cipher" or "texts"))];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_mistake_is_told_with_its_file_and_line(string kind)
    {
        string place = CopyContent();
        int told = 0, amount = Amount.Of(sample: 30, full: 500);
        foreach (string name in Spoil(kind, place))
        {
            // No mistake is a fair answer, since the nonsense may have landed where any word is
            // allowed.
            if (Read(kind, place, name) is { } mistake)
            {
                Assert.Matches(@"content/[^:]+:\d+: ", mistake);
                Assert.DoesNotMatch(WordsForProgrammers, mistake);
                told++;
            }
            // With an amount of 30, the loop ends after the 30th word if a mistake was told by
            // then. If not, it goes on to the first one that is, or until Spoil gives up after
            // 1000.
            if (--amount <= 0 && told > 0)          // many words are names, which may be anything
                break;
        }
        Assert.True(told > 0);
        // Some kinds may throw and log nothing, so errors are expected only if there were any.
        if (Host.Errors.Count > 0)
            ExpectedErrors.Add("content/");
    }

    /// <summary>Players see the rest of the robot, the place, the move or the effect.</summary>
    [Theory]
    [InlineData("arenas")]
    [InlineData("clips")]
    [InlineData("effects")]
    [InlineData("robots")]
    public void In_a_player_s_game_a_mistake_costs_no_more_than_its_line(string kind)
    {
        string place = CopyContent();
        int told = 0, amount = Amount.Of(sample: 30, full: 500);
        foreach (string name in Spoil(kind, place))
        {
            List<string> mistakes = [];
            // With Flaws set, the reader has to hand its mistakes over and carry on. An exception
            // here fails the test, unlike in the one above, where it counts as telling.
            Readers[kind](new ContentFolder(place) { Flaws = mistakes.Add }, name);
            Assert.All(mistakes, mistake => Assert.Matches(@"^content/[^:]+:\d+: ", mistake));
            Assert.InRange(mistakes.Count, 0, 2);       // one a file: a colour that is missing is missed elsewhere, too
            told += mistakes.Count;
            if (--amount <= 0 && told > 0)
                break;
        }
        // Without this, a reader that swallows its mistakes would pass, as an empty list satisfies
        // both checks in the loop.
        Assert.True(told > 0);
    }

    [Theory]
    [InlineData("\"iv\": \"", "\"iv\": \"+", "iv: a text of 16 letters is needed")]
    [InlineData("\"iv\"", "\"vi\"", "iv: a text of 16 letters is needed")]
    public void A_cipher_that_is_cut_is_told(string from, string to, string mistake)
    {
        // One case makes the text a letter too long, the other renames its key so that there is
        // none; both must give the same answer. Replace changes nothing if the file is laid out
        // differently, and then Read has no mistake to return.
        string place = CopyContent(), file = Path.Combine(place, "cipher.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace(from, to));
        Assert.Equal($"content/cipher.json: {mistake}", Read("cipher", place, ""));
    }

    /// <summary>As an editor leaves it that crashes while it saves.</summary>
    [Theory]
    [InlineData("interface.typeface", "there is no letter")]
    [InlineData("texts/English.csv", "the file is empty")]
    public void An_empty_file_is_told(string file, string mistake)
    {
        ExpectedErrors.Add($"content/{file}:1: {mistake}");
        // Edits puts the empty text in place of the file without touching the disk, and Log.Error
        // sends the mistakes to the log, where the line entered above expects them.
        new ContentFolder(ContentFolder.Shipped.Place) { Flaws = Log.Error, Edits = new Dictionary<string, string> { [file] = "" } }.StandIn();
        // Both are asked for in either case, so that one body serves the typeface and the texts.
        // The values themselves do not matter.
        _ = Typesetter.Current;
        _ = Texts.Of("no_text");
    }

    [Theory]
    [InlineData("robot NOBODY")]
    [InlineData(null)]
    public void Another_robot_stands_in_for_one_without_a_body(string? recipe)
    {
        // Two ways to have no body: a recipe that holds only a name, and, for null, no file at
        // all.
        string place = CopyContent(), file = Path.Combine(place, "robots/jackhammer.txt");
        File.Delete(file);
        if (recipe != null)
            File.WriteAllText(file, recipe);
        List<string> mistakes = [];
        ContentFolder content = new(place) { Flaws = mistakes.Add };
        Assert.NotEqual("NOBODY", RobotReader.Load(content, "jackhammer", Host.Folder).Name);
        // Just one mistake, and without a line number, because what is wrong is the file as a
        // whole and no line in it.
        Assert.StartsWith("content/robots/jackhammer.txt: ", Assert.Single(mistakes));

        ArtContent.Register();
        content.StandIn();
        Assert.NotNull(Content.Make("robots_ab/jackhammer/fbx/prefab/jackhammer"));         // what the rules fight with
        Assert.NotNull(Content.Load<Clip>("robots_ab/jackhammer/animation/unique/robot@jackhammer_stance"));
        Assert.NotNull(Content.Load<Clip>("robots/animation/showcase/robot@jackhammer_showcase"));
        Assert.NotNull(Content.Load<Clip>("robots/animation/showcase/showcaseCamera/spcam@jackhammer_showcase"));
    }

    /// <summary>A slip of the finger can ask for what no machine has, or for what never ends.</summary>
    [Theory]
    [InlineData("arenas/subway", "group g\nput g\nend\nput g", "'g' puts itself")]
    [InlineData("arenas/subway", "use nowhere", "there is no content/arenas/shared/nowhere.txt")]
    [InlineData("arenas/subway", "group g\nend\nput g copies 1000000000 1 0 0", "copies: \"1000000000\" is not between 0 and 1000")]
    [InlineData("arenas/subway", "group g\nend\nput g arc 1000000000 1 0 90", "arc: \"1000000000\" is not between 0 and 1000")]
    [InlineData("arenas/subway", "group g\nend\ngroup h\nput g copies 1000 1 0 0\nend\nput h copies 1000 1 0 0", "more than 100000 groups")]
    [InlineData("robots/jackhammer", "box D 1000 .1 .1", "a corner is more than 30 m away")]
    [InlineData("robots/jackhammer", "box D .1 .1 .1 copies 1000000000 1 0 0", "copies: \"1000000000\" is not between 0 and 1000")]
    [InlineData("sounds/30-menu", "kind round\nuse round", "there is no kind \"round\" above this line")]
    [InlineData("songs/works", "band works", "band: it cannot take over another one")]
    [InlineData("drawings/skins", "skin wide bleed=1000000000", "bleed: \"1000000000\" is not between 0 and 200")]
    [InlineData("drawings/skins", "skin own like=nobody", "there is no skin \"nobody\"")]
    [InlineData("drawings/skins", "skin twice bleed=1 bleed=2", "bleed is given twice")]
    [InlineData("clips/brawler", "pose p\ntrail 1 2", "this belongs into a clip")]
    [InlineData("clips/brawler", "clip c\nframe 0 like nobody", "no pose 'nobody'")]
    [InlineData("clips/brawler", "clip c\nstrike 5 L", "'strike' needs more values")]
    [InlineData("texts/English", "term,\"A stray quote", "text: a quote is opened and never closed")]
    public void Mistake_that_would_end_the_game_is_reported_with_its_line(string file, string more, string mistake)
    {
        // The folder is the kind and the file has no ending here: "arenas/subway" is read by the
        // "arenas" reader under the name "subway". Single makes sure that just one file has that
        // name, whatever its ending.
        string place = CopyContent(), path = Directory.GetFiles(Path.Combine(place, Path.GetDirectoryName(file)!), Path.GetFileName(file) + ".*").Single();
        // The newline in front keeps the first added word from joining the last line, should the
        // file end without one.
        File.AppendAllText(path, "\n" + more);
        string told = Read(Path.GetDirectoryName(file)!, place, Path.GetFileName(file))!;
        Assert.Matches($@"^content/{file}\.\w+:\d+: ", told);
        // Limits on each count do not suffice: a group of 1000 copies that is itself put 1000
        // times asks for 1,000,000 groups with no number above 1000. That case therefore expects
        // the limit on the sum.
        Assert.Contains(mistake, told);
        // The mistake may have been thrown or logged, and one may lead to more, so whatever was
        // logged is expected.
        ExpectedErrors.AddRange(Host.Errors);
    }

    /// <summary>
    /// Calls the reader of shapes directly, without any content. Only the last word is out of
    /// range, and it has to be refused before a list of that many corners is built.
    /// </summary>
    [Theory]
    [InlineData("star")]
    [InlineData("gear")]
    public void A_drawing_has_no_more_corners_than_can_be_seen(string shape) =>
        Assert.Contains($"{shape}: \"1000000000\" is not between 0 and 1000",
            Assert.Throws<FormatException>(() => DrawingShapes.Read([shape, "50", "50", "40", "20", "1000000000"])).Message);

    /// <summary>Writes nonsense in place of one word, somewhere, again and again; answers each time where it stands now.</summary>
    static IEnumerable<string> Spoil(string kind, string place)
    {
        // Only the folder itself is searched, not those below it, as the readers are given a bare
        // name without a path.
        string[] files = kind == "typeface" ? [Path.Combine(place, "interface.typeface")]
            : Directory.GetFiles(Path.Combine(place, kind), kind == "screens" ? "*.xml" : "*.txt");
        // The system promises no order of files. Sorted, and with the fixed seed below, the same
        // content is spoilt in the same places on each run, so a failure can be repeated.
        Array.Sort(files);
        Random random = new(1);
        for (int i = 0; i < 1000; i++)
        {
            string file = files[random.Next(files.Length)], whole = File.ReadAllText(file);
            // Each file needs at least one such word, as picking from an empty list throws.
            Match[] words = [.. (kind == "screens" ? Quoted() : Word()).Matches(whole).Cast<Match>()];
            Match word = words[random.Next(words.Length)];
            // The nonsense is no number, because of its comma and its letter, and an unlikely
            // name: "tempo 120" becomes "tempo 1,5x".
            File.WriteAllText(file, $"{whole[..word.Index]}1,5x{whole[(word.Index + word.Length)..]}");
            // The caller reads the file while this waits, and the text is put back when it asks
            // for the next one. A caller that breaks off leaves its last word spoilt in the copy.
            yield return Path.GetFileNameWithoutExtension(file);
            File.WriteAllText(file, whole);
        }
    }

    string CopyContent()
    {
        string place = Path.Combine(Host.Folder, "content");
        ContentCopy.Make(place);
        return place;
    }

    string? Read(string kind, string place, string name)
    {
        // Earlier rounds may have logged errors already. If there were 2, the element at 2 is the
        // first new one, and null if nothing was added.
        int before = Host.Errors.Count;
        new ContentFolder(place).StandIn();
        // The copy stands in by now, so the reader gets it by way of ContentFolder.Shipped. A
        // thrown message comes before a logged one; null means that nobody complained.
        return Record.Exception(() => Readers[kind](ContentFolder.Shipped, name))?.Message ?? Host.Errors.ElementAtOrDefault(before);
    }

    /// <summary>
    /// A word counts only after a space, so the first one of a line that is not indented stays as
    /// it is.
    /// </summary>
    [GeneratedRegex(@"(?<= )\S+")]
    private static partial Regex Word();

    /// <summary>
    /// The quotes are looked at but not part of the match, so they survive the replacement. An
    /// empty value does not match.
    /// </summary>
    [GeneratedRegex(@"(?<="")[^""\n]+(?="")")]
    private static partial Regex Quoted();
}
