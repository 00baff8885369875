using System.Collections.Concurrent;
using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// All drawings and pictures of the interface by name, and their aliases (content/sprites.txt).
/// Read once for the whole process, because it never changes.
/// </summary>
public sealed class SpriteTable
{
    const string Drawings = "drawings", Portraits = "portraits/", Figures = "figures/";

    static readonly Vector2 Portrait = new(200, 220);

    readonly Dictionary<string, Vector2> _sizes = [];
    readonly ConcurrentDictionary<string, string?> _found = [];
    readonly Aliases _aliases;

    SpriteTable(ContentFolder content)
    {
        _aliases = new(content, "sprites.txt");
        foreach (string file in content.List(Drawings))
            content.ReadLines(file + ".txt", line =>
            {
                if (line.Words is ["draw", var drawing, var width, var height, ..])
                    _sizes[drawing] = new(Numeral.Read(width), Numeral.Read(height));
                else if (line.Words is ["skin", var skin, ..])
                    _sizes[skin] = default;
            }, remark: "//");
        foreach (string file in content.List(Portraits))
            _sizes[file[Portraits.Length..]] = Portrait;
        foreach (string file in content.List(Figures))
            _sizes["large-" + file[Figures.Length..]] = Portrait;
    }

    public static SpriteTable Current => ContentFolder.Shipped.Once(static () => new SpriteTable(ContentFolder.Shipped));

    public IReadOnlyCollection<string> Names => _sizes.Keys;

    /// <summary>The drawing that a name stands for, or null.</summary>
    public string? Find(string name) => _found.TryGetValue(name, out string? found) ? found : _found[name] = Look(name);

    public bool Has(string name) => Find(name) != null;

    /// <summary>The size that a drawing was made in; null if it fits any box.</summary>
    public Vector2? SizeOf(string name) => Find(name) is { } found && _sizes[found] != default ? _sizes[found] : null;

    string? Look(string name)
    {
        if (_sizes.ContainsKey(name))
            return name;
        return _aliases.Place(name) is { } other && _sizes.ContainsKey(other) ? other : null;
    }
}
