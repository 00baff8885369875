namespace Clankdown.Game;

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
