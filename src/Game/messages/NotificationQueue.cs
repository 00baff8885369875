using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// A priority queue of messages. A second after the first one it starts; urgent ones then go first.
/// It is empty again when all have been shown. Two queues take turns: their messages come in the same place.
/// </summary>
public abstract class NotificationQueue : Component
{
    const float StartDelay = 1, SecondsToRoom = 0.5f;

    readonly List<notificationData> msgQueue = [];
    int msgIndex;
    bool bInProgress, bShowNextMsg;

    /// <summary>Somebody is explaining something in the same place: all messages wait until that is over.</summary>
    public bool IsHeld { get; set; }

    protected bool IsShown => bInProgress;

    /// <summary>Something lies over the place where they come.</summary>
    protected virtual bool IsCovered => PopUpController.Instance.bIsOnScreen || Debut.Now != null;

    /// <summary>A cutscene, or a page that is a moment of its own, with a title and texts all over it that a message would hide.</summary>
    protected static bool IsGreatMoment => Film.IsRunning || MainMenuContoller.Instance?.CurrentScreenName is MenuScreenNames.TIER_UNLOCK_SCREEN
        or MenuScreenNames.FIGHT_REWARD_SCREEN or MenuScreenNames.DAILY_REWARD_SCREEN or MenuScreenNames.INBOX_REWARD_SCREEN;

    protected bool MustWait => IsHeld || IsCovered || IsGreatMoment;

    /// <param name="msg">A text key, or a text.</param>
    /// <param name="lead">What a press on it does.</param>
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

        (bShowNextMsg, bInProgress) = (false, true);
        Write(msgQueue[msgIndex]);
        Come();
        return true;
    }

    public void ClearAll()
    {
        msgQueue.Clear();
        msgIndex = 0;
        (bInProgress, bShowNextMsg) = (false, false);
    }

    /// <summary>Writes the message on the panel.</summary>
    protected abstract void Write(notificationData message);

    /// <summary>Where the panel slides in now; null if it would cover something that can be pressed.</summary>
    protected abstract (Vector3 From, Vector3 To)? FindRoom();

    /// <summary>When the panel has left again, it calls <see cref="ShowNext"/>.</summary>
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
        Sounds.Play($"{eGroopName.MenuSFX}", "notice");
        SlideIn(from, to);
    }

    /// <summary>The next one comes in the next step.</summary>
    protected void ShowNext() => (bShowNextMsg, bInProgress) = (true, false);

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
        if (msgQueue.Count > 1 && msgQueue.FindIndex(1, message => message.bIsHighPriority) is > 0 and var urgent)
        {
            notificationData message = msgQueue[urgent];
            msgQueue.RemoveAt(urgent);
            msgQueue.Insert(0, message);
        }
        msgIndex = 0;
        Show();
    }
}
