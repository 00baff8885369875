using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The panel for notices (toasts). It slides in with one message after the other, from the right or wherever it covers no control.
/// The first comes a second after it was added, so that an urgent one that is added meanwhile can go first. Some messages lead to a screen when pressed.
/// </summary>
public sealed class DropDownNotification : Component
{
    const float MostWidth = 400;                                // of the text
    const float FromMiddle = 46;                                // keeps clear of the foreman's sign in the middle of the screen
    const float Beside = 100, Above = 30;                       // margins of the text, which leave room for the icon
    const float LeastHeight = 56, IconPlace = 34, UsualHeight = 136;
    const float StartDelay = 1, SecondsOutOfTheWay = 0.15f, SecondsToRoom = 0.5f;

    readonly List<notificationData> _waiting = [];

    Label label = null!;
    Sprite bg = null!, _icon = null!;
    HitBox _box = null!;
    TweenPosition m_PanelTween = null!;
    NoticeRoom _room = null!;
    notificationData _message = new("", 0, 0, false);
    bool _isBusy, _isNextDue, _isThere, _isHeld;

    /// <summary>Whether a cutscene runs, or a page that celebrates something.</summary>
    static bool IsCelebration => Film.IsRunning || MainMenuContoller.Instance?.Page?.Around.HasFlag(Around.Notices) == false;

    bool MustWait => _isHeld || IsCelebration || Debut.Now != null
        || PopUpController.Instance.bIsOnScreen || QuestMenuController.Instance?.AnyPanelOpened() == true;

    public void Play(notificationData message)
    {
        _waiting.Add(message);
        if (!_isBusy)
            After(StartDelay, Begin);
    }

    /// <summary>Postpones all messages. The current one is removed at once.</summary>
    public void Hold(bool isHeld)
    {
        _isHeld = isHeld;
        if (isHeld && _isThere)
            Leave();
    }

    /// <summary>Shows the next message; false if there is none.</summary>
    public bool Show()
    {
        _waiting.RemoveAll(message => !message.IsUnderstood);
        _isNextDue = false;
        _isBusy = _waiting.Count > 0;
        if (!_isBusy)
            return false;

        _message = _waiting[0];
        _waiting.RemoveAt(0);
        label.Say(_message.msg);
        _icon.Name = _message.Icon;
        Fit();
        Come();
        return true;
    }

    protected override void OnCreate()
    {
        Node panel = Node["Top/panel"];
        label = panel.Find<Label>("label");
        bg = panel.Own<Sprite>();
        _box = panel.Own<HitBox>();
        _icon = panel.Find<Sprite>("icon");
        _room = new(panel, UsualHeight);
        m_PanelTween = panel.Own<TweenPosition>();
        m_PanelTween.Enabled = false;
    }

    protected override void OnEnable() => Hear(() => ref Texts.Changed, ChangeLanguage);

    /// <summary>If another screen has opened below the panel, it slides out and looks for a new place.</summary>
    protected override void OnStep()
    {
        if (_isNextDue && !MustWait)
            Show();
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

    /// <summary>Shows the first message, or an urgent one behind it.</summary>
    void Begin()
    {
        if (_isBusy)
            return;

        if (MustWait)
        {
            After(StartDelay, Begin);
            return;
        }
        if (_waiting.Skip(1).FirstOrDefault(message => message.bIsHighPriority) is { } urgent)
        {
            _waiting.Remove(urgent);
            _waiting.Insert(0, urgent);
        }
        Show();
    }

    /// <summary>Slides in as soon as there is room.</summary>
    void Come()
    {
        if (MustWait || _room.Find(bg.Size) is not var (from, to))
        {
            After(SecondsToRoom, Come);
            return;
        }
        MenuSounds.Play("notice");
        _box.Enabled = false;           // it may pass over a button on its way
        m_PanelTween.From = from;
        m_PanelTween.To = to;
        m_PanelTween.Duration = _message.down_duration;
        m_PanelTween.Finished = PlayForwardFinished;
        _isThere = true;
        m_PanelTween.Replay();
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
        _isNextDue = true;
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
        _icon.Node.Position = _icon.Node.Position with { X = IconPlace - panel.X / 2 };
    }
}
