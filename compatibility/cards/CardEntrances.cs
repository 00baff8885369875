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
        public void TakeCardToCenter() => row.CenterOn(row.Node.Children[1], AtOnce);
    }

    internal static void Begin(this Tween tween, float duration, float delay)
    {
        (tween.Duration, tween.Delay) = (duration, delay);
        tween.Replay();
    }
}

/// <summary>Lets a card of a fight appear: out of the middle, or growing where it stands.</summary>
public sealed class BattleCardAnimation : Component
{
    const float SlideSeconds = 0.5f;

    public void SpawnMe(float duration, float delay, bool isFromCenter, float screenCenter)
    {
        Node.On = true;
        Node.All<TweenAlpha>().FirstOrDefault()?.Begin(duration, delay);
        if (!isFromCenter)
        {
            Node.Get<TweenScale>()?.Begin(duration, delay);
            return;
        }
        if (Node.Get<TweenPosition>() is { } slide)
        {
            (slide.From, slide.To) = (Node.Position with { X = screenCenter }, Node.Position);
            slide.Begin(SlideSeconds, delay);
        }
    }
}

/// <summary>Lets the card of a works slide in from one side, or from where another one was chosen.</summary>
public sealed class TierCardAnimation : Component
{
    const float SlideSeconds = 0.5f, Beside = 1.5f;

    Vector3 _place;

    public void SpawnMe(float duration, float delay, float cardWidth, bool isFromLeft, Action? finished, float selectedFromMiddle)
    {
        Node.On = true;
        foreach (TweenAlpha fade in Node.All<TweenAlpha>())
            fade.Begin(duration, delay);
        if (Node.Get<TweenPosition>() is not { } slide)
            return;

        Vector3 beside = _place + Vector3.UnitX * (cardWidth * (isFromLeft ? -Beside : Beside));
        (slide.From, slide.To) = (selectedFromMiddle == 0 ? beside : _place with { X = selectedFromMiddle }, _place);
        slide.Finished += finished;
        slide.Begin(SlideSeconds, delay);
    }

    protected override void OnCreate() => _place = Node.Position;
}
