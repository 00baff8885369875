namespace Clankdown.Game;

/// <summary>A hand that presses once.</summary>
public sealed class HandTwoAnimation : Component
{
    TweenScale _hand = null!;
    Ripples _ripples = null!;

    protected override void OnEnable()
    {
        _hand = Node.Search<TweenScale>("hand");
        _ripples = new(Node);
        _ripples.Hide();
        _hand.Finished = HandPlayForwardFinish;
        _hand.Replay();
    }

    void HandPlayForwardFinish()
    {
        _hand.Finished = null;
        _ripples.Play();
    }
}
