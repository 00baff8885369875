using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>The arenas. Once its foreman is beaten, a place has its special light on for good.</summary>
/// <param name="forget">Frees what an arena that makes room has on the graphics card.</param>
sealed class Places(ContentFolder content, Action<IEnumerable<Mesh>> forget)
{
    const int Kept = 2;                 // the ring, and what lies behind the menus
    const string Won = ", won";

    readonly LruCache<Arena> _all = new(Kept, name => ArenaReader.Load(content, name.Replace(Won, ""), name.EndsWith(Won, StringComparison.Ordinal)),
        arena => forget(arena.Meshes));

    /// <summary>The arena as it looks at this point of the career; null while it is still being read.</summary>
    public Arena? Take(string name) => _all.Take(CareerPlace.IsWon(name) ? name + Won : name);
}
