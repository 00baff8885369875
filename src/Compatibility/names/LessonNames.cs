using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the lessons.</summary>
[EditorBrowsable(Never)]
public static class LessonNames
{
    extension(FtueController it)
    {
        /// <summary>How long a message would wait. Nothing ever waits that long.</summary>
        [EditorBrowsable(Never)] public float MessageWaitTime { get => Attached.Get(it, 1.75f); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public static FtueController Init() => FtueController.Instance;
        [EditorBrowsable(Never)] public void SaveToPrefs() => Prefs.Set(FtueController.RecordKey, it.ToString());
    }

    extension(HandAnimation it)
    {
        [EditorBrowsable(Never)] public void Play() => it.m_hand.PlayForward();
    }
}
