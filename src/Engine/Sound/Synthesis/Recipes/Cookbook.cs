namespace Clankdown.Engine.Synthesis;

/// <summary>
/// All recipes of content/sounds. `kind` declares a template or an instrument, `sound` a sound of the game, in the groups
/// named above it; the names of all sounds below `owner` begin alike.
/// </summary>
public sealed class Cookbook
{
    public const string Folder = "sounds";

    readonly ContentFolder _content;
    readonly Dictionary<string, Recipe> _kinds = [], _sounds = [];
    readonly Dictionary<string, Substance> _substances = [];
    readonly Dictionary<string, Tune> _tunes = [];
    readonly Dictionary<string, TextLine> _owners = [];

    string[] _groups = [];
    TextLine? _owner;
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
        foreach (Recipe kind in _kinds.Values)
            Follow(kind, [kind]);
    }

    /// <summary>The game's own cookbook, read once.</summary>
    public static Cookbook Shipped => ContentFolder.Shipped.Once(static () => new Cookbook(ContentFolder.Shipped));

    public IReadOnlyDictionary<string, Recipe> Kinds => _kinds;

    public IReadOnlyDictionary<string, Recipe> Sounds => _sounds;

    internal IReadOnlyDictionary<string, Substance> Substances => _substances;

    internal IReadOnlyDictionary<string, Tune> Tunes => _tunes;

    /// <summary>The recipe behind the path under which the game knows a sound: the last part is its name.</summary>
    public Recipe? Find(string path) => _sounds.GetValueOrDefault(path[(path.LastIndexOf('/') + 1)..]);

    /// <summary>The owner's version of a shared sound: its recipe with the owner's numbers. The shared one itself if it uses none of them.</summary>
    public Recipe Version(Recipe shared, string owner)
    {
        if (owner == shared.Owner || !_owners.TryGetValue(owner, out TextLine? line))
            return shared;

        Recipe own = new() { Name = $"{shared.Name}.{owner}", Where = shared.Where, Groups = shared.Groups };
        foreach (string number in line.Words.Skip(2))
            Set(own, line.Where, number);
        if (!own.Numbers.Keys.Any(shared.Numbers.ContainsKey))
            return shared;

        foreach (var (name, value) in shared.Numbers)
            own.Numbers.TryAdd(name, value);
        own.Lines.AddRange(shared.Lines);
        return own;
    }

    void Read(TextLine line)
    {
        switch (line[0])
        {
            case "group":
                _groups = line.Words[1..];
                _owner = null;
                _open = null;
                break;
            case "owner":
                _owner = line;
                _open = null;
                _owners[line[1]] = line;
                break;
            case "material":
                _substances[line[1]] = Substance.Read(line);
                break;
            case "tune":
                _tunes[line[1]] = Tune.Read(line);
                break;
            case "kind":
                _open = null;
                _open = Begin(line, line[1], [], null);
                _kinds[_open.Name] = _open;
                break;
            case "sound":
                _open = null;
                _open = Begin(line, _owner?[1] + line[1], _groups, _owner);
                if (!_sounds.TryAdd(_open.Name, _open))
                    throw new ContentError(line.Where, $"{_open.Name} exists twice");
                break;
            default:
                if (_open == null)
                    throw new ContentError(line.Where, $"\"{line[0]}\" stands outside a kind or sound");
                _open.Lines.Add(line);
                break;
        }
    }

    /// <summary>Finds kinds that use themselves, directly or through others, and removes the line that does it.</summary>
    void Follow(Recipe kind, IReadOnlyList<Recipe> entered)
    {
        foreach (TextLine line in kind.Lines.Where(line => line.Words is ["use", _, ..]).ToArray())
        {
            if (_kinds.GetValueOrDefault(line[1]) is not { } part)
                continue;
            if (entered.Contains(part))
            {
                kind.Lines.Remove(line);
                _content.Report(new(line.Where, $"use {part.Name}: it uses itself"));
            }
            else
            {
                Follow(part, [.. entered, part]);
            }
        }
    }

    /// <summary>NAME, then kinds whose lines and numbers it takes over, then own numbers as key=value.</summary>
    Recipe Begin(TextLine line, string name, string[] groups, TextLine? owner)
    {
        Recipe recipe = new() { Name = name, Where = line.Where, Groups = groups, Owner = owner?[1] ?? "" };
        foreach (string number in owner?.Words.Skip(2) ?? [])
            Set(recipe, owner!.Where, number);
        foreach (string word in line.Words.Skip(2))
        {
            if (_kinds.TryGetValue(word, out Recipe? basis))
            {
                foreach (var (key, value) in basis.Numbers)
                    recipe.Numbers[key] = value;
                recipe.Lines.AddRange(basis.Lines);
            }
            else
            {
                Set(recipe, line.Where, word);
                recipe.Own.Add(word.Split('=')[0]);
            }
        }
        return recipe;
    }

    void Set(Recipe recipe, string where, string text) => _content.Try(() =>
    {
        (string key, string value) = Formula.Setting(where, text);
        recipe.Numbers[key] = Formula.Value(where, value, recipe.Numbers);
    });
}
