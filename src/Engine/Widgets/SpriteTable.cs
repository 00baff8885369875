using System.Numerics;

namespace Clankdown.Engine;

/// <summary>All drawings and pictures of the interface by name, and the other names that the game gives them (content/sprites.txt).</summary>
public sealed class SpriteTable
{
    const string Drawings = "drawings", Portraits = "portraits/", Figures = "figures/";

    static readonly Vector2 Portrait = new(200, 220);

    readonly Dictionary<string, Vector2> _sizes = [];
    readonly Dictionary<string, string?> _found = [];
    readonly Aliases _aliases = new(Content.Load<string>("sprites") ?? "");

    public SpriteTable()
    {
        foreach (string file in Content.List(Drawings))
            foreach (string line in (Content.Load<string>(file) ?? "").Split('\n'))
                if (line.StartsWith("draw ") && line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [_, var name, var width, var height, ..])
                    _sizes[name] = new(Numeral.Read(width), Numeral.Read(height));
                else if (line.StartsWith("skin "))
                    _sizes[line.Split(' ')[1].Trim()] = default;
        foreach (string file in Content.List(Portraits))
            _sizes[file[Portraits.Length..]] = Portrait;
        foreach (string file in Content.List(Figures))
            _sizes["large-" + file[Figures.Length..]] = Portrait;
    }

    public static SpriteTable Current => App.State<SpriteTable>();

    public IReadOnlyCollection<string> Names => _sizes.Keys;

    /// <summary>The drawing that a name stands for, or null.</summary>
    public string? Find(string name)
    {
        if (!_found.TryGetValue(name, out string? found))
            _found[name] = found = _sizes.ContainsKey(name) ? name : _aliases.Place(name) is { } other && _sizes.ContainsKey(other) ? other : null;
        return found;
    }

    public bool Has(string name) => Find(name) != null;

    /// <summary>The size that a drawing was made in; null for what fits any box.</summary>
    public Vector2? SizeOf(string name) => Find(name) is { } found && _sizes[found] != default ? _sizes[found] : null;
}
