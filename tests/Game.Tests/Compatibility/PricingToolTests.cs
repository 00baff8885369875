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
        Write("config/qn_game_info.json", """{"gameIdAndroid":"1","pricingToolUrl":"http://localhost/"}""");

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
}
