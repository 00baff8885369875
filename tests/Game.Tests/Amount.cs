namespace Clankdown.Tests;

/// <summary>How much a long check does: a sample in "./test", all of it in "./test --long".</summary>
static class Amount
{
    public static int Of(int sample, int full) => Environment.GetEnvironmentVariable("CLANKDOWN_LONG") == "1" ? full : sample;

    /// <summary>So many of them from all over, the same each time, or all of them.</summary>
    public static IEnumerable<T> Some<T>(T[] all, int sample)
    {
        int amount = Of(sample, all.Length);
        return Enumerable.Range(0, amount).Select(i => all[i * all.Length / amount]);
    }
}
