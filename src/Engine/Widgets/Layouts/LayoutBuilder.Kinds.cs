using System.Numerics;

namespace Clankdown.Engine;

/// <content>Builds each kind of element.</content>
sealed partial class LayoutBuilder
{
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
                grid.Lines = (int)element.Number("lines", 0);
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
        Place place = node.Add<Place>();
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
