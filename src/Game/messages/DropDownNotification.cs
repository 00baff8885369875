namespace Clankdown.Game;

/// <summary>
/// Notices (toasts): short messages that slide down in the menu, one after the other. They have one place, below the right end of the top bar,
/// and only come on pages that keep it free (<see cref="MenuParts.Notices"/>). Until then they wait, also during a fight. If the player goes on to a page
/// without that place, the notice is gone. If a foreman begins to speak, it comes again afterwards.
/// <code>
/// DropDownNotification.Tell("something_went_wrong");
/// </code>
/// </summary>
public sealed class DropDownNotification : Component
{
    const string PanelName = "achievement_notification";
    const float SlideSeconds = 0.5f, SecondsToRead = 3;
    const float StartDelay = 1;             // an urgent message that is added meanwhile goes first

    /// <summary>The messages that have not come yet.</summary>
    internal readonly List<notificationData> Waiting = [];

    notificationData? _shown;               // or the last one
    Routine? _queue;

    Node Notice => Node["panel"];
    TweenPosition Sliding => Notice.Own<TweenPosition>();

    public static DropDownNotification Instance => One<DropDownNotification>(PanelName, $"screens/parts/{PanelName}");

    static bool HasPlace => MainMenuContoller.Instance?.Page?.Around.HasFlag(MenuParts.Notices) == true && !IsForemanSpeaking;

    static bool IsForemanSpeaking => MainMenuContoller.Instance?.Screen<TierTauntScreen>().bTauntActive == true;

    /// <summary>Whether something lies over the page.</summary>
    static bool IsCovered => PopUpController.IsOpen || QuestMenuController.Instance?.AnyPanelOpened() == true || NewRobotPresentation.Now != null;

    /// <param name="text">A text key, or a text.</param>
    /// <param name="lead">What pressing it does, if anything.</param>
    /// <param name="isUrgent">Whether it comes before others that wait.</param>
    public static void Tell(string text, Action? lead = null, bool isUrgent = false, string icon = "star", float seconds = SecondsToRead) =>
        Instance.Play(new(text, SlideSeconds, seconds, isUrgent) { Lead = lead, Icon = icon });

    /// <summary>Does nothing if the same message is already waiting.</summary>
    public void Play(notificationData message)
    {
        if (Waiting.Any(other => other.msg == message.msg))
            return;

        Waiting.Add(message);
        if (_queue is not { Done: false })
            _queue = Run(ShowAll());
    }

    /// <summary>Drops a message, whether it waits or is shown, because the player has found out without it.</summary>
    public void Withdraw(string msg)
    {
        Waiting.RemoveAll(message => message.msg == msg);
        if (_shown?.msg == msg)
            Notice.On = false;
    }

    protected override void OnCreate() => Notice.On = false;

    /// <summary>Shows one message after the other, until none is left. A notice that is turned off meanwhile is over.</summary>
    IEnumerable<Wait> ShowAll()
    {
        yield return Wait.Seconds(StartDelay);
        if (Waiting.Skip(1).FirstOrDefault(message => message.bIsHighPriority) is { } urgent)
        {
            Waiting.Remove(urgent);
            Waiting.Insert(0, urgent);
        }

        while (Waiting.Count > 0)
        {
            yield return Wait.Step;
            Waiting.RemoveAll(message => !message.IsUnderstood);
            if (Waiting.Count == 0 || !HasPlace || IsCovered)
                continue;

            _shown = Waiting[0];
            Waiting.RemoveAt(0);
            Write(_shown);
            Sliding.Duration = _shown.down_duration;
            Sliding.Replay();
            while (IsKept && Sliding.Enabled)
                yield return Wait.Step;

            Notice.Own<HitBox>().Enabled = _shown.Lead != null;
            double arrived = Clock.Game.Now;
            while (IsKept && Clock.Game.Since(arrived) < _shown.stay_duration)
                yield return Wait.Step;

            Sliding.PlayReverse();
            while (IsKept && Sliding.Enabled)
                yield return Wait.Step;

            if (Notice.On && IsForemanSpeaking)
                Waiting.Insert(0, _shown);          // it comes again when the foreman has spoken
            Notice.On = false;
        }
    }

    bool IsKept => Notice.On && HasPlace;

    void Write(notificationData message)
    {
        Notice.Find<Label>("label").Say(message.msg);
        Notice.Find<Sprite>("icon").Name = message.Icon;
        Notice.Own<HitBox>().Enabled = false;
        Notice.On = true;
        Sounds.Play("notice");
    }

    [Press("panel")]
    void Follow()
    {
        Notice.On = false;
        _shown?.Lead?.Invoke();
    }
}
