using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Builds the nodes of a layout. Positions count from the parent's middle, x right, y up, in units of 1/720 of the screen's height.
/// <code>
/// elements   node label button toggle bar slider row grid scroll use tween sample, the nine anchors TopLeft ... BottomRight,
///            and any component by its name with its values: &lt;TweenScale From="0 0 0" Enabled="false"/&gt;; live="1" leaves it out of sample pages
/// place      at="x,y" from="TopLeft" (the parent's point) pivot="Left" (the own point) size="100%-40,84" max="720"
///            fit="1180" (shrinks on narrower screens) ratio="0.9" scale turn flip folded (shows its edge)
/// looks      sprite="steel" tint shadow light face filling fill cells alpha depth off
/// label      text="term", "term|1/3" or "=as it stands, with @term@ inside"; style color align wrap icon icon-size
/// button     the same; bare (without a look of its own) index dead ink. press="1" makes a button of any other element, blocks="1" only stops touches
/// toggle     on group index; below it when="on" or "off", lit="colour"; shows="name" (only while it is on)
/// parts      &lt;use part="RobotCard" robot="hazmat"/&gt; (or screen="nguiHUD") fills {robot} in the part; {hue|amber} has a value of its own;
///            need="price sale" switches a node off when none of these was given
/// sample     what the game puts there is shown only when a designer looks at the page
/// </code>
/// </summary>
sealed class LayoutBuilder(Node root)
{
    const string Screens = "screens/", Parts = Screens + "parts/", Live = "live";

    static readonly Dictionary<string, string> Nothing = [];

    readonly List<Action> _last = [];      // what has to find others

    public void Build(Template template)
    {
        try
        {
            Fill(root, new(template.Root, Nothing));
            if (template.Root.Name == "screen")
                AddAnchors();
            foreach (Action action in _last)
                action();
        }
        catch (FormatException e)
        {
            throw new FormatException($"{template.Path}: {e.Message}");
        }
        Place.Arrange(root);
        foreach (Grid grid in root.All<Grid>(off: true).ToArray())
            grid.Reposition();
    }

    /// <summary>Every screen has all nine: the game looks them up.</summary>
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

