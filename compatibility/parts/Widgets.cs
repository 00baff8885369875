namespace Clankdown.Compatibility;

// marks of older layouts
public sealed class FadeInFadeOutSystem : Component;

public sealed class FadeSpriteObjectInOut : Component;

public sealed class FadingBubbleMsg : Component;

public sealed class GlowButton : Component;

public sealed class GlowingButton : Component;

public sealed class KeyEffect : Component;

public sealed class TickerText : Component;

public sealed class CategoryController : Component;

public sealed class CreditScroller : Component;

public sealed class MainMenu : Component;

/// <summary>A debug overlay: shows frame rate and build in the label beside it, in all scenes.</summary>
public sealed class FPS : Component
{
    const float Second = 1;

    double _counted;
    int _frames;        // since then

    public bool showOnScreen { get; set; } = true;

    protected override void OnCreate() => Node.Survives = true;

    protected override void OnStart() => Show();

    protected override void OnStep()
    {
        _frames++;
        if (!showOnScreen)
            Enabled = false;
        else if (Clock.Real.Since(_counted) >= Second)
            Show();
    }

    void Show()
    {
        Node.Get<Label>()?.Text = $"FPS: {_frames}   DEVELOPMENT BUILD: v{Installation.Version}";
        (_counted, _frames) = (Clock.Real.Now, 0);
    }
}

/// <summary>Puts its node and everything below on a layer when it is enabled.</summary>
public sealed class ChangeLayer : Component
{
    public string strLayerName { get; set; } = "";

    protected override void OnEnable() => Utility.ChangeLayer(Node, strLayerName);
}

/// <summary>An older name of the typewriter effect.</summary>
public sealed class PlayTypeEffect : TypeEffect
{
    public void SkipTextAnimation() => Skip();

    public void PlayEffect()
    {
        Enabled = false;
        Enabled = true;
    }
}

/// <summary>Fills a bar once a second, over and over.</summary>
public sealed class AnimateProgressBar : Component
{
    /// <summary>The bar to fill; if none is given, the one beside it.</summary>
    public Slider? bar { get; set; }

    public void Animate() { }

    protected override void OnStep() => (bar ??= Node.Own<Slider>()).Value = (bar.Value + Clock.Game.Step) % 1;
}

/// <summary>Fills a sprite with the progress of a quick-time event.</summary>
public sealed class CircularProgressBar : Component
{
    /// <summary>The sprite to fill; if none is given, the one beside it.</summary>
    public Sprite? fillSprite { get; set; }

    /// <param name="percentage">0 to 100.</param>
    public void UpdateProgressBar(float percentage) => fillSprite!.Fill = percentage / 100;

    protected override void OnCreate() => fillSprite ??= Node.Get<Sprite>();

    protected override void OnStep() => fillSprite!.Fill = Fights.Running?.QuickTime.InputPercentage ?? 0;
}

/// <summary>The same, but it rises smoothly.</summary>
public sealed class CustamizeProgressBar : Component
{
    const float Speed = 0.5f;

    /// <summary>The sprite to fill; if none is given, the one beside it.</summary>
    public Sprite? fillSprite { get; set; }

    /// <param name="value">0 to 1.</param>
    public void UpdateProgressBar(float value) => fillSprite!.Fill = value;

    protected override void OnCreate() => fillSprite ??= Node.Get<Sprite>();

    protected override void OnStep()
    {
        float goal = Fights.Running?.QuickTime.InputPercentage ?? 0;
        fillSprite!.Fill = Math.Min(fillSprite.Fill + Speed * Clock.Game.Step, goal);
    }
}

/// <summary>Counts up or down to a number in the label beside it: in steps that suit the distance, or in a fixed time.</summary>
public sealed class NumberCounting : Component
{
    static readonly (int Above, int Step)[] Steps = [(500_000, 10_000), (250_000, 5_000), (25_000, 1_000), (5_000, 500), (500, 100)];

    int m_iMaxNumber;

    /// <summary>Numbers a step; a second, if it counts in a fixed time.</summary>
    public int m_iChangingFactor { get; set; } = 10;
    public bool countInTime { get; set; }
    public float timeInSeconds { get; set; } = 2;

    /// <summary>Setting it jumps there.</summary>
    public int CurrentNumber
    {
        get;
        set
        {
            field = value;
            Node.Get<Label>()?.Text = $"{value}";
        }
    }

    /// <summary>Where it counts to.</summary>
    public int MaxNumber
    {
        set
        {
            int distance = Math.Abs((m_iMaxNumber = value) - CurrentNumber);
            m_iChangingFactor = countInTime ? (int)(distance / timeInSeconds)
                : Array.Find(Steps, step => distance > step.Above) is { Step: > 0 } suits ? suits.Step : m_iChangingFactor;
        }
    }

    protected override void OnStep()
    {
        int most = countInTime ? (int)(Clock.Game.Step * m_iChangingFactor) : m_iChangingFactor;
        if (CurrentNumber != m_iMaxNumber)
            CurrentNumber += Math.Clamp(m_iMaxNumber - CurrentNumber, -most, most);
    }
}

