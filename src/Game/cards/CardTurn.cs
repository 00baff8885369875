/*
 * Turns cards by animating only their horizontal scale, between 0 and 1.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>Turns cards over: one side folds, then the other unfolds.</summary>
static class CardTurn
{
    const float FoldSeconds = 1 / 16f;

    public static void Play(IEnumerable<Node> folded, IEnumerable<Node> unfolded, eSoundName sound)
    {
        MenuSounds.Play(sound);
        foreach (Node side in folded)
            Widen(side, 0, delay: 0);
        // The delay equals the folding time, so these sides start to widen just as the others
        // reach zero: 1/16 + 1/16 = 1/8 second in all.
        foreach (Node side in unfolded)
            Widen(side, 1, delay: FoldSeconds);
    }

    static void Widen(Node side, float width, float delay)
    {
        TweenScale tween = side.GetOrAdd<TweenScale>();
        tween.From = side.Scale;
        tween.To = new Vector3(width, 1, 1);
        tween.Duration = FoldSeconds;
        tween.Delay = delay;
        tween.Replay();
    }
}
