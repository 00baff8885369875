using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderBalanceTests : GameTest
{
    [Fact]
    public void Older_names_read_and_change_the_numbers_of_the_balance()
    {
        GameCalculation balance = GameCalculation.Instance;
        Assert.Equal((600, 0.25f, 1f), (balance.batteryRegenerationSec, balance.unit_health_per_sec, balance.unit_spp_per_sec));

        (balance.batteryRegenerationSec, balance.unit_health_per_sec, balance.unit_spp_per_sec) = (60, 0.5f, 2);
        Assert.Equal((60, 2, 150), (balance.Number("battery_level"), balance.Number("bench_repair"), balance.Number("meter_bench")));
    }

    [Fact]
    public void Older_tables_get_the_numbers_that_they_do_not_have_from_the_game()
    {
        File.Delete(Path.Combine(Content.Folder.Place, "data/config/balance.txt"));
        Content.Folder = new ContentFolder(Content.Folder.Place);
        Assert.Equal(0.62f, GameCalculation.Instance.Number("distance"));
        Assert.True(GameCalculation.Instance.Number("tag_lock") > 0);
    }
}
