namespace Clankdown.Game;

/// <summary>A hand that taps, with rings around its finger. It can disappear after three taps, for the next hand to follow.</summary>
public sealed class HandAnimation : Component
{
    const float Start = 0.2f;
    const int Taps = 3;

    internal TweenScale m_hand = null!;
    TweenPosition _position = null!;
    Ripples _ripples = null!;
    int cnt;

    /// <summary>Raised after the third tap, with the name of the parent node.</summary>
    public static ref Action<string>? AnimationOver => ref App.State<Events>().Over;

    public bool threeTap { get; set; }

    protected override void OnEnable()
    {
        cnt = 0;
        m_hand = Node.Search<TweenScale>("hand");
        _position = Node.Search<TweenPosition>("hand");
        _ripples = new(Node);
        _ripples.Hide();
        m_hand.Finished = HandPlayForwardFinish;
        m_hand.Reset();
        _position.Reset();
        m_hand.Enabled = _position.Enabled = false;         // it may have been hidden in the middle of a tap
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
        _position.PlayForward();
    }

    void HandPlayForwardFinish()
    {
        m_hand.Finished = HandPlayReverseFinish;
        m_hand.PlayReverse();
        _position.PlayReverse();
        _ripples.Play();
    }

    void HandPlayReverseFinish()
    {
        _ripples.Hide();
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
