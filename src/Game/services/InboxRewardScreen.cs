namespace Clankdown.Game;

/// <summary>Parcels for the player.</summary>
public sealed class InboxRewardScreen : LaterScreen
{
    /// <summary>Parcels in the last list.</summary>
    public static ref int inboxCount => ref App.State<Data>().Count;

    public void InitializeInboxSystem() { }

    sealed class Data
    {
        public int Count;
    }
}
