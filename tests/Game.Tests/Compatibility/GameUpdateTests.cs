/*
 * Checks to whom QNGameUpdateManager offers a new version, that skipping holds for one version
 * only, and which addresses WebPage passes on to the host. The offer is read from the variable
 * forceUpdateConfig, which each test sets before it checks.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class GameUpdateTests : ServicesTest
{
    /// <summary>
    /// The braces are missing so that a case can add further fields.
    /// </summary>
    const string Page = """ "IsSDKEnable":true,"AppStoreUrlAndroid":"https://example.org/game","NewVersion":"9.0" """;

    /// <summary>
    /// The country is stored as AUSTRIA and matches "Austria", so letter case does not count.
    /// Without IsSDKEnable, without an address or with the running version as the new one, nothing
    /// is offered.
    /// </summary>
    [Theory]
    [InlineData(Page, true)]
    [InlineData(Page + ""","EligibleCountry":["Austria"]""", true)]
    [InlineData(Page + ""","EligibleCountry":["Norway"]""", false)]
    [InlineData(Page + ""","ExcludedVersions":["CURRENT"]""", false)]
    [InlineData(""" "IsSDKEnable":true,"AppStoreUrlAndroid":"https://example.org/game","NewVersion":"CURRENT" """, false)]
    [InlineData(""" "IsSDKEnable":true,"NewVersion":"9.0" """, false)]
    [InlineData(""" "AppStoreUrlAndroid":"https://example.org/game","NewVersion":"9.0" """, false)]
    public void An_update_is_offered_to_whom_it_is_meant_for(string config, bool isOffered)
    {
        QNPlayerPref.SetString("QN_PLUGINS_COUNTRY_NAME", "AUSTRIA");
        // Of the three braces the outer one is part of the JSON. CURRENT becomes the version that
        // is running.
        GameVariables.Set("forceUpdateConfig", $$"""{{{config.Replace("CURRENT", Utility.GetAPKVersion())}}}""");
        Assert.Equal(isOffered, QNGameUpdateManager.CheckForGameUpdate().IsVersionChanged);
    }

    [Fact]
    public void A_skipped_version_is_not_offered_again_but_the_next_one_is()
    {
        GameVariables.Set("forceUpdateConfig", "{" + Page + "}");
        // Skipping takes no version, so this check has to come first to make 9.0 the one that is
        // skipped.
        QNGameUpdateManager.CheckForGameUpdate();
        QNGameUpdateManager.SetSkipUpdateState(true);
        Assert.False(QNGameUpdateManager.CheckForGameUpdate().IsVersionChanged);

        GameVariables.Set("forceUpdateConfig", "{" + Page.Replace("9.0", "9.1") + "}");
        Assert.True(QNGameUpdateManager.CheckForGameUpdate().IsVersionChanged);
    }

    [Theory]
    [InlineData("https://example.org/game", true)]
    [InlineData("http://example.org", true)]
    [InlineData("file:///usr/bin/true", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void Only_web_pages_are_opened(string address, bool opens)
    {
        Assert.Equal(opens, WebPage.Open(address));
        // A refused address must not reach the host at all.
        Assert.Equal(opens ? 1 : 0, Host.Pages.Count);
    }
}
