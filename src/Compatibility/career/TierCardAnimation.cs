using System.Numerics;

namespace Clankdown.Compatibility;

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
