namespace Clankdown.Game;

/// <summary>Resets all entrance animations below a node, and then plays or stops them.</summary>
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
