using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for exhibitions and the services' clock.</summary>
[EditorBrowsable(Never)]
public static class ExhibitionNames
{
    extension(DailyExhibitionSystem it)
    {
        [EditorBrowsable(Never)] public static DailyExhibitionSystem Instance => DailyExhibitionSystem.instance;
        [EditorBrowsable(Never)] public Exhibition? CurrentExhibition => it.currentExhibition;
    }

    extension(Exhibition it)
    {
        [EditorBrowsable(Never)] public eTiers TierDifficulty => it.difficulty;
        [EditorBrowsable(Never)] public eArena Arena => it.arena;
        [EditorBrowsable(Never)] public RobotCardInfo PlayerCardInfo => it.playerCardInfo;
        [EditorBrowsable(Never)] public RobotCardInfo OpponentCardInfo => it.opponentCardInfo;
    }

    extension(ServerTimer it)
    {
        [EditorBrowsable(Never)] public TimerData CurrentTimer => it.currentTimer;
        [EditorBrowsable(Never)] public bool IsErrorOccured => it.bError;
    }

    extension(TimerData it)
    {
        [EditorBrowsable(Never)] public long TimerId => it.timerId;
        [EditorBrowsable(Never)] public long TimeRemaining => it.timeRemaining;
        [EditorBrowsable(Never)] public long TimeInterval => it.interval;
        [EditorBrowsable(Never)] public long StartDateTime => it.startDateTime;
        [EditorBrowsable(Never)] public long EndDateTime => it.endDateTime;
        [EditorBrowsable(Never)] public long CurrentDateTime => it.currentDateTime;
    }
}
