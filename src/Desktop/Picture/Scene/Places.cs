using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>A cache of arenas. Once its foreman is beaten, an arena keeps its special light on.</summary>
/// <param name="forget">Frees the meshes of an arena on the graphics card.</param>
sealed class Places(ContentFolder content, Action<IEnumerable<Mesh>> forget)
{
    const int Kept = 2;                 // that of the fight, and that behind the menus
    const string Won = ", won";

    readonly LruCache<Arena> _all = new(Kept, name => Read(content, name), arena => forget(arena.Meshes));

    /// <summary>The arena as it looks at this point of the career; null while it is still being read.</summary>
    public Arena? Take(string name) => _all.Take(Arenas.IsLit(name, Fights.Chosen) ? name + Won : name);

    static Arena Read(ContentFolder content, string name)
    {
        bool isWon = name.EndsWith(Won, StringComparison.Ordinal);
        return ArenaReader.Load(content, isWon ? name[..^Won.Length] : name, isWon);
    }
}
