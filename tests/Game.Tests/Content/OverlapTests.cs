using System.Numerics;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class OverlapTests
{
    /// <summary>Beside a button of 200 × 60: another button or a text, at so many units from its middle.</summary>
    [Theory]
    [InlineData("button", 200, 0, true)]       // both in one place
    [InlineData("button", 200, 150, true)]
    [InlineData("button", 200, 210, false)]
    [InlineData("button", 40, 70, false)]      // a small one on a card
    [InlineData("button", 40, 100, true)]
    [InlineData("text", 80, 0, false)]         // its caption
    [InlineData("text", 80, 100, true)]
    [InlineData("text", 80, 180, false)]
    [InlineData("tag", 80, 100, false)]        // a text on its own plate may hang over the corner
    public void What_lies_over_the_edge_of_a_button_is_named(string what, float width, float at, bool isWrong)
    {
        using HeadlessHost host = new();
        using App app = new(host);
        Node page = new("page");
        Add(page, "steel", 200).Add<Button>();
        Node node = new("over", page) { Position = new(at, 0, 0) };
        if (what == "button")
            Add(node, "steel", width).Add<Button>();
        else if (what == "tag")
            Add(node, "ribbon", width + 60);
        if (what != "button")
        {
            Label label = new Node("label", node).Add<Label>();
            (label.Size, label.Text) = (new(width, 30), "Clank");
        }

        Assert.Equal(isWrong, OverlapCheck.Find(page).Any());
    }

    static Node Add(Node parent, string look, float width)
    {
        Node node = new(look, parent);
        Sprite sprite = node.Add<Sprite>();
        (sprite.Name, sprite.Size) = (look, new Vector2(width, 60));
        node.Add<HitBox>().Size = sprite.Size;
        return node;
    }
}
