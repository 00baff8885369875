namespace Clankdown.Game;

/// <summary>A hand that presses once.</summary>
public sealed class HandTwoAnimation : Component
{
    TweenScale m_hand = null!;
    Ripples _ripples = null!;

    protected override void OnEnable()
    {
        m_hand = Node.Search<TweenScale>("hand");
        _ripples = new(Node);
        _ripples.Hide();
        m_hand.Finished = HandPlayForwardFinish;
        m_hand.Replay();
    }

    void HandPlayForwardFinish()
    {
        m_hand.Finished = null;
        _ripples.Play();
    }
}
