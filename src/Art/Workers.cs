namespace Clankdown.Art;

/// <summary>How many worker threads may share a long computation. There is no job system: .NET's thread pool does the work.</summary>
public static class Workers
{
    /// <summary>Leaves the other half for drawing, which needs the processor, too, if there is no graphics card.</summary>
    public static readonly ParallelOptions HalfOfProcessor = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
}
