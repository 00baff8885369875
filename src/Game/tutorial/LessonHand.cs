namespace Clankdown.Game;

/// <summary>A hand that shows a gesture, from its beginning whenever it appears. Three rings can run out from its fingertip.</summary>
public abstract class LessonHand : Component
{
    Routine? _gesture;

    protected Node Hand => Node["hand"];
    Node[] Rings => field ??= [.. new[] { "circle1", "circle2", "circle3" }.Select(Node.Search).OfType<Node>()];

    protected abstract IEnumerable<Wait> Gesture();

    protected override void OnEnable() => Begin();

    protected override void OnDisable() => _gesture?.Stop();

    protected void Begin()
    {
        _gesture?.Stop();
        _gesture = Run(Gesture());
    }

    /// <summary>Moves a hand along its tweens, and waits for it.</summary>
    protected static Wait Move(Node hand, bool isBack = false)
    {
        foreach (Tween tween in hand.Tweens())
            tween.Play(!isBack);
        return Wait.RealSeconds(hand.Tweens().Max(tween => tween.Duration));
    }

    protected void ShowRings() => Array.ForEach(Rings, ring => ring.Replay());

    protected void HideRings() => Array.ForEach(Rings, ring => ring.On = false);
}

/// <summary>A hand that taps, with rings around its finger. It can disappear after three taps, for the next hand to follow.</summary>
public sealed class HandAnimation : LessonHand
{
    const float Start = 0.2f;
    const int Taps = 3;

    /// <summary>Raised after the third tap, with the name of the parent node.</summary>
    public static readonly Signal<string> Ended = new();

    public bool threeTap { get; set; }

    protected override IEnumerable<Wait> Gesture()
    {
        HideRings();
        Hand.Rewind();          // it may have been hidden in the middle of a tap
        Hand.On = true;
        yield return Wait.Seconds(Start);
        for (int tap = 0; tap < Taps || !threeTap; tap++)
        {
            yield return Move(Hand);
            ShowRings();
            yield return Move(Hand, isBack: true);
            HideRings();
        }
        Node.On = false;
        Ended.Send(Node.Parent?.Name ?? "");
    }
}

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

/// <summary>A hand that taps three times, then another that swipes along an arrow. While the fight waits for the swipe, it shows only that.</summary>
public sealed class HandTapCombo : LessonHand
{
    const int Taps = 3;
    const float Start = 1, Rest = 2;

    Node Swipe => Node["hand_swipe"];
    Node Arrow => Node["arrow"];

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
