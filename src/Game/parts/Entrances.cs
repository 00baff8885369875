namespace Clankdown.Game;

/// <summary>Entrance animations.</summary>
public static class Entrances
{
    /// <summary>Plays all below a node from their beginning.</summary>
    public static void Play(Node? parent)
    {
        foreach (Tween tween in Of(parent))
        {
            tween.Reset();
            tween.Enabled = true;
        }
    }

    internal static IEnumerable<Tween> Of(Node? parent) =>
        parent == null ? [] : [.. parent.All<TweenAlpha>(), .. parent.All<TweenScale>(), .. parent.All<TweenPosition>()];
}
