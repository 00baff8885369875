namespace Clankdown.Compatibility;

/// <content>The events of the timer's periods.</content>
public sealed partial class ServerTimer
{
    /// <summary>Raised by an answer if it is still the same period, or the first one.</summary>
    public static ref Action<TimerData>? OnTimerUpdateEvent => ref App.State<Events>().Update;

    /// <summary>Raised when a period has ended, with its number and the new period.</summary>
    public static ref Action<long, TimerData>? OnTimerExpiredEvent => ref App.State<Events>().Expired;

    public static ref Action<long, string>? OnTimerErrorEvent => ref App.State<Events>().Error;

    /// <summary>Raised before the timer asks the services.</summary>
    public static ref Action<long>? OnTimeRemainingCheckEvent => ref App.State<Events>().Check;

    sealed class Events
    {
        public Action<TimerData>? Update;
        public Action<long, TimerData>? Expired;
        public Action<long, string>? Error;
        public Action<long>? Check;
    }
}
