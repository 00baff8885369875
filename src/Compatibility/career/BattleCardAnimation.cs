
namespace Clankdown.Compatibility;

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
