namespace Clankdown.Game;

/// <summary>A hand that taps three times, then another that swipes along an arrow. While the fight waits for the swipe, it shows only that.</summary>
public sealed class HandTapCombo : LessonHand
{
    const int Taps = 3;
    const float Start = 1, Rest = 2;

    Node Swipe => field ??= Node["hand_swipe"];
    Node Arrow => field ??= Node["arrow"];

    bool IsSwipeDue => Node.Above<InGameController>()?.Fight is { QuickTime.IsActive: true };

    protected override void OnStep()
    {
        if (IsSwipeDue && !Swipe.On)
            Begin();
    }

    protected override IEnumerable<Wait> Gesture()
    {
        HideRings();
        Swipe.On = Arrow.On = false;
        if (!IsSwipeDue)
            yield return Wait.Seconds(Start);
        while (true)
        {
            Hand.Rewind();
            Hand.On = !IsSwipeDue;
            for (int tap = 0; tap < Taps && Hand.On; tap++)
            {
                yield return Move(Hand);
                ShowRings();
                yield return Move(Hand, isBack: true);
                HideRings();
            }
            Hand.On = false;
            Arrow.On = true;
            Swipe.Replay();
            yield return Move(Swipe);
            Swipe.On = Arrow.On = false;
            if (!IsSwipeDue)
                yield return Wait.Seconds(Rest);
        }
    }
}
