namespace Clankdown.Game;

/// <summary>
/// Notices (toasts): short messages that slide down in the menu, one after the other. They have one place, below the right end of the top bar,
/// and only come on pages that keep it free (<see cref="Around.Notices"/>). Until then they wait, also during a fight. If the player goes on to a page
/// without that place, the notice is gone.
/// <code>
/// DropDownNotification.Instance.Play("something_went_wrong", 1, 3, bHigherPriority: true);      slides in for 1 s, stays for 3 s
/// </code>
/// </summary>
public sealed class DropDownNotification : Component
{
    const string PanelName = "achievement_notification";
    const float StartDelay = 1;             // an urgent message that is added meanwhile goes first

    readonly List<notificationData> _waiting = [];

    notificationData? _message;
    bool _isBusy;

    Node Notice => field ??= Node["Top/panel"];
    TweenPosition Sliding => field ??= Notice.Own<TweenPosition>();

    public static DropDownNotification Instance => One<DropDownNotification>(PanelName, $"Prefabs/{PanelName}");

    static bool HasPlace => MainMenuContoller.Instance is { Page: { } page } menu && page.Around.HasFlag(Around.Notices)
        && !menu.Screen<TierTauntScreen>().bTauntActive;        // a foreman is speaking

    /// <summary>Whether something lies over the page.</summary>
    static bool IsCovered => PopUpController.Instance.bIsOnScreen || QuestMenuController.Instance?.AnyPanelOpened() == true || Debut.Now != null;

    /// <param name="msg">A text key, or a text.</param>
    public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority) =>
        Play(new(msg, down_duration, stay_duration, bHigherPriority));

    /// <summary>Does nothing if the same message is already waiting.</summary>
    public void Play(notificationData message)
    {
        if (_waiting.Any(other => other.msg == message.msg))
            return;

        _waiting.Add(message);
        if (!_isBusy)
            After(StartDelay, Begin);
    }

    /// <summary>Drops a message, whether it waits or is shown, because the player has found out without it.</summary>
    public void Withdraw(string msg)
    {
        _waiting.RemoveAll(message => message.msg == msg);
        if (_message?.msg == msg)
            PlayReverseFinished();
    }

    /// <summary>Shows the next message; false if there is none.</summary>
    public bool Show()
    {
        _waiting.RemoveAll(message => !message.IsUnderstood);
        _isBusy = _waiting.Count > 0;
        if (!_isBusy)
            return false;

        _message = _waiting[0];
        _waiting.RemoveAt(0);
        Notice.Find<Label>("label").Say(_message.msg);
        Notice.Find<Sprite>("icon").Name = _message.Icon;
        Notice.Own<HitBox>().Enabled = false;
        Notice.On = true;
        MenuSounds.Play("notice");
        Sliding.Duration = _message.down_duration;
        Sliding.Finished = PlayForwardFinished;
        Sliding.Replay();
        return true;
    }

    protected override void OnCreate() => Notice.On = false;

    protected override void OnStep()
    {
        if (_message != null && !HasPlace)
            PlayReverseFinished();
        if (_isBusy && _message == null && HasPlace && !IsCovered)
            Show();
    }

    void Begin()
    {
        if (_isBusy)
            return;

        if (_waiting.Skip(1).FirstOrDefault(message => message.bIsHighPriority) is { } urgent)
        {
            _waiting.Remove(urgent);
            _waiting.Insert(0, urgent);
        }
        _isBusy = true;
    }

    void PlayForwardFinished()
    {
        Sliding.Finished = null;
        Notice.Own<HitBox>().Enabled = _message!.Lead != null;
        After(_message.stay_duration, PlayReverse);
    }

    void PlayReverse()
    {
        Sliding.Finished = PlayReverseFinished;
        Sliding.PlayReverse();
    }

    void PlayReverseFinished()
    {
        Cancel(PlayReverse);
        Sliding.Finished = null;
        Notice.On = false;
        _message = null;
    }

    [Press("panel")]
    void Follow()
    {
        Action? lead = _message?.Lead;
        PlayReverseFinished();
        lead?.Invoke();
    }
}
