namespace Clankdown.Game;

/// <summary>What the picture runs on. Memory in megabytes; 0 where nobody can tell.</summary>
public sealed record Machine(int Processors, int SystemMemory, int GraphicsMemory = 0, int ShaderLevel = 0)
{
    const int Megabyte = 1 << 20;

    public static Machine Here { get; } = new(Environment.ProcessorCount, (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte));
}
