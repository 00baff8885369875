using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// A queue of messages. It starts a second after the first message was added, with an urgent one if there is any.
/// When there are two queues they take turns, because their messages appear in the same place.
/// </summary>
public abstract class NotificationQueue : Component
{
    const float StartDelay = 1, SecondsToRoom = 0.5f;

    readonly List<notificationData> msgQueue = [];
    int msgIndex;
    bool bInProgress, bShowNextMsg;

    /// <summary>Set while a dialogue is shown in the same place. All messages wait for its end.</summary>
    public bool IsHeld { get; set; }

    protected bool IsShown => bInProgress;

    /// <summary>Whether something covers the place where messages appear.</summary>
    protected virtual bool IsCovered => PopUpController.Instance.bIsOnScreen || Debut.Now != null;

    /// <summary>Whether a cutscene runs, or a page that celebrates something.</summary>
    protected static bool IsCelebration => Film.IsRunning || MainMenuContoller.Instance?.Page?.Around.HasFlag(Around.Notices) == false;

    protected bool MustWait => IsHeld || IsCovered || IsCelebration;

    /// <param name="msg">A text key, or a text.</param>
    /// <param name="lead">Called when the message is pressed.</param>
    public void Play(string? msg, float down_duration, float stay_duration, bool bHigherPriority, Action? lead = null)
    {
        if (msg == null)
            return;

        AddMsg(msg, down_duration, stay_duration, bHigherPriority, lead);
        if (!bInProgress)
            After(StartDelay, RearrangeMsg);
    }

    public void AddMsg(string? msg, float downDur, float stayDur, bool bHighPriority, Action? lead = null)
    {
        if (msg != null)
            msgQueue.Add(new(msg, downDur, stayDur, bHighPriority, lead));
    }

    /// <summary>Shows the next message; false if there is none.</summary>
    public bool Show()
    {
        while (msgIndex < msgQueue.Count && !msgQueue[msgIndex].IsUnderstood)
            msgIndex++;
        if (msgIndex >= msgQueue.Count)
            return false;

        bShowNextMsg = false;
        bInProgress = true;
        Write(msgQueue[msgIndex]);
        Come();
        return true;
    }

    public void ClearAll()
    {
        msgQueue.Clear();
        msgIndex = 0;
        bInProgress = false;
        bShowNextMsg = false;
    }

    /// <summary>Writes the message on the panel.</summary>
    protected abstract void Write(notificationData message);

    /// <summary>Where the panel can slide in now; null if it would cover a control.</summary>
    protected abstract (Vector3 From, Vector3 To)? FindRoom();

    /// <summary>Slides the panel in, and later out again. Then it has to call <see cref="ShowNext"/>.</summary>
    protected abstract void SlideIn(Vector3 from, Vector3 to);

    /// <summary>Lets the panel slide in as soon as there is room for it.</summary>
    protected void Come()
    {
        ref NotificationQueue? last = ref Single<NotificationQueue>.It;
        bool isTaken = last is { Active: true, IsShown: true } && last != this;
        if (MustWait || isTaken || FindRoom() is not var (from, to))
        {
            After(SecondsToRoom, Come);
            return;
        }
        last = this;
        MenuSounds.Play("notice");
        SlideIn(from, to);
    }

    /// <summary>Shows the next message in the next step.</summary>
    protected void ShowNext()
    {
        bShowNextMsg = true;
        bInProgress = false;
    }

    protected override void OnStep()
    {
        if (!bShowNextMsg || MustWait)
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

        if (MustWait)
        {
            After(StartDelay, RearrangeMsg);
            return;
        }
        int urgent = msgQueue.Count > 1 ? msgQueue.FindIndex(1, message => message.bIsHighPriority) : -1;
        if (urgent > 0)
        {
            notificationData message = msgQueue[urgent];
            msgQueue.RemoveAt(urgent);
            msgQueue.Insert(0, message);
        }
        msgIndex = 0;
        Show();
    }
}
