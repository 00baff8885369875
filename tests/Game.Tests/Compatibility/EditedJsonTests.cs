/*
 * Takes a shipped configuration, edits one field as a person might, and checks what
 * AdMediationConfig makes of it.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Files in JSON that people edit.</summary>
public sealed class EditedJsonTests : EngineTest
{
    const string File = "content/data/qn_ad_mediation_config.txt";

    [Theory]
    [InlineData("// a remark\n \"interstitialDelayInSec\":", true)]
    [InlineData("\"interstitialDelayInSec\": \"ten\", \"other\":", false)]
    public void A_remark_is_allowed_and_a_wrong_value_is_told_once_with_its_line(string edited, bool isRight)
    {
        const string Field = "\"interstitialDelayInSec\":";
        string text = PackagedContent.Of(Shipped).Text(File["content/".Length..])!;
        Assert.Contains(Field, text);
        // The wrong text is read twice, and the single error expected below shows that it is told
        // only once.
        for (int times = 0; times < 2; times++)
            Assert.Equal(isRight, AdMediationConfig.CreateInstance(text.Replace(Field, edited)) != null);
        if (isRight)
            return;

        ExpectedErrors.Add(File);
        // Line breaks before the field, plus one. The wrong edit adds no line break, so the number
        // also holds for the edited text.
        int line = text[..text.IndexOf(Field, StringComparison.Ordinal)].Count(sign => sign == '\n') + 1;
        Assert.StartsWith($"{File}:{line}: $.adMonetizationKeys.interstitialDelayInSec", Assert.Single(Host.Errors));
    }
}
