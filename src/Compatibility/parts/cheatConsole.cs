namespace Clankdown.Compatibility;

/// <summary>For developers: a panel of switches that none of them ever connected. There is one at a time, and it hides itself.</summary>
public sealed class cheatConsole : Component
{
    static readonly string[] Switches = ["switch", "unlock_tiers", "ftue_inactive", "fill_coins"];

    sealed class Data
    {
        public cheatConsole? Instance;
    }

    public static cheatConsole? instance => App.State<Data>().Instance;

    /// <summary>The switches by their names.</summary>
    public Dictionary<string, Toggle?> toggles { get; private set; } = [];

    protected override void OnStart()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }
        App.State<Data>().Instance = this;
        toggles = Switches.ToDictionary(name => name, name => Node.Search(name)?.Get<Toggle>());
        Node.On = false;
    }

    protected override void OnDestroy()
    {
        if (instance == this)
            App.State<Data>().Instance = null;
    }
}
