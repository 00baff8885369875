namespace Clankdown.Compatibility;

/// <summary>Fills a bar once a second, over and over.</summary>
public sealed class AnimateProgressBar : Component
{
    /// <summary>The bar to fill; if none is given, the one beside it.</summary>
    public Slider? bar { get; set; }

    public void Animate() { }

    protected override void OnCreate() => bar ??= Node.Get<Slider>();

    protected override void OnStep()
    {
        if (bar == null)
            return;

        float value = bar.Value + Clock.Game.Step;
        bar.Value = value >= 1 ? 0 : value;
    }
}

/// <summary>Counts up or down to a number in the label beside it: in steps that suit the distance, or in a fixed time.</summary>
public sealed class NumberCounting : Component
{
    /// <summary>How large the steps are, depending on what is left to count.</summary>
    static readonly (int Above, int Step)[] Steps = [(500_000, 10_000), (250_000, 5_000), (25_000, 1_000), (5_000, 500), (500, 100)];

    Label? m_compSpriteText;
    int m_iCurrentNumber, m_iMaxNumber;

    /// <summary>Numbers a step; a second, if it counts in a fixed time.</summary>
    public int m_iChangingFactor { get; set; } = 10;

    public bool countInTime { get; set; }

    public float timeInSeconds { get; set; } = 2;

    /// <summary>Setting it jumps there.</summary>
    public int CurrentNumber
    {
        get => m_iCurrentNumber;
        set
        {
            m_iCurrentNumber = value;
            Show();
        }
    }

    /// <summary>Where it counts to.</summary>
    public int MaxNumber
    {
        set
        {
            m_iMaxNumber = value;
            long distance = Math.Abs((long)value - m_iCurrentNumber);
            m_iChangingFactor = countInTime ? (int)(distance / timeInSeconds) : StepFor(distance);
            Show();
        }
    }

    protected override void OnCreate() => m_compSpriteText = Node.Get<Label>();

    protected override void OnStep()
    {
        if (m_iCurrentNumber == m_iMaxNumber)
            return;

        long changeFactor = countInTime ? (long)(Clock.Game.Step * m_iChangingFactor) : m_iChangingFactor;
        CurrentNumber = (int)(m_iCurrentNumber < m_iMaxNumber
            ? Math.Min(m_iCurrentNumber + changeFactor, m_iMaxNumber)
            : Math.Max(m_iCurrentNumber - changeFactor, m_iMaxNumber));
    }

    /// <summary>A short way leaves the step as it was.</summary>
    int StepFor(long distance)
    {
        foreach ((int above, int step) in Steps)
            if (distance > above)
                return step;
        return m_iChangingFactor;
    }

    void Show() => m_compSpriteText?.Text = $"{m_iCurrentNumber}";
}

/// <summary>
/// A bar made of cells. The layout names two grids below it and draws the first cell of each; the others are made like it.
/// The empty cells stay as the background.
/// </summary>
public sealed class TilledProgressBar : Component
{
    Grid? _filled;
    Node[] filled_cells = [];
    float progress;

    /// <summary>The grid of the cells that a value fills.</summary>
    public string filled { get; set; } = "";

    public string empty { get; set; } = "";

    public int maxCount { get; set; }

    /// <summary>0 to 1. Only whole cells are shown.</summary>
    public float Value
    {
        get => progress;
        set
        {
            progress = value;
            ShowCells((int)(maxCount * value));
        }
    }

    protected override void OnCreate()
    {
        if (maxCount <= 0)
            return;

        _filled = Node.Search(filled)?.Get<Grid>();
        filled_cells = MakeCells(_filled);
        MakeCells(Node.Search(empty)?.Get<Grid>());
        Value = 0;
    }

    Node[] MakeCells(Grid? grid)
    {
        if (grid?.Node.Children is not [var first, ..])
            return [];

        Node[] cells = [first, .. Enumerable.Range(1, maxCount - 1).Select(_ => first.Copy(grid.Node))];
        grid.Reposition();
        return cells;
    }

    void ShowCells(int visibleCount)
    {
        if (filled_cells.Length != maxCount)
            return;

        for (int i = 0; i < maxCount; i++)
            filled_cells[i].On = i < visibleCount;
        _filled?.Reposition();
    }
}

/// <summary>Switches some nodes on and others off, at once.</summary>
public sealed class ToggleObjects : Component
{
    public List<Node> activate = [], deactivate = [];

    public void Toggle()
    {
        activate.ForEach(static node => node.On = true);
        deactivate.ForEach(static node => node.On = false);
    }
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

    protected override void OnEnable() => Texts.Changed += OnLocalize;

    protected override void OnDisable() => Texts.Changed -= OnLocalize;

    void OnLocalize()
    {
        if (Node.Get<Label>() is { } label)
            label.Text = Texts.Capitals(key);
    }
}

/// <summary>Lets the switch beside it decide which components work.</summary>
public sealed class UIToggledComponentsSprite : Component
{
    /// <summary>Work while it is on, and while it is off.</summary>
    public List<Component> activate = [], deactivate = [];

    protected override void OnCreate() => Node.Own<Toggle>().Changed += Toggle;

    void Toggle(Toggle pressed)
    {
        if (!Enabled)
            return;

        activate.ForEach(component => component.Enabled = pressed.IsOn);
        deactivate.ForEach(component => component.Enabled = !pressed.IsOn);
    }
}

/// <summary>Vanishes where a screen has a notch, once somebody says so.</summary>
public sealed class iPhoneXRef : Component
{
    public static ref Action? OnIphoneXEvent => ref Attached.Value<Action?>();

    protected override void OnStart() => OnIphoneXEvent += OnIphoneXObject;
    protected override void OnDestroy() => OnIphoneXEvent -= OnIphoneXObject;

    void OnIphoneXObject() => Node.On = false;
}

/// <summary>Marks something that fades in and out as a whole.</summary>
public sealed class FadeInFadeOutSystem : Component;

/// <summary>Marks a sprite that comes and goes.</summary>
public sealed class FadeSpriteObjectInOut : Component;

/// <summary>Marks a message that rises and fades.</summary>
public sealed class FadingBubbleMsg : Component;

/// <summary>Marks a button that glows.</summary>
public sealed class GlowButton : Component;

/// <summary>Marks a button that once glowed of itself.</summary>
public sealed class GlowingButton : Component;

/// <summary>Marks something that lights up with a key.</summary>
public sealed class KeyEffect : Component;

/// <summary>Marks a text that runs along.</summary>
public sealed class TickerText : Component;
