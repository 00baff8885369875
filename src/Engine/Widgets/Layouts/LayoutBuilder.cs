using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Builds the nodes of a layout. Positions count from the parent's middle, x right, y up, in units of 1/720 of the screen's height.
/// <code>
/// elements   node label button toggle bar slider row grid scroll use tween sample, the nine anchors TopLeft ... BottomRight,
///            and any component by its name with its values: &lt;DropArea/&gt;; live="1" leaves it out of sample pages
/// place      at="x,y" from="TopLeft" (the parent's point) pivot="Left" (the own point) size="100%-40,84" max="720"
///            fit="1208" (shrinks on narrower screens) scale="0.9" (or "-1,1": mirrored) turn
/// looks      sprite="steel" tint shadow light face filling fill cells alpha depth off
/// label      text="term", "term|1/3" or "=as it stands, with @term@ inside"; style color align wrap icon icon-size
/// button     the same; bare (without a look of its own) index dead ink binds (spends or agrees: no stray press reaches it)
///            hint="term" (the name of one that shows only an icon). press="1" makes a button of any other element, blocks="1" only stops touches
/// toggle     on group index; below it when="on" or "off", lit="colour"; shows="name" (only while it is on)
/// parts      &lt;use part="RobotCard" robot="hazmat"/&gt; (or screen="nguiHUD") fills {robot} in the part; {hue|amber} has a value of its own;
///            need="price sale" switches a node off when none of these was given
/// tween      animates its element: <see cref="LayoutTweens"/> explains it
/// sample     what the game puts there is shown only when a designer looks at the page
/// </code>
/// </summary>
sealed class LayoutBuilder(Node root)
{
    const string Live = "live";

    readonly List<Action> _last = [];      // called when all nodes exist, because they look for others
    readonly Stack<Layout> _open = [];     // the layout, and the parts that are being built in it

    public void Build(string path)
    {
        Layout layout = Layout.Load(path);
        _open.Push(layout);
        Fill(root, layout.Whole);
        if (layout.Whole.Kind == "screen")
            AddAnchors();
        foreach (Action action in _last)
            action();
        LayoutBox.Arrange(root);
        foreach (Grid grid in root.All<Grid>(off: true).ToArray())
            grid.Reposition();
    }

