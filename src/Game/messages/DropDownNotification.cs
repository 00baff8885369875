namespace Clankdown.Game;

/// <summary>The panel that slides in from the right with one message after the other, below titles and balances. Some lead to their page.</summary>
public sealed class DropDownNotification : NotificationQueue
{
    const float LabelRoom = 450, PanelWidth = 550;             // the longest text that fits the panel as it is, and its width
    const float FromEdge = 20, StarPlace = 34;

    Label label = null!;
    Sprite bg = null!;
    Node _star = null!;
    HitBox _box = null!;
    TweenPosition m_PanelTween = null!;
    Action? _lead;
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
        (stay_duration, _lead, _box.Enabled) = (message.stay_duration, message.Lead, message.Lead != null);
        m_PanelTween.Duration = message.down_duration;
        m_PanelTween.Finished = PlayForwardFinished;
        m_PanelTween.PlayForward();
    }

    protected override void OnCreate()
    {
        Node panel = Node.Find("Top/panel")!;
        label = panel.Find<Label>("label");
        (bg, _box, _star) = (panel.Get<Sprite>()!, panel.Get<HitBox>()!, panel.Find("star")!);
        m_PanelTween = panel.Get<TweenPosition>()!;
        m_PanelTween.Enabled = false;
        Widen(PanelWidth);
    }

    [Press("panel")]
    void Follow()
    {
        Globals.PlayMenuSound(eSoundName.X5_sfx_button_tap);
        _box.Enabled = false;
        _lead?.Invoke();
        Cancel(PlayReverse);
        PlayReverse();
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

    /// <summary>Widens the notice to the left. Once widened it stays so.</summary>
    void Widen(float width)
    {
        label.Size = label.Size with { X = width - (PanelWidth - LabelRoom) };
        bg.Size = _box.Size = bg.Size with { X = width };
        _star.Position = _star.Position with { X = StarPlace - width / 2 };
        (m_PanelTween.From, m_PanelTween.To) = (m_PanelTween.From with { X = width / 2 + FromEdge }, m_PanelTween.To with { X = -width / 2 - FromEdge });
    }
}
