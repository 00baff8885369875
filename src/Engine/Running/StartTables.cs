using System.Runtime.CompilerServices;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Preloads the large tables that a game's first scene needs.</summary>
public static class StartTables
{
    /// <summary>Reads them on worker threads while the program does other things.</summary>
    public static void ReadAhead()
    {
        Task.Run(() => SongBook.Shipped);
        Task.Run(() => Cookbook.Shipped);
        Task.Run(() => RuntimeHelpers.RunClassConstructor(typeof(ComponentTable).TypeHandle));
    }
}
