using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The panel for notices (toasts), which slides in with one message after the other: from the right, or wherever it covers nothing
/// that can be pressed. Some messages lead to their page.
/// </summary>
public sealed class DropDownNotification : NotificationQueue
{
    const float MostWidth = 400;                                // of the words
    const float FromMiddle = 46;                                // a foreman's sign hangs there
    const float Beside = 100, Above = 30;                       // room around them: the star is in it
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

    /// <summary>Makes room: the current message leaves at once.</summary>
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
        _box.Enabled = false;           // on its way it may pass a button
        (m_PanelTween.From, m_PanelTween.To, m_PanelTween.Duration) = (from, to, _message.down_duration);
        m_PanelTween.Finished = PlayForwardFinished;
        _isThere = true;
        m_PanelTween.Replay();
    }

    protected override void OnCreate()
    {
        Node panel = Node["Top/panel"];
        label = panel.Find<Label>("label");
        (bg, _box, _star) = (panel.Own<Sprite>(), panel.Own<HitBox>(), panel["star"]);
        _room = new(panel, UsualHeight);
        m_PanelTween = panel.Own<TweenPosition>();
        m_PanelTween.Enabled = false;
    }

    protected override void OnEnable() => Hear(() => ref Texts.Changed, ChangeLanguage);

    /// <summary>When another page has opened below it, it slides out and looks for a new place, or waits for the next page.</summary>
    protected override void OnStep()
    {
        base.OnStep();
        if (!_isThere || !IsGreatMoment && _room.IsFree(m_PanelTween.To, bg.Size))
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
        Globals.PlayMenuSound(eSoundName.X5_sfx_button_tap);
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

    /// <summary>A text that cannot be said anew leaves.</summary>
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

    /// <summary>The panel is as wide as its words; if there are many, they take more lines: titles on the left stay free.</summary>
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
