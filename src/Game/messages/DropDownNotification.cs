namespace Clankdown.Game;

/// <summary>The panel that slides down from the top with one message after the other.</summary>
public sealed class DropDownNotification : NotificationQueue
{
    const float LabelRoom = 450, PanelWidth = 550;             // the longest text that fits the panel as it is, and its width

    Label label = null!;
    Sprite bg = null!;
    TweenPosition m_PanelTween = null!;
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

    protected override void Show(notificationData message)
    {
        Text = message.msg;
        stay_duration = message.stay_duration;
        m_PanelTween.Duration = message.down_duration;
        m_PanelTween.Finished = PlayForwardFinished;
        m_PanelTween.PlayForward();
    }

    protected override void OnCreate()
    {
        Node panel = Node.Find("Top/panel")!;
        label = panel.Find<Label>("label");
        bg = panel.Get<Sprite>()!;
        m_PanelTween = panel.Get<TweenPosition>()!;
        m_PanelTween.Enabled = false;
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
        ShowNext();
    }

    /// <summary>Widens the notice. Once widened it stays so.</summary>
    void Widen(float width)
    {
        label.Size = label.Size with { X = width - (PanelWidth - LabelRoom) };
        bg.Size = bg.Size with { X = width };
    }
}
