/*
 * Offers the fields of exhibitions and timers under property names. Nothing is stored here: each
 * read goes through to the object behind it, so the values are as fresh as that object, and none
 * can be set by these names.
 */
namespace Clankdown.Compatibility;

/// <summary>Second names of what an exhibition and the services' clock tell of themselves.</summary>
public static class ExhibitionNames
{
    extension(DailyExhibitionSystem it)
    {
        public static DailyExhibitionSystem Instance => DailyExhibitionSystem.instance;
        // Can be null, so callers must check before they ask for arena, difficulty or cards.
        public Exhibition? CurrentExhibition => it.currentExhibition;
    }

    extension(Exhibition it)
    {
        public eTiers TierDifficulty => it.difficulty;
        public eArena Arena => it.arena;
        public RobotCardInfo PlayerCardInfo => it.playerCardInfo;
        public RobotCardInfo OpponentCardInfo => it.opponentCardInfo;
    }

    extension(ServerTimer it)
    {
        public TimerData CurrentTimer => it.currentTimer;
        public bool IsErrorOccured => it.bError;
    }

    extension(TimerData it)
    {
        public long TimerId => it.timerId;
        public long TimeRemaining => it.timeRemaining;
        public long TimeInterval => it.interval;
        public long StartDateTime => it.startDateTime;
        public long EndDateTime => it.endDateTime;
        public long CurrentDateTime => it.currentDateTime;
    }
}
