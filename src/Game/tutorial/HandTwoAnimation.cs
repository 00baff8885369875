namespace Clankdown.Game;

/// <summary>A hand that presses once.</summary>
public sealed class HandTwoAnimation : LessonHand
{
    protected override IEnumerable<Wait> Gesture()
    {
        HideRings();
        Hand.Replay();
        yield return Move(Hand);
        ShowRings();
    }
}
