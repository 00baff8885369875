/*
 * Writes a table with days counted from today, opens the game and expects the variable's value on
 * those days and null outside them.
 */
namespace Clankdown.Tests;

public sealed class GameVariablesTests : ServicesTest
{
    [Theory]
    [InlineData(0, 0, "1")]
    [InlineData(-9, -1, null)]
    [InlineData(1, 9, null)]
    [InlineData(-1, -9, "1")]       // over New Year
    [InlineData(1, -1, null)]
    public void A_feast_is_kept_on_its_days(int first, int last, string? expected)
    {
        string Day(int from) => Clock.Wall.GetUtcNow().AddDays(from).ToString("MM-dd");
        Write("services/seasons.csv", $"name,value,first,last\nACTIVATE_CHRISTMAS,1,{Day(first)},{Day(last)}\n");
        Open();
        // daily_rewards has no row in this table and must be on all the same.
        Assert.Equal((expected, true), (GameVariables.Get("ACTIVATE_CHRISTMAS"), GameVariables.IsOn("daily_rewards")));
    }
}
