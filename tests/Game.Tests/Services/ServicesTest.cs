using Clankdown.Services;

namespace Clankdown.Tests;

/// <summary>A game with the real live services, and with content of its own that a test may edit.</summary>
public abstract class ServicesTest : EngineTest
{
    readonly string _place;
    LiveServices? _services;
    RawServer? _server;

    protected ServicesTest()
    {
        _place = Directory.CreateDirectory(Path.Combine(Host.Folder, "content")).FullName;
        foreach (string file in new[] { "config/cipher.json", "config/qn_game_info.json", "services/countries.csv", "services/currencies.csv" })
            Write(file, File.ReadAllText(Path.Combine(ContentFolder.Shipped.Place, file)));
        Write("services/game_variables.csv", "name,value\ndaily_rewards,Y\n");
        Write("data/pricing_tool_data/pricing_data_android_v2.json", """{"items":{"spanner":{"0":{"quantity":3,"currencies":"{\"GOLD_POINTS\":5}"}}}}""");
    }

    protected void Write(string file, string text)
    {
        string path = Path.Combine(_place, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>Opens the game, anew if it runs, with its services or without.</summary>
    protected void Open(bool withServices = true)
    {
        App.Dispose();
        _services?.Dispose();
        App = new App(Host);
        Content.Folder = new ContentFolder(_place);
        _services = withServices ? new LiveServices(Content.Folder, Clock.Wall, "de-AT") : null;
        LocalServices.Address = _services?.Address;
    }

    /// <summary>Opens the game, anew if it runs, with a server that answers in place of its services. It ends with the test.</summary>
    private protected void Open(RawServer server)
    {
        Open(withServices: false);
        if (_server != server)
            _server?.Dispose();
        _server = server;
        LocalServices.Address = server.Address;
    }

    /// <summary>All that the first scene asks of the services, in its order. Returns how often each of its two waits was ended.</summary>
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
        Host.Run(App, seconds, () => !Web.IsBusy);
        Run(2);
        return (variables, prices);
    }

    public override void Dispose()
    {
        _services?.Dispose();
        _server?.Dispose();
        base.Dispose();
    }
}
