namespace Clankdown.Game;

/// <summary>How a page's parts come in: all that fades, grows or moves below one of them starts anew, or stops.</summary>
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
