namespace Clankdown.Game;

/// <summary>A hand that shows a swipe twice, then rests.</summary>
public sealed class HandSwipeCombo : Component
{
    const int Swipes = 2;
    const float Rest = 2;

    int cnt;
    float elapsedTime;
    bool animStopped;

    TweenPosition Position => field ??= Node.Search<TweenPosition>("hand");

    protected override void OnEnable() => Begin();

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
        Position.Finished = Forth;
        Position.Replay();
    }

    void Forth()
    {
        if (++cnt < Swipes)
        {
            Position.Finished = Back;
            Position.PlayReverse();
            return;
        }
        Show(0);
        elapsedTime = 0;
        animStopped = true;
    }

    void Back()
    {
        Position.Finished = Forth;
        Position.PlayForward();
    }

    void Show(float alpha)
    {
        Sprite hand = Position.Node.Own<Sprite>();
        hand.Color = hand.Color with { W = alpha };
    }
}
