using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The panel for notices (toasts). It slides in with one message after the other, from the right or wherever it covers no control.
/// Some messages lead to a screen when pressed.
/// </summary>
public sealed class DropDownNotification : NotificationQueue
{
    const float MostWidth = 400;                                // of the text
    const float FromMiddle = 46;                                // keeps clear of the foreman's sign in the middle of the screen
    const float Beside = 100, Above = 30;                       // margins of the text, which leave room for the star
    const float LeastHeight = 56, StarPlace = 34, UsualHeight = 136;
    const float SecondsOutOfTheWay = 0.15f;

    Label label = null!;
    Sprite bg = null!;
    Node _star = null!;
    HitBox _box = null!;
    TweenPosition m_PanelTween = null!;
    NoticeRoom _room = null!;
    notificationData _message = new("", 0, 0, false);
    bool _isThere;

    protected override bool IsCovered => base.IsCovered || QuestMenuController.Instance?.AnyPanelOpened() == true;

    /// <summary>Postpones all messages. The current one is removed at once.</summary>
    public void Hold(bool isHeld)
    {
        IsHeld = isHeld;
        if (isHeld && _isThere)
            Leave();
    }

    protected override void Write(notificationData message)
    {
        _message = message;
        label.Say(message.msg);
        Fit();
    }

    protected override (Vector3 From, Vector3 To)? FindRoom() => _room.Find(bg.Size);

    protected override void SlideIn(Vector3 from, Vector3 to)
    {
        _box.Enabled = false;           // it may pass over a button on its way
        m_PanelTween.From = from;
        m_PanelTween.To = to;
        m_PanelTween.Duration = _message.down_duration;
        m_PanelTween.Finished = PlayForwardFinished;
        _isThere = true;
        m_PanelTween.Replay();
    }

    protected override void OnCreate()
    {
        Node panel = Node["Top/panel"];
        label = panel.Find<Label>("label");
        bg = panel.Own<Sprite>();
        _box = panel.Own<HitBox>();
        _star = panel["star"];
        _room = new(panel, UsualHeight);
        m_PanelTween = panel.Own<TweenPosition>();
        m_PanelTween.Enabled = false;
    }

    protected override void OnEnable() => Hear(() => ref Texts.Changed, ChangeLanguage);

    /// <summary>If another screen has opened below the panel, it slides out and looks for a new place.</summary>
    protected override void OnStep()
    {
        base.OnStep();
        if (!_isThere || !IsCelebration && _room.IsFree(m_PanelTween.To, bg.Size))
            return;

        Cancel(PlayReverse);
        _isThere = false;
        m_PanelTween.Duration = SecondsOutOfTheWay;
        m_PanelTween.Finished = Come;
        m_PanelTween.PlayReverse();
    }

    [Press("panel")]
    void Follow()
    {
        _box.Enabled = false;
        _message.Lead?.Invoke();
        Leave();
    }

    void PlayForwardFinished()
    {
        m_PanelTween.Finished = null;
        _box.Enabled = _message.Lead != null;
        After(_message.stay_duration, PlayReverse);
    }

    void PlayReverse()
    {
        _isThere = false;
        m_PanelTween.Finished = PlayReverseFinished;
        m_PanelTween.PlayReverse();
    }

    void PlayReverseFinished()
    {
        m_PanelTween.Finished = null;
        ShowNext();
    }

    /// <summary>A message that cannot be translated is removed.</summary>
    void ChangeLanguage()
    {
        if (_message.IsUnderstood)
            Fit();
        else if (_isThere)
            Leave();
    }

    void Leave()
    {
        Cancel(PlayReverse);
        PlayReverse();
    }

    /// <summary>Makes the panel as wide as its text. A long text gets several lines, so that titles on the left are not covered.</summary>
    void Fit()
    {
        float most = MathF.Min(MostWidth, Screen.Size.X / 2 - FromMiddle - NoticeRoom.FromEdge - Beside);
        float width = MathF.Min(MathF.Ceiling(label.Width) + 1, most), height = label.HeightIn(width);
        label.Size = new(width, height);
        Vector2 panel = new(width + Beside, MathF.Max(height + Above, LeastHeight));
        bg.Size = _box.Size = panel;
        _star.Position = _star.Position with { X = StarPlace - panel.X / 2 };
    }
}
