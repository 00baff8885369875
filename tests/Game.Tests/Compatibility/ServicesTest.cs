using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Older clients of live services, with a server that answers as a test likes, and content that the test may edit.</summary>
public abstract class ServicesTest : EngineTest
{
    const string Addresses = """
        {"gameIdAndroid":"clankdown","gameVariableApiUrl":"http://localhost/variables","pricingToolUrl_v2":"http://localhost/prices/",
        "countryUrl":"http://localhost/country","currencyUrl":"http://localhost/currencies","newsFeedPluginUrl":"http://localhost/news",
        "inboxSystemUrl":"http://localhost/inbox"}
        """;

    readonly string _place;
    RawServer? _server;

    protected ServicesTest()
    {
        _place = Directory.CreateDirectory(Path.Combine(Host.Folder, "content")).FullName;
        Write("cipher.json", File.ReadAllText(Path.Combine(ContentFolder.Shipped.Place, "cipher.json")));
        Write("data/qn_game_info.json", Addresses);
        Write("tables/balance.csv", "name,value\nHasDailyRewards,1\n");
        Write("data/pricing_tool_data/pricing_data_android_v2.json", """{"items":{"spanner":{"0":{"quantity":3,"currencies":"{\"GOLD_POINTS\":5}"}}}}""");
    }

    protected void Write(string file, string text)
    {
        string path = Path.Combine(_place, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>Opens the game, anew if it runs, with a server or without. The server ends with the test.</summary>
    private protected void Open(RawServer? server = null)
    {
        App.Dispose();
        App = new App(Host);
        new ContentFolder(_place).StandIn();
        if (_server != server)
            _server?.Dispose();
        _server = server;
        LocalServices.Address = server?.Address;
    }

    /// <summary>Asks for variables and prices. Returns how often each of the two waits was ended.</summary>
    protected (int Variables, int Prices) Start(float seconds = 60)
    {
        int variables = 0, prices = 0;
        QNPluginsManager.Initialize();
        QNCurrencyUtil.Initialize();
        QNPluginsManager.InitializeQNAnalytics();
        GameBalancingPlugin.Initialize("English", () => variables++);
        Host.Run(App, seconds, () => variables > 0);
        Pricing.Instance.RefreshPricingItems(() => prices++, (int)seconds - 1);
        Host.Run(App, seconds, () => prices > 0);
        Host.Run(App, seconds, () => !App.IsExpecting);
        Run(2);
        return (variables, prices);
    }

    public override void Dispose()
    {
        _server?.Dispose();
        base.Dispose();
    }
}
