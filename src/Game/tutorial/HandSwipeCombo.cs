namespace Clankdown.Game;

/// <summary>A hand that shows a swipe twice, then rests.</summary>
public sealed class HandSwipeCombo : Component
{
    const int Swipes = 2;
    const float Rest = 2;

    TweenPosition _position = null!;
    int cnt;
    float elapsedTime;
    bool animStopped;

    protected override void OnEnable()
    {
        _position = Node.Search<TweenPosition>("hand");
        Begin();
    }

    protected override void OnStep()
    {
        if (!animStopped)
            return;

        elapsedTime += Clock.Game.Step;
        if (elapsedTime > Rest)
            Begin();
    }

    void Begin()
    {
        cnt = 0;
        animStopped = false;
        Show(1);
        _position.Finished = Forth;
        _position.Replay();
    }

    void Forth()
    {
        if (++cnt < Swipes)
        {
            _position.Finished = Back;
            _position.PlayReverse();
            return;
        }
        Show(0);
        elapsedTime = 0;
        animStopped = true;
    }

    void Back()
    {
        _position.Finished = Forth;
        _position.PlayForward();
    }

    void Show(float alpha)
    {
        Sprite hand = _position.Node.Own<Sprite>();
        hand.Color = hand.Color with { W = alpha };
    }
}
