namespace Clankdown.Game;

/// <summary>A hand that taps three times, then another that swipes along an arrow. While the fight waits for the swipe, it shows only that.</summary>
public sealed class HandTapCombo : Component
{
    const int Taps = 3;
    const float Start = 1, Rest = 2;

    TweenPosition handTapPos = null!, handSwipePos = null!;
    TweenScale handTapScale = null!;
    Node arrow = null!;
    Ripples _ripples = null!;
    bool animStopped;
    int cnt;
    float elapsedTime;

    public void ShowArrow() => arrow.On = true;

    protected override void OnEnable()
    {
        handTapPos = Node.Search<TweenPosition>("hand");
        handTapScale = Node.Search<TweenScale>("hand");
        handSwipePos = Node.Search<TweenPosition>("hand_swipe");
        arrow = Node["arrow"];
        _ripples = new(Node);
        _ripples.Hide();
        handSwipePos.Node.On = false;
        arrow.On = false;
        cnt = 0;
        animStopped = false;
        After(Start, StartAnim);
    }

    protected override void OnDisable() => Cancel(StartAnim);

    protected override void OnStep()
    {
        if (Node.Above<InGameController>()?.Fight is { QuickTime.IsActive: true } && !handSwipePos.Node.On)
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
        handTapPos.Node.On = true;
        handSwipePos.Node.On = false;
        arrow.On = false;
        handTapScale.Reset();
        handTapPos.Reset();
        Tap();
    }

    void Tap()
    {
        _ripples.Hide();
        handTapScale.Finished = Tapped;
        handTapScale.PlayForward();
        handTapPos.PlayForward();
    }

    void Tapped()
    {
        if (++cnt <= Taps)
        {
            handTapScale.Finished = Tap;
            handTapScale.PlayReverse();
            handTapPos.PlayReverse();
            _ripples.Play();
            return;
        }
        Swipe();
    }

    void Swipe()
    {
        Cancel(StartAnim);
        _ripples.Hide();
        animStopped = false;
        handTapPos.Node.On = false;
        handSwipePos.Node.On = true;
        ShowArrow();
        handSwipePos.Finished = Swiped;
        handSwipePos.Replay();
    }

    void Swiped()
    {
        handSwipePos.Node.On = false;
        arrow.On = false;
        elapsedTime = 0;
        animStopped = true;
    }
}