/// <summary>A bar made of cells: the layout names two grids below it and draws the first cell of each; the others are made like it.</summary>
public sealed class TilledProgressBar : Component
{
    List<Node> filled_cells = [];

    /// <summary>The grid of the cells that a value fills, and that of the background.</summary>
    public string filled { get; set; } = "";
    public string empty { get; set; } = "";
    public int maxCount { get; set; }

    /// <summary>0 to 1. Only whole cells are shown.</summary>
    public float Value
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < filled_cells.Count; i++)
                filled_cells[i].On = i < (int)(maxCount * value);
        }
    }

    protected override void OnCreate()
    {
        MakeCells(empty);
        filled_cells = MakeCells(filled);
        Value = 0;
    }

    List<Node> MakeCells(string name)
    {
        Grid grid = Node[name].Own<Grid>();
        Node first = grid.Node.Children[0];
        List<Node> cells = [first, .. Enumerable.Range(1, maxCount - 1).Select(_ => first.Copy(grid.Node))];
        grid.Reposition();
        return cells;
    }
}

/// <summary>Switches some nodes on and others off, at once.</summary>
public sealed class ToggleObjects : Component
{
    public List<Node> activate = [], deactivate = [];

    public void Toggle()
    {
        activate.ForEach(node => node.On = true);
        deactivate.ForEach(node => node.On = false);
    }
}

/// <summary>Lets the switch beside it decide which components work: some while it is on, others while it is off.</summary>
public sealed class UIToggledComponentsSprite : Component
{
    public List<Component> activate = [], deactivate = [];

    protected override void OnCreate() => Node.Own<Toggle>().Changed += pressed =>
    {
        activate.ForEach(component => component.Enabled = pressed.IsOn);
        deactivate.ForEach(component => component.Enabled = !pressed.IsOn);
    };
}

/// <summary>Lets a clip switch its own node on and off.</summary>
public sealed class SelfEnableDisable : Component
{
    [ClipEvent] public void SelfDisable() => Node.On = false;
    [ClipEvent] public void SelfEnable() => Node.On = true;
}

/// <summary>Shows a term in capitals in the label beside it, in whatever language is on.</summary>
public sealed class UILocalizeInCaps : Component
{
    public string key { get; set; } = "";

    protected override void OnStart() => OnLocalize();
    protected override void OnEnable() => Texts.Changed.Listeners += OnLocalize;
    protected override void OnDisable() => Texts.Changed.Listeners -= OnLocalize;

    void OnLocalize() => Node.Get<Label>()?.Text = Texts.Capitals(key);
}

/// <summary>Vanishes where a screen has a notch, once somebody says so.</summary>
public sealed class iPhoneXRef : Component
{
    public static ref Action? OnIphoneXEvent => ref Attached.Value<Action?>();

    protected override void OnStart() => OnIphoneXEvent += OnIphoneXObject;
    protected override void OnDestroy() => OnIphoneXEvent -= OnIphoneXObject;

    void OnIphoneXObject() => Node.On = false;
}

/// <summary>For developers: plays the particles beside it, then stops them and changes what is seen.</summary>
public sealed class TestPS : Component
{
    public Node[] m_stuffToHide = [], m_stuffToShow = [];
    public float m_timeTillHidden { get; set; } = 1;

    public void OnShow()
    {
        Node.Get<Particles>()?.Play();
        After(m_timeTillHidden, () =>
        {
            Node.Get<Particles>()?.Pause();
            Array.ForEach(m_stuffToShow, node => node.On = true);
            Array.ForEach(m_stuffToHide, node => node.On = false);
        });
    }
}

/// <summary>For developers: a panel of switches that none of them ever connected, so it hides itself.</summary>
public sealed class cheatConsole : Component
{
    public static cheatConsole? instance => App.Current.Top.All<cheatConsole>(off: true).FirstOrDefault();

    /// <summary>The switches by their names.</summary>
    public Dictionary<string, Toggle?> toggles => ((string[])["switch", "unlock_tiers", "ftue_inactive", "fill_coins"]).ToDictionary(name => name, name => Node.Search(name)?.Get<Toggle>());

    protected override void OnStart() => Node.On = false;
}

/// <summary>For developers: takes a few pictures of the screen, one after the other, when it is asked to.</summary>
public sealed class HiResScreenShots : Component
{
    /// <summary>Pictures that are left to take, and how many a second.</summary>
    public int maxCount { get; set; } = 5;
    public float updateRate { get; set; } = 30;

    public void TakeHiResShot() { }
    public void TakeAutoHiResShot() => Run(Capture());

    IEnumerable<Wait> Capture()
    {
        string folder = Path.Combine(App.Current.Host.Folder, "screenshots");
        Directory.CreateDirectory(folder);
        for (; maxCount > 0; maxCount--)
        {
            Task<byte[]> picture = App.Current.Host.TakePicture();
            yield return Wait.For(picture);
            File.WriteAllBytes(Path.Combine(folder, $"screen_{Clock.Wall.GetLocalNow():yyyy-MM-dd_HH-mm-ss-fff}_{maxCount}.png"), picture.Result);
            yield return Wait.Seconds(1 / updateRate);
        }
    }
}
