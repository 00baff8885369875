/*
 * Checks that a hand-edited settings file is read leniently: a remark does no harm, and a wrong
 * value is reported with its place while the rest is kept. The shipped text is changed by one
 * replacement, and the result is compared with the unchanged one.
 */
namespace Clankdown.Tests;

/// <summary>Files in JSON that people edit.</summary>
public sealed class EditedJsonTests : EngineTest
{
    const string File = "content/config/qn_ad_mediation_config.txt";

    /// <summary>
    /// The wrong value is put in front and the right one moves to the name "other". In the last
    /// case two spellings meet the same member, which makes two mistakes.
    /// </summary>
    [Theory]
    [InlineData("\"safeAgeForChildren\"", "// a remark\n \"safeAgeForChildren\"", 0)]
    [InlineData("\"safeAgeForChildren\":", "\"safeAgeForChildren\": \"ten\", \"other\":", 1)]
    [InlineData("\"safeAgeForChildren\":", "\"safeAgeForChildren\": \"ten\", \"SafeAgeForChildren\": \"nine\", \"other\":", 2)]
    public void A_remark_is_allowed_and_a_wrong_value_costs_only_itself(string from, string to, int mistakes)
    {
        string text = ContentFolder.Shipped.Text(File["content/".Length..])!;
        Assert.Contains(from, text);
        AdMediationConfig right = AdMediationConfig.CreateInstance(text)!, edited = AdMediationConfig.CreateInstance(text.Replace(from, to))!;
        Assert.NotEmpty(right.placements);
        Assert.Equal(right.placements.Count, edited.placements.Count);
        if (mistakes > 0)
            ExpectedErrors.Add(File);
        _ = AdMediationConfig.CreateInstance(text.Replace(from, to));       // read again, but told once
        string[] told = [.. Host.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text)];
        Assert.Equal(mistakes, told.Length);
        int line = text[..text.IndexOf(from, StringComparison.Ordinal)].Count(sign => sign == '\n') + 1;
        // The first mistake names the line, counted from 1, and later ones just the path.
        Assert.All(told, (mistake, i) => Assert.Matches($@"^{File}{(i == 0 ? $":{line}" : "")}: \$\.[sS]afeAgeForChildren", mistake));
    }
}
