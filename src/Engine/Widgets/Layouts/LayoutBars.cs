namespace Clankdown.Engine;

/// <summary>Progress bars, and sliders that the player can move.</summary>
static class LayoutBars
{
    const float KnobWidth = 26, KnobHeight = 30, TrackHeight = 12;

    /// <summary>
    /// &lt;bar value fill="amber" low="red" cells inset with="fill-straight" filled="name of the filled part"/&gt;
    /// filling="Right" fills it from another side. An element &lt;filled&gt; below it adds to the filled part.
    /// </summary>
    public static void Bar(Node node, LayoutElement element)
    {
        if (!element.Has("bare"))
            node.Add<Sprite>().Name = element.Text("sprite", "bar");
        Slider slider = node.Add<Slider>();
        slider.Bar = Filled(node, element, element.Number("inset", 2.5f));
        slider.LowColor = element.Color("low");
        slider.Begin(element.Number("value", 1));
    }

    public static void Slider(Node node, LayoutElement element)
    {
        node.Add<HitBox>();
        Slider slider = node.Add<Slider>();
        Node track = Below(node, "track", LayoutLength.Whole, new(0, TrackHeight));
        track.Add<Sprite>().Name = "track";
        slider.Bar = Filled(track, element, 2);
        slider.Knob = Below(node, "knob", new(0, KnobWidth), new(0, KnobHeight));
        slider.Knob.Add<Sprite>().Name = "knob";
        slider.Begin(element.Number("value", 0.5f));
    }

    static Sprite Filled(Node node, LayoutElement element, float inset)
    {
        Node below = Below(node, element.Text("filled", "fill"), new(1, -inset * 2), new(1, -inset * 2));
        Sprite sprite = below.Add<Sprite>();
        sprite.Name = element.Text("with", element.Kind == "slider" ? "fill-straight" : "fill");
        sprite.Filling = element.Read("filling", ComponentTable.Parse<Filling>, Filling.Left);
        sprite.Cells = element.Count("cells", 1);
        sprite.Color = element.Color("fill") ?? Theme.Current.Color("amber");
        return sprite;
    }

    static Node Below(Node parent, string name, LayoutLength width, LayoutLength height)
    {
        Node node = new(name, parent);
        LayoutBox place = node.Add<LayoutBox>();
        (place.Width, place.Height) = (width, height);
        return node;
    }
}
