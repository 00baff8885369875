using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>How cards come in one after the other.</summary>
public static class CardEntrances
{
    const float Between = 0.2f, Seconds = 1, AtOnce = 10000;

    extension(AnimateCards_1 row)
    {
        /// <summary>Lets the cards come in from behind the last place.</summary>
        public void StartCardAnimtion()
        {
            Vector3 behind = Vector3.UnitX * (row.Node.Own<Grid>().Cell.X * row.Node.Children.Count);
            foreach ((int i, Node card) in row.Node.Children.Index())
            {
                TweenPosition slide = card.GetOrAdd<TweenPosition>();
                (slide.From, slide.To) = (card.Position with { X = behind.X }, card.Position);
                slide.Begin(Seconds, Between * i);
            }
        }

        /// <summary>Puts the second card into the middle.</summary>
        public void TakeCardToCenter() => row.CenterOn(row.cards[1], AtOnce);
    }

    internal static void Begin(this Tween tween, float duration, float delay)
    {
        (tween.Duration, tween.Delay) = (duration, delay);
        tween.Replay();
    }
}
