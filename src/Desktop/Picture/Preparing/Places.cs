using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>The arenas. Once its foreman is beaten, a place has its special light on for good.</summary>
sealed class Places(ContentFolder content, Gpu gpu)
{
    const int Kept = 2;

    readonly Shelf<Arena> _held = Make(content, gpu, won: false), _won = Make(content, gpu, won: true);

    /// <summary>The arena as it looks at this point of the career; null while it is still being read.</summary>
    public Arena? Take(string name) => (CareerPlace.IsWon(name) ? _won : _held).Take(name);

    static Shelf<Arena> Make(ContentFolder content, Gpu gpu, bool won) =>
        new(Kept, name => ArenaReader.Load(content, name, won), arena => gpu.Forget(arena.Meshes));
}
