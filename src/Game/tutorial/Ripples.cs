namespace Clankdown.Game;

/// <summary>Three rings that run out from a fingertip.</summary>
sealed class Ripples(Node hand)
{
    readonly Node[] _circles = [.. new[] { "circle1", "circle2", "circle3" }.Select(hand.Search).OfType<Node>()];

    public void Play()
    {
        foreach (Node circle in _circles)
        {
            circle.On = true;
            circle.Get<TweenScale>()?.Replay();
            circle.Get<TweenAlpha>()?.Replay();
        }
    }

    public void Hide()
    {
        foreach (Node circle in _circles)
            circle.On = false;
    }
}
