namespace Clankdown.Game;

/// <summary>A panel that slides into the screen and out again.</summary>
sealed class SlidingPanel
{
    readonly TweenPosition _way;

    /// <param name="arrived">Called when it has slid in (true) or out.</param>
    public SlidingPanel(TweenPosition way, Action<bool> arrived)
    {
        _way = way;
        Node.On = false;
        way.Finished = () =>
        {
            Node.On = way.Forward;
            arrived(way.Forward);
        };
    }

    public Node Node => _way.Node;

    public bool IsMoving => _way.Enabled;

    /// <summary>Whether it is open or sliding in.</summary>
    public bool IsShown => Node.On && (!IsMoving || _way.Forward);

    public void Open()
    {
        Node.On = true;
        _way.PlayForward();
    }

    public void Close() => _way.PlayReverse();
}
