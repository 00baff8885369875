using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>For developers: takes a few pictures of what the camera beside it sees, one after the other, when it is asked to.</summary>
public sealed class HiResScreenShots : Component
{
    const string Folder = "screenshots";

    float dt;
    bool bAuto;

    /// <summary>Pictures that are left to take.</summary>
    public int maxCount { get; set; } = 5;

    /// <summary>Pictures a second.</summary>
    public float updateRate { get; set; } = 30;

    /// <summary>Single pictures were never taken.</summary>
    public void TakeHiResShot() { }

    public void TakeAutoHiResShot() => bAuto = true;

    protected override void OnStep()
    {
        if (!bAuto || maxCount <= 0)
            return;

        dt += Clock.Game.Step;
        if (dt < 1 / updateRate)
            return;

        dt -= 1 / updateRate;
        maxCount--;
        Run(Capture());
    }

    IEnumerable<Wait> Capture()
    {
        (int width, int height) = ((int)App.Current.Host.Window.X, (int)App.Current.Host.Window.Y);
        string time = Clock.Wall.GetLocalNow().ToString("yyyy-MM-dd_HH-mm-ss-fff", CultureInfo.InvariantCulture);
        string file = Path.Combine(App.Current.Host.Folder, Folder, $"screen_{width}x{height}_{time}_{maxCount}.png");
        Task<byte[]> picture = App.Current.Host.TakePicture(Node.Own<Camera>());
        yield return Wait.For(picture);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, picture.Result);
    }
}

/// <summary>For developers: plays the particles beside it, then stops them and changes what is seen.</summary>
public sealed class TestPS : Component
{
    public Node[] m_stuffToHide = [], m_stuffToShow = [];

    public float m_timeTillHidden { get; set; } = 1;

    public void OnShow()
    {
        Node.Get<Particles>()?.Play();
        After(m_timeTillHidden, TimeToShow);
    }

    void TimeToShow()
    {
        Node.Get<Particles>()?.Pause();
        Array.ForEach(m_stuffToShow, node => node.On = true);
        Array.ForEach(m_stuffToHide, node => node.On = false);
    }
}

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
