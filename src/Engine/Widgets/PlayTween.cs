namespace Clankdown.Engine;

/// <summary>Plays all tweens of one or more nodes together, forwards and backwards.</summary>
public sealed class PlayTween : Component
{
    /// <summary>The names of the nodes, separated by spaces, which are searched for from here upwards. Empty: its own node.</summary>
    public string Of { get; set; } = "";

    /// <summary>Called each time the last tween has finished.</summary>
    public Action? Finished { get; set; }

    public bool Forward { get; private set; }

    public bool IsPlaying { get; private set; }

    IEnumerable<Node> Nodes => Of.Length == 0 ? [Node] : Of.Split(' ').Select(Nearest).OfType<Node>();

    IEnumerable<Tween> Tweens => Nodes.SelectMany(NodeTweens.Tweens);

    public void Play(bool forward)
    {
        Forward = forward;
        IsPlaying = true;
        foreach (Tween tween in Tweens)
            if (forward)
                tween.PlayForward();
            else
                tween.PlayReverse();
    }

    /// <summary>Stops everything where it is, without calling <see cref="Finished"/>.</summary>
    public void Stop()
    {
        IsPlaying = false;
        foreach (Tween tween in Tweens)
            tween.Enabled = false;
    }

    protected internal override void OnLateStep()
    {
        if (!IsPlaying || Tweens.Any(tween => tween.Active))
            return;

        IsPlaying = false;
        Finished?.Invoke();
    }

    Node? Nearest(string name)
    {
        for (Node? above = Node; above != null; above = above.Parent)
            if (above.Search(name) is { } found)
                return found;
        return null;
    }
}
