namespace Clankdown.Game;

/// <summary>A hand that taps three times, then another that swipes along an arrow. While the fight waits for the swipe, it shows only that.</summary>
public sealed class HandTapCombo : Component
{
    const int Taps = 3;
    const float Start = 1, Rest = 2;

    bool animStopped;
    int cnt;
    float elapsedTime;

    TweenPosition TapPosition => field ??= Node.Search<TweenPosition>("hand");
    TweenPosition SwipePosition => field ??= Node.Search<TweenPosition>("hand_swipe");
    TweenScale TapScale => field ??= Node.Search<TweenScale>("hand");
    Node Arrow => field ??= Node["arrow"];
    Ripples Ripples => field ??= new(Node);

    public void ShowArrow() => Arrow.On = true;

    protected override void OnEnable()
    {
        Ripples.Hide();
        SwipePosition.Node.On = false;
        Arrow.On = false;
        cnt = 0;
        animStopped = false;
        After(Start, StartAnim);
    }

    protected override void OnDisable() => Cancel(StartAnim);

    protected override void OnStep()
    {
        if (Node.Above<InGameController>()?.Fight is { QuickTime.IsActive: true } && !SwipePosition.Node.On)
            Swipe();
        if (!animStopped)
            return;

        elapsedTime += Clock.Game.Step;
        if (elapsedTime <= Rest)
            return;

        cnt = 0;
        animStopped = false;
        StartAnim();
    }

    void StartAnim()
    {
        TapPosition.Node.On = true;
        SwipePosition.Node.On = false;
        Arrow.On = false;
        TapScale.Reset();
        TapPosition.Reset();
        Tap();
    }

    void Tap()
    {
        Ripples.Hide();
        TapScale.Finished = Tapped;
        TapScale.PlayForward();
        TapPosition.PlayForward();
    }

    void Tapped()
    {
        if (++cnt <= Taps)
        {
            TapScale.Finished = Tap;
            TapScale.PlayReverse();
            TapPosition.PlayReverse();
            Ripples.Play();
            return;
        }
        Swipe();
    }

    void Swipe()
    {
        Cancel(StartAnim);
        Ripples.Hide();
        animStopped = false;
        TapPosition.Node.On = false;
        SwipePosition.Node.On = true;
        ShowArrow();
        SwipePosition.Finished = Swiped;
        SwipePosition.Replay();
    }

    void Swiped()
    {
        SwipePosition.Node.On = false;
        Arrow.On = false;
        elapsedTime = 0;
        animStopped = true;
    }
}
