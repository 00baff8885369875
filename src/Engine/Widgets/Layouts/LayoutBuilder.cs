using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Builds the nodes of a layout. Positions count from the parent's middle, x right, y up, in units of 1/720 of the screen's height.
/// <code>
/// elements   node label button toggle bar slider row grid scroll use tween sample, the nine anchors TopLeft ... BottomRight,
///            and any component by its name with its values: &lt;TweenScale From="0 0 0" Enabled="false"/&gt;; live="1" leaves it out of sample pages
/// place      at="x,y" from="TopLeft" (the parent's point) pivot="Left" (the own point) size="100%-40,84" max="720"
///            fit="1208" (shrinks on narrower screens) ratio="0.9" scale turn flip folded (shows its edge)
/// looks      sprite="steel" tint shadow light face filling fill cells alpha depth off
/// label      text="term", "term|1/3" or "=as it stands, with @term@ inside"; style color align wrap icon icon-size
/// button     the same; bare (without a look of its own) index dead ink binds (spends or agrees: no stray press reaches it)
///            hint="term" (the name of one that shows only an icon). press="1" makes a button of any other element, blocks="1" only stops touches
/// toggle     on group index; below it when="on" or "off", lit="colour"; shows="name" (only while it is on)
/// parts      &lt;use part="RobotCard" robot="hazmat"/&gt; (or screen="nguiHUD") fills {robot} in the part; {hue|amber} has a value of its own;
///            need="price sale" switches a node off when none of these was given
/// tween      moves its element when that appears: <see cref="LayoutTweens"/> explains it
/// sample     what the game puts there is shown only when a designer looks at the page
/// </code>
/// </summary>
sealed partial class LayoutBuilder(Node root)
{
    const string Live = "live";

    readonly List<Action> _last = [];      // called when all nodes exist, because they look for others
    readonly Stack<string> _files = [];    // the layout, and the parts that are being built in it

    public void Build(string path)
    {
        string file = Content.File(path)!;
        LayoutElement whole = Layout.Load(path).Whole(file);
        _files.Push(file);
        Fill(root, whole);
        if (whole.Kind == "screen")
            AddAnchors();
        foreach (Action action in _last)
            action();
        Place.Arrange(root);
        foreach (Grid grid in root.All<Grid>(off: true).ToArray())
            grid.Reposition();
    }

    /// <summary>Every screen has all nine anchors: the game looks them up.</summary>
    void AddAnchors()
    {
        foreach ((string name, Vector2 side) in ScreenPoint.All)
            if (!root.Children.Any(child => child.Name == name))
            {
                Node anchor = new(name, root);
                anchor.Add<Place>();
                anchor.Add<Anchor>().Side = side;
            }
    }

    void Add(Node parent, LayoutElement element) => Try(element, () =>
    {
        switch (element.Kind)
        {
            case "use":
                Use(parent, element);
                break;
            case "sample":
                if (Layout.ShowsSamples)
                    AddAll(parent, element);
                break;
            case "filled":
                Node filled = parent.Get<Slider>()?.Bar?.Node ?? throw new FormatException("<filled> belongs into a <bar>");
                Common(filled, element);
                AddAll(filled, element);
                break;
            case "tween":
                LayoutTweens.Add(parent, element);
                element.ReportUnknown();
                break;
            case var kind when char.IsUpper(kind[0]) && ScreenPoint.Named(kind) == null:
                if (!element.IsNeeded || Layout.ShowsSamples && element.Has(Live))
                    break;
                Component component = ComponentTable.Add(parent, kind);
                foreach ((string property, string value) in element.Values.Where(pair => pair.Value != "" && pair.Key is not (Live or "need")))
                    if (component is Tween tween && property == nameof(Ease))
                        tween.Curve = Ease.Named(value);
                    else
                        ComponentTable.Set(component, property, value);
                break;
            default:
                Fill(new Node("", parent), element);
                break;
        }
    });

    /// <summary>A mistake in an element is reported with its line, and the other elements are built anyway.</summary>
    static void Try(LayoutElement element, Action build)
    {
        try
        {
            build();
        }
        catch (Exception e) when (e is FormatException and not RecipeError or KeyNotFoundException)
        {
            element.Report(e.Message, e);
        }
    }

    void AddAll(Node parent, LayoutElement element)
    {
        foreach (LayoutElement below in element.Below)
            Add(parent, below);
    }

    void Use(Node parent, LayoutElement element)
    {
        Node made = new("", parent);
        string path = element["screen"] is { } screen ? Content.Screens + screen
            : Content.ScreenParts + (element["part"] ?? throw new FormatException("<use> names neither part nor screen"));
        string file = Content.File(path)!;
        LayoutElement part = element.Use(Layout.Load(path), file);
        if (_files.Contains(file))
            throw new FormatException($"content/{file} would use itself");

        _files.Push(file);
        try
        {
            Fill(made, part);
        }
        finally
        {
            _files.Pop();
        }
        Common(made, element);
        AddAll(made, element);
        element.ReportUnknown();
    }

    void Fill(Node node, LayoutElement element)
    {
        node.Source = element.Source;
        node.Add<Place>();
        Try(element, () => Kind(node, element));
        Try(element, () => Common(node, element));
        if (!element.IsNeeded)
            node.On = false;
        AddAll(node, element);
        element.ReportUnknown();
    }
}