    void Add(Node parent, LayoutElement element)
    {
        try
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
                    break;
                case var kind when char.IsUpper(kind[0]) && ScreenPoint.Named(kind) == null:
                    if (!element.IsNeeded || Layout.ShowsSamples && element.Has(Live))
                        break;
                    Component component = ComponentTable.Add(parent, kind);
                    foreach ((string property, string value) in element.Values.Where(pair => pair.Key is not (Live or "need")))
                        if (component is Tween tween && property == nameof(Ease))
                            tween.Curve = Ease.Named(value);
                        else
                            ComponentTable.Set(component, property, value);
                    break;
                default:
                    Fill(new Node("", parent), element);
                    break;
            }
        }
        catch (Exception e) when (e is FormatException or KeyNotFoundException && !e.Message.StartsWith("line "))
        {
            throw new FormatException($"line {element.Line}: {e.Message}");
        }
    }

    void AddAll(Node parent, LayoutElement element)
    {
        foreach (LayoutElement below in element.Below)
            Add(parent, below);
    }

    void Use(Node parent, LayoutElement element)
    {
        Dictionary<string, string> given = element.Values;
        Node made = new("", parent);
        Template part = Layout.Load(element["screen"] is { } screen ? Screens + screen : Parts + given["part"]);
        try
        {
            Fill(made, new(part.Root, given));
        }
        catch (FormatException e)
        {
            throw new FormatException($"line {element.Line}: {part.Path}: {e.Message}");
        }
        Common(made, element);
        AddAll(made, element);
    }

    void Fill(Node node, LayoutElement element)
    {
        node.Add<Place>();
        Kind(node, element);
        Common(node, element);
        if (!element.IsNeeded)
            node.On = false;
        AddAll(node, element);
    }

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
                Lineup(node, element);
                break;
            case "grid":
                Grid grid = node.Add<Grid>();
                grid.Cell = element.Pair("cell") ?? default;
                grid.Vertical = element.Has("down");
                grid.PerLine = (int)element.Number("line", 0);
                grid.ByName = element.Has("sorted");
                grid.Centered = element.Has("centered");
                break;
            case "scroll":
                node.Add<Panel>().Window = default((Vector2, Vector2));
                node.Add<ScrollView>().Vertical = element.Has("down");
                node.Add<HitBox>();
                break;
            case var kind when ScreenPoint.Named(kind) is { } side:
                node.Name = kind;
                node.Add<Anchor>().Side = element.Point("point") ?? side;
                if (element.Has("gap"))
                    Lineup(node, element);
                break;
            case var kind:
                throw new FormatException($"there is no element <{kind}>");
        }
    }

    static void Lineup(Node node, LayoutElement element)
    {
        Lineup row = node.Add<Lineup>();
        row.Gap = element.Number("gap", row.Gap);
        row.Down = element.Has("down");
        row.Align = element.Has("start") ? -1 : element.Has("end") ? 1 : 0;
    }

    static Label Label(Node node, LayoutElement element, string style = "body")
    {
        Label label = node.Add<Label>();
        label.Style = Theme.Current.Style(element.Text("style", style));
        label.Align = element["align"] switch { "left" => -1, "right" => 1, _ => 0 };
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
        if (element.Has("text") || element.Has("icon"))
            Caption(node, element, sprite);
        if (element.Has("dead"))
            button.Enabled = false;
    }

    /// <summary>What stands on a button: a node of its own, named "Label" unless told otherwise.</summary>
    static void Caption(Node button, LayoutElement element, string? sprite)
    {
        Node node = new(element.Text("label", "Label"), button);
        Place place = node.Add<Place>();
        (place.Width, place.Height, place.At) = (new(1, -28), new(1, -4), new(0, sprite == null ? 0 : 2));
        Label label = Label(node, element, sprite is "amber" or "green" ? "buttonlo" : "button");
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
            _last.Add(() =>
            {
                Node page = root.Search(shown) ?? throw new FormatException($"line {element.Line}: there is no \"{shown}\" to show");
                toggle.AddLook(isOn => page.On = isOn);
            });
        _last.Add(() => toggle.Begin(on));
    }

    void Common(Node node, LayoutElement element)
    {
        Place place = node.Get<Place>()!;
        node.Name = element["name"] ?? node.Name;
        place.At = element.Pair("at") ?? place.At;
        place.From = element.Point("from") ?? place.From;
        place.Pivot = element.Point("pivot") ?? place.Pivot;
        place.Most = element.Number("max", place.Most);
        place.Fit = element.Number("fit", place.Fit);
        place.Ratio = element.Number("ratio", place.Ratio);
        if (element["size"]?.Split(',') is { } size)
            (place.Width, place.Height) = (Extent.Parse(size[0]), Extent.Parse(size[^1]));
        if (element.Has("scale"))
            node.Scale = new Vector3(element.Number("scale", 1));
        if (element.Has("flip"))
            node.Scale *= new Vector3(-1, 1, 1);
        if (element.Has("folded"))
            node.Scale *= new Vector3(0, 1, 1);
        if (element.Has("turn"))
            node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(element.Number("turn", 0)));
        Look(node, element);
        if (element.Has("depth"))
            (node.Get<Panel>() ?? node.Add<Panel>()).Depth = (int)element.Number("depth", 0);
        if (element.Has("off"))
            node.On = false;
        if (element.Has("blocks") && node.Get<HitBox>() == null)
            node.Add<HitBox>();
        if (element.Has("press") && node.Get<Button>() == null)
        {
            _ = node.Get<HitBox>() ?? node.Add<HitBox>();
            node.Add<Button>();
        }
        if (element["when"] is { } when && node.Parent!.Above<Toggle>() is { } toggle)
            toggle.AddLook(on => node.On = on == (when == "on"));
    }

    static void Look(Node node, LayoutElement element)
    {
        if (element["sprite"] is { } name && element.Kind != "bar")
        {
            Sprite sprite = node.Get<Sprite>() ?? node.Add<Sprite>();
            sprite.Name = name;
            sprite.Shadow |= element.Has("shadow");
            sprite.IsLight |= element.Has("light");
            sprite.Face |= element.Has("face");
            sprite.Cells = (int)element.Number("cells", sprite.Cells);
            if (element["filling"] is { } filling)
                sprite.Filling = ComponentTable.Parse<Filling>("filling", filling);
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
}
