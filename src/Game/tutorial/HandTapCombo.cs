namespace Clankdown.Game;

/// <summary>A hand that taps three times, then another that swipes along an arrow. While the fight waits for the swipe, it shows only that.</summary>
public sealed class HandTapCombo : Component
{
    const int Taps = 3;
    const float Start = 1, Rest = 2;

    TweenPosition? handTapPos, handSwipePos;
    TweenScale? handTapScale;
    Node? arrow;
    Ripples _ripples = null!;
    bool animStopped;
    int cnt;
    float elapsedTime;

    public void ShowArrow() => arrow?.On = true;

    protected override void OnEnable()
    {
        Node? hand = Node.Search("hand");
        (handTapPos, handTapScale) = (hand?.Get<TweenPosition>(), hand?.Get<TweenScale>());
        handSwipePos = Node.Search("hand_swipe")?.Get<TweenPosition>();
        arrow = Node.Search("arrow");
        _ripples = new(Node);
        _ripples.Hide();
        handSwipePos?.Node.On = false;
        arrow?.On = false;
        (cnt, animStopped) = (0, false);
        After(Start, StartAnim);
    }

    protected override void OnDisable() => Cancel(StartAnim);

    protected override void OnStep()
    {
        if (QTEventManager.Instance.IsActive && handSwipePos is { Node.On: false })
            Swipe();
        if (!animStopped)
            return;

        elapsedTime += Clock.Game.Step;
        if (elapsedTime <= Rest)
            return;

        (cnt, animStopped) = (0, false);
        StartAnim();
    }

    void StartAnim()
    {
        handTapPos?.Node.On = true;
        handSwipePos?.Node.On = false;
        arrow?.On = false;
        if (handTapScale == null)
            return;

        handTapScale.Reset();
        handTapPos?.Reset();
        Tap();
    }

    void Tap()
    {
        _ripples.Hide();
        handTapScale!.Finished = Tapped;
        handTapScale.PlayForward();
        handTapPos?.PlayForward();
    }

    void Tapped()
    {
        if (++cnt <= Taps)
        {
            handTapScale!.Finished = Tap;
            handTapScale.PlayReverse();
            handTapPos?.PlayReverse();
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
        handTapPos?.Node.On = false;
        handSwipePos?.Node.On = true;
        ShowArrow();
        if (handSwipePos == null)
            return;

        handSwipePos.Finished = Swiped;
        handSwipePos.Replay();
    }

    void Swiped()
    {
        handSwipePos?.Node.On = false;
        arrow?.On = false;
        (elapsedTime, animStopped) = (0, true);
    }
}
