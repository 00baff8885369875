namespace Clankdown.Game;

/// <summary>A hand that presses once.</summary>
public sealed class HandTwoAnimation : LessonHand
{
    protected override IEnumerable<Wait> Gesture()
    {
        Ripples.Hide();
        Hand.Replay();
        yield return Move(Hand);
        Ripples.Play();
    }
}
