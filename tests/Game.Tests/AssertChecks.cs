namespace Clankdown.Tests;

static class AssertChecks
{
    const int Most = 20;

    extension(Assert)
    {
        /// <summary>Fails with what a check has found, in full: <c>Assert.Empty</c> would cut each line off before it says what is wrong.</summary>
        public static void NoMistakes(IEnumerable<string> found)
        {
            string[] all = [.. found];
            string rest = all.Length > Most ? $"\n… and {all.Length - Most} more" : "";
            Assert.True(all is [], string.Join('\n', all.Take(Most)) + rest);
        }
    }
}
