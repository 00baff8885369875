namespace Clankdown.Game;

/// <summary>
/// The panel that slides down from the top with one message after the other. A second after the first message the queue begins to move;
/// what is urgent then goes first. It is empty again when all have been shown.
/// </summary>
public sealed class DropDownNotification : Component
{
    const float StartDelay = 1;
    const float LabelRoom = 450, PanelWidth = 550;             // the longest text that fits the panel as it is, and its width

    readonly List<notificationData> msgQueue = [];
    Label label = null!;
    Sprite bg = null!;
    TweenPosition m_PanelTween = null!;
    int msgIndex;
    bool bInProgress, bShowNextMsg;
    float stay_duration;

    public string Text
    {
        set
        {
            label.Text = value;
            if (label.Width > LabelRoom)
                Widen(MathF.Floor(PanelWidth + label.Width - LabelRoom));
        }
    }

    public void Play(string? msg, float down_duration, float stay_duration, bool bHigherPriority)
    {
        if (msg == null)
            return;
        AddMsg(msg, down_duration, stay_duration, bHigherPriority);
        if (!bInProgress)
            After(StartDelay, RearrangeMsg);
    }

    public void AddMsg(string? msg, float downDur, float stayDur, bool bHighPriority)
    {
        if (msg != null)
            msgQueue.Add(new(msg, downDur, stayDur, bHighPriority));
    }

    /// <summary>Shows the message whose turn it is; false when there is none.</summary>
    public bool Show()
    {
        if (msgIndex >= msgQueue.Count)
            return false;
        notificationData message = msgQueue[msgIndex];
        (bShowNextMsg, bInProgress) = (false, true);
        Text = message.msg;
        stay_duration = message.stay_duration;
        m_PanelTween.Duration = message.down_duration;
        m_PanelTween.Finished = PlayForwardFinished;
        m_PanelTween.PlayForward();
        return true;
    }

    public void ClearAll()
    {
        msgQueue.Clear();
        msgIndex = 0;
        (bInProgress, bShowNextMsg) = (false, false);
    }

    protected override void OnCreate()
    {
        Node panel = Node.Find("Top/panel")!;
        label = panel.Find<Label>("label");
        bg = panel.Get<Sprite>()!;
        m_PanelTween = panel.Get<TweenPosition>()!;
        m_PanelTween.Enabled = false;
    }

    protected override void OnStep()
    {
        if (!bShowNextMsg)
            return;
        bShowNextMsg = false;
        msgIndex++;
        if (!Show())
            ClearAll();
    }

    protected override void OnDestroy() => ClearAll();

    void RearrangeMsg()
    {
        if (bInProgress || bShowNextMsg)
            return;
        if (msgQueue.Count > 1 && msgQueue.FindIndex(1, message => message.bIsHighPriority) is > 0 and var urgent)
        {
            notificationData message = msgQueue[urgent];
            msgQueue.RemoveAt(urgent);
            msgQueue.Insert(0, message);
        }
        msgIndex = 0;
        Show();
    }

    void PlayForwardFinished()
    {
        m_PanelTween.Finished = null;
        After(stay_duration, PlayReverse);
    }

    void PlayReverse()
    {
        m_PanelTween.Finished = PlayReverseFinished;
        m_PanelTween.PlayReverse();
    }

    void PlayReverseFinished()
    {
        m_PanelTween.Finished = null;
        (bShowNextMsg, bInProgress) = (true, false);
    }

    /// <summary>Once widened it stays so.</summary>
    void Widen(float width)
    {
        label.Size = label.Size with { X = width - (PanelWidth - LabelRoom) };
        bg.Size = bg.Size with { X = width };
    }
}
