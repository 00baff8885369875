namespace Clankdown.Game;

/// <summary>A hand that shows a swipe twice, then rests.</summary>
public sealed class HandSwipeCombo : Component
{
    const int Swipes = 2;
    const float Rest = 2;

    TweenPosition m_handPos = null!;
    int cnt;
    float elapsedTime;
    bool animStopped;

    protected override void OnEnable()
    {
        m_handPos = Node.Search<TweenPosition>("hand");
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
        m_handPos.Finished = Forth;
        m_handPos.Replay();
    }

    void Forth()
    {
        if (++cnt < Swipes)
        {
            m_handPos.Finished = Back;
            m_handPos.PlayReverse();
            return;
        }
        Show(0);
        elapsedTime = 0;
        animStopped = true;
    }

    void Back()
    {
        m_handPos.Finished = Forth;
        m_handPos.PlayForward();
    }

    void Show(float alpha)
    {
        Sprite hand = m_handPos.Node.Own<Sprite>();
        hand.Color = hand.Color with { W = alpha };
    }
}
