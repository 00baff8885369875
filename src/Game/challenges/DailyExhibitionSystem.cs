namespace Clankdown.Game;

/// <summary>Finds an exhibition for every day.</summary>
public sealed partial class DailyExhibitionSystem : Component
{
    public Exhibition? currentExhibition;

    public static DailyExhibitionSystem instance => One<DailyExhibitionSystem>("DailyExhibitionSystem", survives: true);

    public static ref Action<Exhibition, bool>? OnExhibitionAvailableEvent => ref App.State<Events>().Available;
    public static ref Action<Exhibition>? OnExhibitionCompletedEvent => ref App.State<Events>().Completed;
    public static ref Action<Exhibition>? OnExhibitionExpiredEvent => ref App.State<Events>().Expired;
    public static ref Action<Exhibition?, string>? OnNetworkErrorEvent => ref App.State<Events>().NetworkError;

    public static void Init() => _ = instance;

    /// <summary>Now and then a lost exhibition is followed by an offer.</summary>
    public bool IsSpecialDiscountAvailable() => false;

    /// <summary>The day may have ended during the fight.</summary>
    public void CheckForInTransistExpiry() { }

    sealed class Events
    {
        public Action<Exhibition, bool>? Available;
        public Action<Exhibition>? Completed, Expired;
        public Action<Exhibition?, string>? NetworkError;
    }
}
