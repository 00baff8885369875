using System.Collections.Concurrent;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>All particle effects by the names that the game asks for: names.txt maps each name to a recipe and its parameters.</summary>
public sealed class EffectBook
{
    const string NamesFile = "effects/names.txt";

    public const int Ranks = 6;                         // from no promotion to five

    /// <summary>The material families of robots, each with a palette of its name.</summary>
    public static readonly IReadOnlyList<string> Families = ["grungy", "sleek", "scifi"];

    static readonly string[] Grades = ["bronze", "silver", "gold"];

    /// <param name="ByWeight">How much stronger it is for a robot of twice the usual weight.</param>
    /// <param name="Lasts">Seconds that continuous emitters run if the game does not say.</param>
    /// <param name="On">Bones on which the contact sheet shows it.</param>
    public sealed record Entry(string Name, string Recipe, Dose Dose, float ByWeight, float Lasts, string[] On, Line Line)
    {
        /// <summary>Whether the effect shows a blow that lands.</summary>
        public bool IsBlow => Recipe is "hit" or "thud";

        /// <summary>Whether the effect shows where a guard has caught a blow.</summary>
        public bool IsCatch => Recipe == "guard";
    }

    readonly ContentFolder _folder;
    readonly Palette _white = new();
    readonly Dictionary<string, Palette> _palettes = [];
    readonly Dictionary<string, Entry> _entries = [];
    readonly ConcurrentDictionary<(string, Dose), EffectRecipe> _recipes = [];

    public static EffectBook Of(ContentFolder folder) => folder.Once(() => new EffectBook(folder));

    EffectBook(ContentFolder folder)
    {
        _folder = folder;
        foreach (Line line in Line.Read(folder, "effects/colours.txt"))
            line.ReadBy(ReadColours);
        foreach (Line line in Line.Read(folder, NamesFile))
            line.ReadBy(ReadName);
    }

    public IReadOnlyCollection<Entry> Entries => _entries.Values;

    void ReadColours(Line line)
    {
        if (line.Verb != "colours")
            throw new FormatException("a line starts with 'colours'");
        if (!_palettes.TryAdd(line.Word(0), new Palette(line)))
            throw new FormatException("these colours stand here twice");
    }

    // NAME RECIPE [strength n] [heavier n] [colours NAME] [size n] [with WORD] [lasts seconds] [on BONE,BONE]
    void ReadName(Line line)
    {
        string[] words = line.Rest.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length % 2 == 0)
            throw new FormatException("needs a recipe, then options with one value each");

        Dose dose = new(0.5f, "");
        float heavier = 0, lasts = 2;
        string[] on = ["Spine2"];
        for (int i = 1; i < words.Length; i += 2)
        {
            string value = words[i + 1];
            float Number() => new Curve(value, 0).At(0, 0);
            switch (words[i])
            {
                case "strength":
                    dose = dose with { Strength = Number() };
                    break;
                case "heavier":
                    heavier = Number();
                    break;
                case "size":
                    dose = dose with { Size = Number() };
                    break;
                case "colours":
                    if (value != "GRADE" && !_palettes.ContainsKey(value))
                        throw new FormatException($"colours.txt has no '{value}'");
                    dose = dose with { Colours = value };
                    break;
                case "grade":
                    dose = dose with { Grade = value };
                    break;
                case "with":
                    dose = dose with { With = value };
                    break;
                case "lasts":
                    lasts = Number();
                    break;
                case "on":
                    on = value.Replace('_', ' ').Split(',');
                    break;
                default:
                    throw new FormatException($"'{words[i]}' means nothing here");
            }
        }
        foreach (var (name, grade) in Spell(line.Verb))
        {
            Dose own = dose with { Grade = grade ?? dose.Grade, Colours = dose.Colours == "GRADE" ? grade! : dose.Colours };
            var entry = new Entry(name, words[0], own, heavier, lasts, on, line);
            if (!_entries.TryAdd(entry.Name, entry))
                throw new FormatException($"the name {entry.Name} stands here twice");
        }
    }

    /// <summary>GRADE and RANK in a name stand for each grade and each rank.</summary>
    static IEnumerable<(string Name, string? Grade)> Spell(string name)
    {
        if (!name.Contains("GRADE"))
            return [(name, null)];

        int ranks = name.Contains("RANK") ? Ranks : 1;
        return from grade in Grades
               from rank in Enumerable.Range(0, ranks)
               select (name.Replace("GRADE", grade).Replace("RANK", $"{rank}"), (string?)grade);
    }

    /// <summary>Recipes that no name uses.</summary>
    public IEnumerable<string> Unused() =>
        _folder.List("effects").Select(name => name["effects/".Length..]).Except(["names", "colours", .. _entries.Values.Select(e => e.Recipe)]).Order();

    public bool Has(string name) => _entries.ContainsKey(name[(name.LastIndexOf('/') + 1)..]);

    /// <summary>Finds an effect by its whole path or by the last part of it.</summary>
    public Entry Find(string name)
    {
        if (_entries.TryGetValue(name[(name.LastIndexOf('/') + 1)..], out Entry? entry))
            return entry;

        string? meant = Entries.FirstOrDefault(known => known.Recipe == name)?.Name ?? Spelling.Nearest(name, _entries.Keys);
        throw new FormatException($"names.txt has no effect '{name}'{(meant == null ? "" : $" (write {meant})")}");
    }

    public Palette Colours(string name) => _palettes.GetValueOrDefault(name, _white);

    /// <param name="family">Colours and particles for effects that have none of their own.</param>
    /// <param name="weight">The weight of the robot that it belongs to.</param>
    public EffectRecipe RecipeOf(Entry entry, string family, float weight = 1)
    {
        Dose dose = entry.Dose.Colours == "" ? entry.Dose with { Colours = family } : entry.Dose;
        if (entry.ByWeight != 0)
            dose = dose with { Strength = MathF.Round(Math.Clamp(dose.Strength + entry.ByWeight * (weight - 1), 0, 1), 1) };
        if (_recipes.TryGetValue((entry.Recipe, dose), out EffectRecipe? known))
            return known;

        Emitter[] layers = [];
        entry.Line.ReadBy(line =>
        {
            layers = [.. Layers(entry.Recipe, dose, line)];
            if (layers.Length == 0)
                throw line.Error($"nothing in {entry.Recipe}.txt is meant for this name");
        });
        return _recipes[(entry.Recipe, dose)] = new EffectRecipe(layers);
    }

    IEnumerable<Emitter> Layers(string recipe, Dose dose, Line caller, bool used = false)
    {
        string file = $"effects/{recipe}.txt";
        if (!_folder.Has(file))
            throw caller.Error($"there is no content/{file}");

        return Line.Read(_folder, file).SelectMany(LayersOf);

        IEnumerable<Emitter> LayersOf(Line line)
        {
            if (line.Verb != "use")
                return EmitterReader.Read(line, dose, Colours(dose.Colours)) is { } layer ? [layer] : [];

            return used ? throw line.Error($"{caller.Word(0)} is used itself and cannot use another one") : Used(line, dose);
        }
    }

    // use RECIPE seconds strength: the lines of another recipe, later
    IEnumerable<Emitter> Used(Line line, Dose dose)
    {
        float wait = 0, strength = 0;
        line.ReadBy(l =>
        {
            wait = new Curve(l.Word(1), dose.Strength).At(0, 0);
            strength = new Curve(l.Word(2), dose.Strength).At(0, 0);
        });
        return Layers(line.Word(0), dose with { Strength = strength }, line, used: true).Select(l => l with { Wait = l.Wait + wait });
    }
}
