using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>The shop's older files ship for other people's scripts. They say the same as the tables.</summary>
public sealed class ShippedShopFileTests : ShopTest
{
    public ShippedShopFileTests() => PackagedContent.Of(Shipped).StandIn();

    [Fact]
    public void The_older_files_agree_with_the_tables()
    {
        IEnumerable<string> products = ShopData.Instance.Items.Select(item =>
            $"{item.m_ProductCategory} {item.m_ItemName} {item.m_ProductID} {item.m_index} {item.m_PackageDisplayName} {item.m_ImageName} {item.m_iQuantity} {item.m_ePurchaseType} {item.FullGoldPrice}");
        IEnumerable<string> crates = GachaSystem.Instance.packs.Select(PackFileTests.Told);
        IEnumerable<string> packs = GachaSystem.Instance.Bundles.Values.Select(pack => $"{pack}");
        string[] fromTables = [.. products.Order(), .. crates, .. packs];

        ShopData.Instance.ReadFiles();
        GachaSystem.Instance.ReadDataFile();
        GachaSystem.Instance.ReadBundles();
        Assert.Equal(fromTables, products.Order().Concat(crates).Concat(packs));
    }

    [Theory]
    [InlineData("razor", true)]
    [InlineData("ghost", false)]
    public void The_shop_lists_robots_except_the_prizes_of_challenges(string robot, bool isShown)
    {
        Assert.Equal(isShown, RobotVisiblityHandler.Instance.oldRobots.Contains(Enum.Parse<eRobotCardName>(robot)));
        Assert.Equal(isShown, RobotVisiblityHandler.Instance.RobotStatus(robot, 0));
    }
}
