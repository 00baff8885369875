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

    static readonly HashSet<string> NameOptions = ["strength", "heavier", "colours", "grade", "size", "with", "lasts", "on"];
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
        foreach (Line line in Line.Read(folder, NamesFile, NameOptions))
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

    // NAME RECIPE [strength n] [heavier n] [colours NAME] [grade NAME] [size n] [with WORD] [lasts seconds] [on BONE,BONE]
    void ReadName(Line line)
    {
        string recipe = line.Word(0), colours = Text("colours", "");
        if (colours is not ("" or "GRADE") && !_palettes.ContainsKey(colours))
            throw line.Error($"colours.txt has no '{colours}'");

        Dose dose = new(line.Number("strength", 0.5f), colours, Text("grade", ""), line.Number("size", 1), Text("with", ""));
        float heavier = line.Number("heavier", 0), lasts = line.Number("lasts", 2);
        string[] on = Text("on", "Spine2").Replace('_', ' ').Split(',');
        foreach (var (name, grade) in Spell(line.Verb))
        {
            Dose own = dose with { Grade = grade ?? dose.Grade, Colours = dose.Colours == "GRADE" ? grade! : dose.Colours };
            var entry = new Entry(name, recipe, own, heavier, lasts, on, line);
            if (!_entries.TryAdd(entry.Name, entry))
                throw line.Error($"the name {entry.Name} stands here twice");
        }

        string Text(string option, string otherwise) => line.Has(option) ? line.Word(0, option) : otherwise;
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

        List<Emitter> layers = [];
        entry.Line.ReadBy(line =>
        {
            layers = Layers(entry.Recipe, dose, line);
            if (layers.Count == 0)
                throw line.Error($"nothing in {entry.Recipe}.txt is meant for this name");
        });
        return _recipes[(entry.Recipe, dose)] = new EffectRecipe(layers);
    }

    /// <param name="isUsed">Whether another recipe uses this one.</param>
    List<Emitter> Layers(string recipe, Dose dose, Line caller, bool isUsed = false)
    {
        string file = $"effects/{recipe}.txt";
        if (!_folder.Has(file))
            throw caller.Error($"there is no content/{file}");

        List<Emitter> layers = [];
        foreach (Line line in Line.Read(_folder, file, EmitterReader.Options))
            line.ReadBy(_ =>
            {
                if (line.Verb == "use")
                    layers.AddRange(isUsed ? throw line.Error($"{recipe} is used itself and cannot use another one") : Used(line, dose));
                else if (new EmitterReader(line, dose, Colours(dose.Colours)).Read() is { } layer)
                    layers.Add(layer);
            });
        return layers;
    }

    // use RECIPE seconds strength: the lines of another recipe, later
    IEnumerable<Emitter> Used(Line line, Dose dose)
    {
        float wait = Number(1), strength = Number(2);
        return Layers(line.Word(0), dose with { Strength = strength }, line, isUsed: true).Select(layer => layer with { Wait = layer.Wait + wait });

        float Number(int i) => new Curve(line.Word(i), dose.Strength).At(0, 0);
    }
}
