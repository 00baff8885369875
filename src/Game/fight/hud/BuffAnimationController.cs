namespace Clankdown.Game;

/// <summary>The button of a buff: ready, not available now, or running out.</summary>
public sealed class BuffAnimationController : Component
{
    public Buff m_ptrBuff = new();
    public TagTeamController Fight = null!;

    int _shownSeconds = -1;

    /// <summary>The picture of a buff that can be used, also while it is active.</summary>
    public Sprite m_objIdelSate => field ??= Node.Find<Sprite>("IdelSate");

    public Sprite m_objDeactiveState => field ??= Node.Find<Sprite>("DeactiveState");
    public Node m_objActiveState => field ??= Node["ActiveState"];
    public Sprite TimeBaseBuffFill => field ??= Node.Find<Sprite>("TimeBaseBuffFill");
    public Label m_BuffTime => field ??= Node.Find<Label>("BuffTime");

    Node KeyHint => field ??= Node["key"];

    /// <summary>Which buff it is, and its two pictures.</summary>
    public void Show(Buff buff, string ready, string notNow)
    {
        m_ptrBuff = buff;
        m_objIdelSate.Name = ready;
        m_objDeactiveState.Name = notNow;
        UpdateStateWhileSwap();
    }

    /// <summary>Called when it is pressed too early.</summary>
    public Action<Buff>? Refused { get; set; }

    public void OnClick(Node icon) => Use();

    public void Use()
    {
        if (m_ptrBuff.state == Buff.BuffState.Deactive)
        {
            m_objDeactiveState.Node.Replay();
            Refused?.Invoke(m_ptrBuff);
        }
        Fight.Buffs.Use();
    }

    public void OnBuffStateChangedEvent(Buff buff)
    {
        if (buff.m_iIndex != m_ptrBuff.m_iIndex || buff.m_eBuffType != m_ptrBuff.m_eBuffType)
            return;

        if (m_ptrBuff.state == Buff.BuffState.Completed)
            Node.Own<TweenScale>().PlayForward();
        else
            Show(m_ptrBuff.state);
    }

    /// <summary>Called when the robot has just come into the ring.</summary>
    public void UpdateStateWhileSwap()
    {
        if (m_ptrBuff.state != Buff.BuffState.Completed)
        {
            Show(m_ptrBuff.state);
            return;
        }
        Switch(ready: false, notNow: false, running: false);
        Node.Own<TweenScale>().Factor = 1;
    }

    protected override void OnCreate()
    {
        KeyHint.Find<Label>("letter").Text = FightKeys.SignOf(FightKeys.Buff);
        m_objIdelSate.Node.Own<Button>().Pressed = m_objDeactiveState.Node.Own<Button>().Pressed = OnClick;
    }

    protected override void OnEnable()
    {
        Hear(Buff.StateChanged, OnBuffStateChangedEvent);
        UpdateStateWhileSwap();         // it may have run out unseen
    }

    protected override void OnStep()
    {
        if (m_ptrBuff is { IsActive: true, isThisTimeBase: true })
            ShowTime(m_ptrBuff);
    }

    void Show(Buff.BuffState state)
    {
        switch (state)
        {
            case Buff.BuffState.Deactive:
                Switch(ready: false, notNow: true, running: false);
                break;
            case Buff.BuffState.Ideal:
                Switch(ready: true, notNow: false, running: false);
                break;
            case Buff.BuffState.Active:
                Switch(ready: true, notNow: false, running: m_ptrBuff.isThisTimeBase);
                break;
        }
    }

    void Switch(bool ready, bool notNow, bool running)
    {
        m_objIdelSate.Node.On = ready;
        m_objDeactiveState.Node.On = notNow;
        m_objActiveState.On = running;
        KeyHint.On = ready && !running;
    }

    void ShowTime(Buff buff)
    {
        TimeBaseBuffFill.Fill = 1 - buff.m_fCurrentTime / buff.m_fActiveTime;
        int seconds = (int)(buff.m_fActiveTime - buff.m_fCurrentTime);
        if (seconds != _shownSeconds)
            m_BuffTime.Text = seconds.ToString();
        _shownSeconds = seconds;
    }
}
