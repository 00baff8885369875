using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older names for the lessons.</summary>
public static class LessonNames
{
    extension(FtueController it)
    {
        /// <summary>How long a message would wait. Nothing ever waits that long.</summary>
        public float MessageWaitTime { get => Attached.Get(it, 1.75f); set => Attached.Set(it, value); }
        public ref bool bInGameStateReady => ref it.IsReadyToAct;
        public static FtueController Init() => FtueController.Instance;
        public void SaveToPrefs() => Prefs.Set(FtueController.RecordKey, it.ToString());
    }

    /// <summary>Called when a text that ends a task has gone.</summary>
    public static void PlayReversedFinished(this FtueIngame it)
    {
        it.m_TaskMsg.Node.Get<TweenScale>()?.Finished = null;
        FtueController.Instance.ProcessCheckPoint();
    }

    public static void ActivateHandAnimInPrefight(this FtueMenu hints, Vector3 place)
    {
        Node hand = hints.Node[FtueMenu.HandBeforeFight];
        (hand.World, hand.On) = (place, true);
    }

    public static void SetText(this NativeIndicator it, string text)
    {
        if (it.IsCreated("show"))
            it.Text = text;
    }

    public static void Play(this HandAnimation it) => it.m_hand.PlayForward();
}
