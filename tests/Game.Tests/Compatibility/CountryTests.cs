/*
 * Checks when QNCountryUtil asks the service for the player's country, and that calls made while
 * an answer is still on its way do not ask again.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class CountryTests : ServicesTest
{
    [Theory]
    [InlineData("1.5", 36 * 60, false)]
    [InlineData("1.5", 36 * 60 + 1, true)]
    [InlineData("0", 100000, false)]
    [InlineData("often", 100000, false)]
    public void It_is_asked_for_again_after_the_days_that_a_variable_names(string days, int minutes, bool isAsked)
    {
        Open();
        GameVariables.Set("QN_COUNTRY_SERVER_REFRESH_DAYS", days);
        // 1.5 days are 2160 minutes: exactly that many is too early, one more is enough. Zero or a
        // word turns asking off. The L matters, since 100000 minutes in milliseconds exceed an
        // int.
        QNPlayerPref.SetLong("QN_COUNTRY_LAST_SERVER_HIT", Util.GetLocalMilliSeconds() - minutes * 60000L);
        Assert.Equal(isAsked, QNCountryUtil.Instance.CanRefreshUserCountryFromServer());
    }

    [Fact]
    public void Unknown_country_is_requested_only_once()
    {
        RawServer server = new(_ => RawServer.Good("", "country_code: no\r\n"));
        Open(server);
        // Both calls return at once with an empty text, before the answer is there.
        Assert.Equal("", QNCountryUtil.GetCountry() + QNCountryUtil.GetCountry());
        Await(() => QNCountryUtil.Instance.GetCountryCodeFromLocalCache() != null);

        // The service said "no"; codes are kept in capitals.
        Assert.Equal("NO", QNCountryUtil.GetCountryCode());
        Assert.Single(server.Questions);
    }
}
