/*
 * Writes a season with days counted from today, opens the game and expects its name on those days,
 * otherwise an empty one.
 */
namespace Clankdown.Tests;

public sealed class SeasonTests : ServicesTest
{
    [Theory]
    [InlineData(0, 0, "christmas")]
    [InlineData(-9, -1, "")]
    [InlineData(1, 9, "")]
    [InlineData(-1, -9, "christmas")]       // over New Year
    [InlineData(1, -1, "")]
    public void A_feast_is_kept_on_its_days(int first, int last, string expected)
    {
        // Days carry no year, so -1 and -9 make a season that wraps round.
        string Day(int from) => Clock.Wall.GetUtcNow().AddDays(from).ToString("MM-dd");
        Write("tables/seasons.csv", $"season,first,last\nchristmas,{Day(first)},{Day(last)}\n");
        Open();
        Assert.Equal(expected, Season.Name);
    }
}
