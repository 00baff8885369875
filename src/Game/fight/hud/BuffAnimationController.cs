namespace Clankdown.Game;

/// <summary>The button of a buff: ready, not available now, or running out.</summary>
public sealed class BuffAnimationController(Buff buff, Action press) : Component
{
    public readonly Buff m_ptrBuff = buff;

    Buff.BuffState _shown;
    int _shownSeconds = -1;

    /// <summary>The picture of a buff that can be used, also while it is active.</summary>
    public Sprite m_objIdelSate => Node.Find<Sprite>("IdelSate");

    public Sprite m_objDeactiveState => Node.Find<Sprite>("DeactiveState");
    public Node m_objActiveState => Node["ActiveState"];
    public Sprite TimeBaseBuffFill => Node.Find<Sprite>("TimeBaseBuffFill");
    public Label m_BuffTime => Node.Find<Label>("BuffTime");

    Node KeyHint => Node["key"];

    public void OnClick(Node icon)
    {
        if (m_ptrBuff.state == Buff.BuffState.Deactive)
            m_objDeactiveState.Node.Replay();       // pressed too early, it shakes
        press();
    }

    protected override void OnCreate()
    {
        m_objIdelSate.Name = $"{m_ptrBuff.Info.m_eBuffType}".ToLowerInvariant();
        m_objDeactiveState.Name = $"{m_objIdelSate.Name}_deactive";
        KeyHint.Find<Label>("letter").Text = FightKeys.SignOf(FightKeys.Buff);
        m_objIdelSate.Node.Own<Button>().Pressed = m_objDeactiveState.Node.Own<Button>().Pressed = OnClick;
    }

    /// <summary>The robot has come into the ring: its buff may have been used up unseen.</summary>
    protected override void OnEnable()
    {
        _shown = m_ptrBuff.state;
        Look();
        Node.Own<TweenScale>().Factor = _shown == Buff.BuffState.Completed ? 1 : 0;
    }

    protected override void OnLateStep()
    {
        if (m_ptrBuff is { IsActive: true, Info.isThisTimeBase: true })
            ShowTime(m_ptrBuff);
        if (_shown == m_ptrBuff.state)
            return;

        _shown = m_ptrBuff.state;
        if (_shown == Buff.BuffState.Completed)
            Node.Own<TweenScale>().PlayForward();       // it shrinks away
        else
            Look();
    }

    void Look()
    {
        m_objIdelSate.Node.On = _shown is Buff.BuffState.Ideal or Buff.BuffState.Active;
        m_objDeactiveState.Node.On = _shown == Buff.BuffState.Deactive;
        m_objActiveState.On = m_ptrBuff is { IsActive: true, Info.isThisTimeBase: true };
        KeyHint.On = m_objIdelSate.Node.On && !m_objActiveState.On;
    }

    void ShowTime(Buff buff)
    {
        TimeBaseBuffFill.Fill = 1 - buff.m_fCurrentTime / buff.Info.m_fActiveTime;
        int seconds = (int)(buff.Info.m_fActiveTime - buff.m_fCurrentTime);
        if (seconds != _shownSeconds)
            m_BuffTime.Text = seconds.ToString();
        _shownSeconds = seconds;
    }
}
