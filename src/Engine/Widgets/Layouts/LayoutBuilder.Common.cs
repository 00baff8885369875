using System.Numerics;

namespace Clankdown.Engine;

/// <content>The attributes that every element can have: its place, its look, whether it takes touches.</content>
sealed partial class LayoutBuilder
{
    void Common(Node node, LayoutElement element)
    {
        Place place = node.Own<Place>();
        node.Name = element["name"] ?? node.Name;
        place.At = element.Pair("at") ?? place.At;
        place.From = element.Point("from") ?? place.From;
        place.Pivot = element.Point("pivot") ?? place.Pivot;
        place.Most = element.Number("max", place.Most);
        place.Fit = element.Number("fit", place.Fit);
        place.Ratio = element.Number("ratio", place.Ratio);
        if (element.Read("size", static (_, text) => text.Split(',').Select(Extent.Parse).ToArray()) is { } size)
            (place.Width, place.Height) = (size[0], size[^1]);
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
}
