namespace Clankdown.Tests;

/// <summary>How much a long check does: a sample in "./test", all of it in "./test --long".</summary>
static class Amount
{
    public static int Of(int sample, int full) => Environment.GetEnvironmentVariable("CLANKDOWN_LONG") == "1" ? full : sample;
}
