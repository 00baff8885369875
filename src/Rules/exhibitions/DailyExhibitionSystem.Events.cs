namespace Clankdown.Rules;

/// <content>The events of exhibitions.</content>
public sealed partial class DailyExhibitionSystem
{
    /// <summary>Raised when an exhibition can be fought or brought forward, and whether it is a new one.</summary>
    public static ref Action<Exhibition, bool>? OnExhibitionAvailableEvent => ref App.State<Events>().Available;

    /// <summary>Raised when the exhibition was paid for.</summary>
    public static ref Action<Exhibition>? OnExhibitionCompletedEvent => ref App.State<Events>().Completed;

    /// <summary>Raised when the day ended before the exhibition was fought.</summary>
    public static ref Action<Exhibition>? OnExhibitionExpiredEvent => ref App.State<Events>().Expired;

    public static ref Action<Exhibition?, string>? OnNetworkErrorEvent => ref App.State<Events>().NetworkError;

    /// <summary>Raised while the clock is being asked.</summary>
    public static ref Action<Exhibition?>? OnCheckTimeRemainingEvent => ref App.State<Events>().Check;

    sealed class Events
    {
        public Action<Exhibition, bool>? Available;
        public Action<Exhibition>? Completed, Expired;
        public Action<Exhibition?, string>? NetworkError;
        public Action<Exhibition?>? Check;
    }
}
