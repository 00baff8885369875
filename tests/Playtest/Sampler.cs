using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Playtest;

/// <summary>A page with one of everything that the interface can draw, for a reference picture.</summary>
static class Sampler
{
    const string Scene = "sampler";
    const float Left = -560, Top = 300, Across = 140, Down = 112;
    const int Columns = 9;

    /// <summary>Together they use each step of the files in content/drawings.</summary>
    static readonly string[] Drawings =
    [
        "tile-amber", "wren", "beam", "focus", "cards", "fill", "gold_pouch_1", "ripple", "hazard",
        "shade-left", "sweep", "special-charge", "slot", "burst", "target", "film", "ai_card_bg_03", "yardgames",
    ];

    static readonly string[] Styles = ["title", "banner", "damage", "cta", "old", "read", "tag", "page", "note"];

    public static void Show(Play play)
    {
        TitleTeam.Leave();          // a script may begin at the title
        play.App.DefineScene(Scene, Build);
        play.App.Load(Scene);
        play.Until(() => play.App.Scene == Scene && play.App.IsSettled, 1);
    }

    static void Build(Node top)
    {
        Queue<Vector2> places = new(Enumerable.Range(0, Columns * 6).Select(i => new Vector2(Left + i % Columns * Across, Top - i / Columns * Down)));
        foreach (string name in Drawings)
            Draw(name);

        Draw("fill", sprite => (sprite.Filling, sprite.Fill) = (Filling.Left, 0.6f), 20);
        Draw("fill", sprite => (sprite.Filling, sprite.Fill, sprite.Cells) = (Filling.Right, 0.6f, 4), 20);
        Draw("special-charge", sprite => (sprite.Filling, sprite.Fill) = (Filling.Up, 0.6f));
        Draw("tile-amber", sprite => (sprite.Filling, sprite.Fill) = (Filling.Round, 0.6f));
        Draw("ai_card_bg_03", sprite => (sprite.Filling, sprite.Fill) = (Filling.Round, 0.3f));
        Draw("cart", sprite => (sprite.Shadow, sprite.Color) = (true, new(1, 0.5f, 0, 1)));
        Draw("khan", sprite => sprite.Face = true);
        Draw("cards").Node.Rotation = Quaternion.CreateFromYawPitchRoll(0, 0, 0.5f);
        Draw("cards").Node.Scale = new(-0.5f, 1.2f, 1);

        foreach (string style in Styles)
            Write("Ab 1", label => label.Style = Theme.Current.Style(style));
        Write("left", label => label.Align = -1);
        Write("right", label => label.Align = 1);
        Write("cart", label => label.Icon = "cart");
        Write("~ one [FF8000]two[-] three four five six seven", label => label.Wraps = true);
        Write("dull", label => label.Style = Theme.Current.Style("page")).Node.Parent!.Parent!.Add<Button>().Enabled = false;
        Draw("primary").Node.Add<Button>().Enabled = false;
        Draw("primary").Node.Add<Button>();
        Draw("cards").Node.Add<Panel>().Color = new(1, 1, 1, 0.3f);
        Sprite cut = Draw("ai_card_bg_03");
        cut.Node.Parent!.Add<Panel>().Window = (default, new(60));
        Draw("rays");                                   // is not clipped by the window of the one before

        Sprite Draw(string name, Action<Sprite>? change = null, float height = 90)
        {
            Sprite sprite = Place().Add<Sprite>();
            (sprite.Name, sprite.Size) = (name, new(120, height));
            change?.Invoke(sprite);
            return sprite;
        }

        Label Write(string text, Action<Label>? change = null)
        {
            Label label = Place().Add<Label>();
            (label.Text, label.Size) = (text, new(130, 90));
            change?.Invoke(label);
            return label;
        }

        Node Place() => new("sample", new Node("frame", new Node("place", top) { Position = new(places.Dequeue(), 0) }));
    }
}