    /// <summary>Every screen has all nine anchors: the game looks them up.</summary>
    void AddAnchors()
    {
        foreach ((string name, Vector2 side) in ScreenPoint.All)
            if (!root.Children.Any(child => child.Name == name))
            {
                LayoutBox anchor = new Node(name, root).Add<LayoutBox>();
                (anchor.From, anchor.AvoidsNotch) = (side, true);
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
                if (element.IsNeeded && !(Layout.ShowsSamples && element.Has(Live)))
                    AddComponent(parent, element);
                break;
            default:
                Fill(new Node("", parent), element);
                break;
        }
    });

    static void AddComponent(Node parent, LayoutElement element)
    {
        Component component = ComponentTable.Add(parent, element.Kind);
        foreach ((string property, string value) in element.Values)
        {
            if (value == "" || property is Live or "need")
                continue;
            ComponentTable.Set(component, property, value);
        }
    }

    /// <summary>A mistake in an element is reported with its line, and the other elements are built anyway.</summary>
    static void Try(LayoutElement element, Action build)
    {
        try
        {
            build();
        }
        catch (Exception e) when (e is FormatException and not ContentError or KeyNotFoundException)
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
        string path;
        if (element["screen"] is { } screen)
            path = Content.Screens + screen;
        else if (element["part"] is { } name)
            path = Content.ScreenParts + name;
        else
            throw new FormatException("<use> names neither part nor screen");
        Layout layout = Layout.Load(path);
        LayoutElement part = element.Use(layout);
        if (_open.Contains(layout))
            throw new FormatException($"content/{layout.File} would use itself");

        _open.Push(layout);
        try
        {
            Fill(made, part);
        }
        finally
        {
            _open.Pop();
        }
        Common(made, element);
        AddAll(made, element);
        element.ReportUnknown();
    }

    void Fill(Node node, LayoutElement element)
    {
        node.Source = element.Source;
        node.Add<LayoutBox>();
        Try(element, () => Kind(node, element));
        Try(element, () => Common(node, element));
        if (!element.IsNeeded)
            node.On = false;
        AddAll(node, element);
        element.ReportUnknown();
    }


    // the attributes that every element can have: its place, its look, whether it takes touches

    void Common(Node node, LayoutElement element)
    {
        LayoutBox place = node.Own<LayoutBox>();
        node.Name = element["name"] ?? node.Name;
        place.At = element.Pair("at") ?? place.At;
        place.From = element.Point("from") ?? place.From;
        place.Pivot = element.Point("pivot") ?? place.Pivot;
        place.MaxWidth = element.Number("max", place.MaxWidth);
        place.FitWidth = element.Number("fit", place.FitWidth);
        if (element.Read("size", static (_, text) => text.Split(',').Select(LayoutLength.Parse).ToArray()) is { } size)
            (place.Width, place.Height) = (size[0], size[^1]);
        if (element.Scale("scale") is { } scale)
            node.Scale = place.FullScale = new(scale, 1);
        if (element.Has("turn"))
            node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(element.Number("turn", 0)));
        Look(node, element);
        if (element.Has("depth"))
            node.GetOrAdd<Panel>().Depth = (int)element.Number("depth", 0);
        if (element.Has("off"))
            node.On = false;
        if (element.Has("blocks"))
            node.GetOrAdd<HitBox>();
        if (element.Has("press") && node.Get<Button>() == null)
        {
            node.GetOrAdd<HitBox>();
            node.Add<Button>().Binds = element.Has("binds");
        }
        if (element["hint"] is { } hint)
            node.GetOrAdd<HitBox>().Hint = hint;
        if (element.Read<bool?>("when", OnOrOff) is { } when && node.Parent!.Above<Toggle>() is { } toggle)
            toggle.AddLook(on => node.On = on == when);

        static bool? OnOrOff(string name, string text) => text switch
        {
            "on" => true,
            "off" => false,
            _ => throw new FormatException($"{name}: \"{text}\" is neither on nor off"),
        };
    }

    static void Look(Node node, LayoutElement element)
    {
        if (element["sprite"] is { } name && element.Kind != "bar")
        {
            Sprite sprite = node.GetOrAdd<Sprite>();
            sprite.Name = name;
            sprite.Shadow |= element.Has("shadow");
            sprite.IsLight |= element.Has("light");
            sprite.Face |= element.Has("face");
            sprite.Cells = element.Count("cells", sprite.Cells);
            sprite.Filling = element.Read("filling", ComponentTable.Parse<Filling>, sprite.Filling);
            sprite.Fill = element.Number("fill", sprite.Fill);
        }
        if (element.Color("tint") is { } tint && node.Get<Widget>() is { } tinted)
            tinted.Color = tint with { W = tint.W * tinted.Color.W };
        if (element.Has("alpha"))
        {
            Widget faded = node.Get<Widget>() ?? node.Add<Panel>();
            faded.Color = faded.Color with { W = element.Number("alpha", 1) };
        }
    }


    // builds each kind of element

    void Kind(Node node, LayoutElement element)
    {
        switch (element.Kind)
        {
            case "screen" or "node":
                break;
            case "label":
                Label(node, element);
                break;
            case "button":
                Button(node, element);
                break;
            case "toggle":
                Toggle(node, element);
                break;
            case "bar":
                LayoutBars.Bar(node, element);
                break;
            case "slider":
                LayoutBars.Slider(node, element);
                break;
            case "row":
                StackLayout(node, element);
                break;
            case "grid":
                Grid grid = node.Add<Grid>();
                grid.Cell = element.Pair("cell") ?? default;
                grid.Vertical = element.Has("down");
                grid.PerLine = (int)element.Number("line", 0);
                grid.Lines = (int)element.Number("lines", 0);
                grid.Centered = element.Has("centered");
                break;
            case "scroll":
                node.Add<Panel>().Window = default((Vector2, Vector2));
                node.Add<ScrollView>().Vertical = element.Has("down");
                node.Add<HitBox>();
                break;
            case var kind when ScreenPoint.Named(kind) is { } side:
                node.Name = kind;
                LayoutBox anchor = node.Own<LayoutBox>();
                (anchor.From, anchor.AvoidsNotch) = (element.Point("point") ?? side, true);
                if (element.Has("gap"))
                    StackLayout(node, element);
                break;
            case var kind:
                throw new FormatException($"there is no element <{kind}>");
        }
    }

    static void StackLayout(Node node, LayoutElement element)
    {
        StackLayout row = node.Add<StackLayout>();
        row.Gap = element.Number("gap", row.Gap);
        row.Down = element.Has("down");
        row.Align = element.Has("start") ? -1 : element.Has("end") ? 1 : 0;
    }

    static Label Label(Node node, LayoutElement element, string style = "body")
    {
        Label label = node.Add<Label>();
        label.Style = element.Read("style", static (_, name) => Theme.Current.ReadStyle(name)) ?? Theme.Current.Style(style);
        label.Align = element.Read("align", static (_, side) => side switch
        {
            "left" => -1,
            "right" => 1,
            _ => throw new FormatException($"align: \"{side}\" is neither left nor right"),
        });
        label.Wraps = element.Has("wrap");
        label.Icon = element["icon"];
        label.IconSize = element.Number("icon-size", label.IconSize);
        if (Layout.ShowsSamples && element["sample"] is { } sample)
            (label.Term, label.IsSample) = (sample, true);
        else if (element["text"] is { } text)
            label.Term = text;
        if (element.Color("color") is { } color)
            (label.Color, label.Gradient) = (color, null);
        if (element.Color("lit") is { } lit && node.Above<Toggle>() is { } toggle)
        {
            Vector4 plain = label.Color;
            toggle.AddLook(on => label.Color = on ? lit : plain);
        }
        return label;
    }

    void Button(Node node, LayoutElement element)
    {
        string? sprite = element.Has("bare") ? null : element.Text("sprite", "steel");
        if (sprite != null)
            node.Add<Sprite>().Name = sprite;
        node.Add<HitBox>();
        Button button = node.Add<Button>();
        button.Index = (int)element.Number("index", 0);
        button.Binds = element.Has("binds");
        if (element.Has("text") || element.Has("icon"))
            Caption(node, element, sprite);
        if (element.Has("dead"))
            button.Enabled = false;
    }

    /// <summary>The text or icon on a button: a node of its own, named "Label" by default.</summary>
    static void Caption(Node button, LayoutElement element, string? sprite)
    {
        Node node = new(element.Text("label", "Label"), button);
        LayoutBox place = node.Add<LayoutBox>();
        place.Width = new(1, -28);
        place.Height = new(1, -4);
        place.At = new(0, sprite == null ? 0 : 2);
        Label label = Label(node, element, sprite is "primary" or "green" ? "buttonlo" : "button");
        label.Wraps = true;
        if (element.Color("ink") is { } ink)
            label.Color = ink;
    }

    void Toggle(Node node, LayoutElement element)
    {
        node.Add<HitBox>();
        Toggle toggle = node.Add<Toggle>();
        toggle.Group = (int)element.Number("group", 0);
        if (element.Has("index"))
            node.Add<Button>().Index = (int)element.Number("index", 0);
        bool on = element.Has("on");
        if (element["shows"] is { } shown)
        {
            _last.Add(() =>
            {
                if (root.Search(shown) is { } page)
                    toggle.AddLook(isOn => page.On = isOn);
                else
                    element.Report($"there is no \"{shown}\" to show");
            });
        }
        _last.Add(() => toggle.Begin(on));
    }
}
