namespace Clankdown.Game;

/// <summary>A hand that presses once.</summary>
public sealed class HandTwoAnimation : Component
{
    TweenScale Hand => field ??= Node.Search<TweenScale>("hand");
    Ripples Ripples => field ??= new(Node);

    protected override void OnEnable()
    {
        Ripples.Hide();
        Hand.Finished = HandPlayForwardFinish;
        Hand.Replay();
    }

    void HandPlayForwardFinish()
    {
        Hand.Finished = null;
        Ripples.Play();
    }
}
