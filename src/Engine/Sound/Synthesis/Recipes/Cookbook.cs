namespace Clankdown.Engine.Synthesis;

/// <summary>
/// All recipes of content/sounds. `kind` declares a template or an instrument, `sound` a sound of the game, in the group
/// named above it; the names of all sounds below `owner` begin alike.
/// </summary>
public sealed class Cookbook
{
    public const string Folder = "sounds";

    static readonly Recipe Nobody = new() { Name = "", Where = "", Group = "" };

    readonly ContentFolder _content;
    readonly Dictionary<string, Recipe> _kinds = [], _sounds = [];
    readonly Dictionary<string, Substance> _substances = [];
    readonly Dictionary<string, Tune> _tunes = [];

    string _group = "";
    Recipe _owner = Nobody;     // only its name and numbers
    Recipe? _open;

    public Cookbook(ContentFolder content)
    {
        _content = content;
        foreach (string name in content.List(Folder))
            if (content.File(name, ending => ending == ".txt") is { } file)
            {
                content.ReadLines(file, Read);
                _open = null;
            }
        foreach (Recipe sound in _sounds.Values)
        {
            content.Try(() => sound.Seconds = new Patch(this, sound, sound.Numbers).Seconds);
            foreach (TextLine line in sound.Lines.Where(line => line[0] == "guest"))
                content.Try(() => sound.Guests.Add((Find(line), line.Number(2, sound.Numbers), line.Number(3, sound.Numbers))));
        }
    }

    /// <summary>The game's own cookbook, read once for the whole process, because it never changes.</summary>
    public static Cookbook Shipped => ContentFolder.Shipped.Once(static () => new Cookbook(ContentFolder.Shipped));

    public IReadOnlyDictionary<string, Recipe> Kinds => _kinds;

    public IReadOnlyDictionary<string, Recipe> Sounds => _sounds;

    internal IReadOnlyDictionary<string, Substance> Substances => _substances;

    internal IReadOnlyDictionary<string, Tune> Tunes => _tunes;

    void Read(TextLine line)
    {
        switch (line[0])
        {
            case "group":
                _group = line[1];
                _owner = Nobody;
                _open = null;
                break;
            case "owner":
                _open = null;
                _owner = Begin(line, line[1], Nobody);
                break;
            case "material":
                _substances[line[1]] = Substance.Read(line);
                break;
            case "tune":
                _tunes[line[1]] = Tune.Read(line);
                break;
            case "kind":
                _open = null;
                _open = Begin(line, line[1], Nobody);
                Add(_open, _kinds);
                break;
            case "sound":
                _open = null;
                _open = Begin(line, _owner.Name + line[1], _owner);
                Add(_open, _sounds);
                break;
            default:
                if (_open == null)
                    throw new ContentError(line.Where, $"\"{line[0]}\" stands outside a kind or sound");
                if (line[0] == "use" && (line[1] == _open.Name || !_kinds.ContainsKey(line[1])))
                    throw new ContentError(line.Where, $"there is no kind \"{line[1]}\" above this line");
                _open.Lines.Add(line);
                break;
        }
    }

    /// <summary>NAME, then kinds whose lines and numbers it takes over, then numbers as key=value.</summary>
    Recipe Begin(TextLine line, string name, Recipe owner)
    {
        Recipe recipe = new() { Name = name, Where = line.Where, Group = _group };
        recipe.TakeOver(owner);
        foreach (string word in line.Words.Skip(2))
            if (_kinds.TryGetValue(word, out Recipe? kind))
                recipe.TakeOver(kind);
            else
                _content.Try(() => Set(recipe, line, word));
        return recipe;
    }

    Recipe Find(TextLine guest) => _sounds.GetValueOrDefault(guest[1]) ?? throw new ContentError(guest.Where, $"there is no sound \"{guest[1]}\"");

    static void Set(Recipe recipe, TextLine line, string setting)
    {
        (string key, string value) = Formula.Setting(line.Where, setting);
        if (line[0] == "sound" && !recipe.Numbers.ContainsKey(key))
            throw new ContentError(line.Where, $"none of its kinds has a number \"{key}\"");

        recipe.Numbers[key] = Formula.Value(line.Where, value, recipe.Numbers);
    }

    static void Add(Recipe recipe, Dictionary<string, Recipe> all)
    {
        if (!all.TryAdd(recipe.Name, recipe))
            throw new ContentError(recipe.Where, $"{recipe.Name} exists twice");
    }
}
