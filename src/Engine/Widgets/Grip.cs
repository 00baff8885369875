using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the finger or the keys have hold of among the widgets. Input tells it, each step, what they do.</summary>
sealed class Grip(App app)
{
    Node? _held;

    /// <summary>The pointer stands here without touching; null when there is none to be seen.</summary>
    public void Hover(Vector2? at) { }

    /// <summary>The first finger comes down. Answers what it began on, or null.</summary>
    public Node? Take(Vector2 at) => _held = HitBox.Under(app, at);

    /// <summary>The only finger moves, or holds still, after it has left the room of a tap.</summary>
    public void Pull(Vector2 start, Vector2 at, Vector2 delta) { }

    /// <summary>The finger goes up: as a tap, else at the end of a drag, or because a second one came.</summary>
    public void Release(bool tap)
    {
        if (tap && _held is { Alive: true } node)
            Press(node);
        _held = null;
    }

    /// <summary>Arrows choose a control and Enter taps it, when the input moves the focus.</summary>
    public void Keys(Input input) { }

    void Press(Node node)
    {
        if (node.Get<Button>() is { Active: true } button)
            app.Try(() => button.Pressed?.Invoke(node));
        if (node.Get<Toggle>() is { Active: true } toggle)
            app.Try(toggle.Tap);
    }
}
