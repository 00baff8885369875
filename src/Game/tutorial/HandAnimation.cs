namespace Clankdown.Game;

/// <summary>A hand that taps, with rings around its finger. It can disappear after three taps, for the next hand to follow.</summary>
public sealed class HandAnimation : Component
{
    const float Start = 0.2f;
    const int Taps = 3;

    int cnt;

    internal TweenScale m_hand => field ??= Node.Search<TweenScale>("hand");
    TweenPosition Position => field ??= Node.Search<TweenPosition>("hand");
    Ripples Ripples => field ??= new(Node);

    /// <summary>Raised after the third tap, with the name of the parent node.</summary>
    public static ref Action<string>? AnimationOver => ref App.State<Events>().Over;

    public bool threeTap { get; set; }

    protected override void OnEnable()
    {
        cnt = 0;
        Ripples.Hide();
        m_hand.Finished = HandPlayForwardFinish;
        m_hand.Reset();
        Position.Reset();
        m_hand.Enabled = Position.Enabled = false;         // it may have been hidden in the middle of a tap
        After(Start, PlayAnim);
    }

    protected override void OnDisable()
    {
        cnt = 0;
        Cancel(PlayAnim);
    }

    void PlayAnim()
    {
        m_hand.PlayForward();
        Position.PlayForward();
    }

    void HandPlayForwardFinish()
    {
        m_hand.Finished = HandPlayReverseFinish;
        m_hand.PlayReverse();
        Position.PlayReverse();
        Ripples.Play();
    }

    void HandPlayReverseFinish()
    {
        Ripples.Hide();
        m_hand.Finished = HandPlayForwardFinish;
        PlayAnim();
        if (++cnt < Taps || !threeTap)
            return;

        cnt = 0;
        Node.On = false;
        AnimationOver?.Invoke(Node.Parent?.Name ?? "");
    }

    sealed class Events
    {
        public Action<string>? Over;
    }
}
