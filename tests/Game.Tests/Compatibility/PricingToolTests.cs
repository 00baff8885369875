using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class PricingToolTests : ServicesTest
{
    [Fact]
    public void The_older_service_sends_its_list_only_when_it_is_new()
    {
        Open();
        string version = CryptoUtil.EncryptData("""{"Version":1.4}""")!, list = CryptoUtil.EncryptData("""
            {"Items":[{"ItemName":"spanner","Quantity":3,"OnSale":"Y","Currency":{"Currency1":"GOLD_POINTS","Currency2":"GOLD_POINTS"},"Price":{"Price1":5,"Price2":9},"Extra_2":"x"},{"ItemName":"spanner"},{"ItemName":null},null]}
            """)!;
        RawServer server = new(question => RawServer.Good(question.Contains("getVersion") ? version : list));
        Write("data/qn_game_info.json", """{"gameIdAndroid":"1","pricingToolUrl":"http://localhost/"}""");

        for (int launch = 1; launch <= 2; launch++)
        {
            Open(server);
            Start();
            PricingPlugin.Instance.RefreshPricingItems(null, timeoutInSec: 1);
            Await(() => PricingPlugin.Instance.IsInitialized);
            PricingItem item = PricingPlugin.Instance.GetItem("spanner")!;
            Assert.Equal((3, true, 5, "x"), (item.Quantity, item.IsOnSale, item.GetPrice_Int(CurrencyPricingTool.GOLD_POINTS), item.GetExtra("Extra_2")));
        }
        Assert.Equal(["getVersion", "getItemData", "getVersion"],
            server.Questions.Select(question => question.Split(' ')[1].TrimStart('/')).Where(path => path.StartsWith("get")));
    }

    [Theory]
    [InlineData("[0, 7, 3]", """{"3":{"quantity":3},"0":{"quantity":1}}""", 3)]
    [InlineData("[5]", """{"0":{"quantity":1}}""", 1)]
    [InlineData("[5]", """{"3":{"quantity":3}}""", null)]
    [InlineData("[]", """{"0":null}""", null)]
    public void The_player_s_first_group_that_a_product_knows_decides(string groups, string variants, int? quantity)
    {
        string list = "{\"userCohortIds\":" + groups + ",\"items\":{\"spanner\":" + variants + "}}";
        Assert.Equal(quantity, PricingItemCollection.ParseFromJsonString(list)!.GetItem("spanner")?.Quantity);
    }

    [Fact]
    public void A_change_of_some_products_leaves_the_others()
    {
        Ask("""{"serverItemVersion":1,"items":{"spanner":{"0":{"quantity":1}},"bolt":{"0":{"quantity":1},"4":{"quantity":4}}}}""");
        Ask("""{"serverItemVersion":2,"shouldMergeWithLocalData":true,"userCohortIds":[4],"items":{"bolt":{"0":{"quantity":2}}}}""");
        Assert.Equal((1, 2), (Quantity("spanner"), Quantity("bolt")));
        Ask("""{"error":true,"items":{}}""");
        Assert.Equal((1, 2), (Quantity("spanner"), Quantity("bolt")));
    }

    void Ask(string table)
    {
        byte[] reply = CryptoUtil.EncryptBytes(Util.CompressToBytes(table))!;
        Open(new RawServer(question => question.Contains("/prices") ? RawServer.Good(System.Text.Encoding.Latin1.GetString(reply)) : ""));
        Start();
    }

    static int Quantity(string item) => Pricing.Instance.GetItem(item)!.Quantity;
}
