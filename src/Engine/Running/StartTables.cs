using System.Runtime.CompilerServices;

namespace Clankdown.Engine;

/// <summary>The large tables that a game's first scene asks for.</summary>
public static class StartTables
{
    /// <summary>Workers read them, while the program does other things.</summary>
    public static void ReadAhead()
    {
        Task.Run(() => SoundTable.Shipped);
        Task.Run(() => RuntimeHelpers.RunClassConstructor(typeof(ComponentTable).TypeHandle));
    }
}
