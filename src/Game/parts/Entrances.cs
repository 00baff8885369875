namespace Clankdown.Game;

/// <summary>Restarts or stops all animations below a node, with which a page's parts appear.</summary>
public static class Entrances
{
    extension(Utility)
    {
        public static void ResetTweenToBeginning(Node? parent, bool enable)
        {
            foreach (Tween tween in EntranceTweens(parent))
            {
                tween.Reset();
                tween.Enabled = enable;
            }
        }
    }

    internal static IEnumerable<Tween> EntranceTweens(Node? parent) =>
        parent == null ? [] : [.. parent.All<TweenAlpha>(), .. parent.All<TweenScale>(), .. parent.All<TweenPosition>()];
}
