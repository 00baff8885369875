namespace Clankdown.Game;

/// <summary>The hardware. Memory in megabytes; 0 if unknown.</summary>
public sealed record Machine(int Processors, int SystemMemory, int GraphicsMemory = 0, int ShaderLevel = 0)
{
    const int Megabyte = 1 << 20;

    public static Machine Here { get; } = new(Environment.ProcessorCount, (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte));
}
