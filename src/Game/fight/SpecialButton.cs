namespace Clankdown.Game;

/// <summary>The button of a special that can be used; it pulses while it is the newest.</summary>
sealed class SpecialButton
{
    readonly TweenScale _pulse;
    readonly Node _flash;

    public SpecialButton(Node node, int index, Action<Node> pressed)
    {
        Node = node;
        Button button = node.GetOrAdd<Button>();
        (button.Index, button.Pressed) = (index, pressed);
        _pulse = node.Search<TweenScale>($"punch{index + 1}");
        _flash = node["white_patch"];
        _pulse.Enabled = false;
        _flash.On = false;
        node.On = false;
    }

    public Node Node { get; }

    public void Wake(bool flashes)
    {
        _pulse.PlayForward();
        if (flashes)
            _flash.Replay();
    }

    public void Rest() => _pulse.Enabled = false;
}
