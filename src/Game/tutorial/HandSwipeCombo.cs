namespace Clankdown.Game;

/// <summary>A hand that shows a swipe twice, then rests.</summary>
public sealed class HandSwipeCombo : LessonHand
{
    const float Rest = 2;

    protected override IEnumerable<Wait> Gesture()
    {
        while (true)
        {
            Hand.Replay();
            yield return Move(Hand);
            yield return Move(Hand, isBack: true);
            yield return Move(Hand);
            Hand.On = false;
            yield return Wait.Seconds(Rest);
        }
    }
}
