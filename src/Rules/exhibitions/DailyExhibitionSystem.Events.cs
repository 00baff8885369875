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

    sealed class Events
    {
        public Action<Exhibition, bool>? Available;
        public Action<Exhibition>? Completed, Expired;
    }
}
