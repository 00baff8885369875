namespace Clankdown.Online;

/// <content>The events that tell of the timer's periods.</content>
public sealed partial class ServerTimer
{
    /// <summary>Raised when it is still the same period, or the first that is known.</summary>
    public static ref Action<TimerData>? OnTimerUpdateEvent => ref App.State<Events>().Update;

    /// <summary>The period of this number has ended, and another runs.</summary>
    public static ref Action<long, TimerData>? OnTimerExpiredEvent => ref App.State<Events>().Expired;

    public static ref Action<long, string>? OnTimerErrorEvent => ref App.State<Events>().Error;

    /// <summary>Raised when the timer is about to ask.</summary>
    public static ref Action<long>? OnTimeRemainingCheckEvent => ref App.State<Events>().Check;

    sealed class Events
    {
        public Action<TimerData>? Update;
        public Action<long, TimerData>? Expired;
        public Action<long, string>? Error;
        public Action<long>? Check;
    }
}
