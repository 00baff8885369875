/*
 * Keeps switches and numbers in one LiveServices object, held by App.State, and opens its fields
 * to scripts under their older names. Each property returns a reference, so an assignment to it
 * writes straight into that object.
 */
namespace Clankdown.Rules;

/// <content>Values that the live services set at each start.</content>
public static partial class Globals
{
    public static ref bool bIsForceGameUpdateEnable => ref App.State<LiveServices>().AsksForUpdates;
    /// <summary>How often an exhibition is followed by an offer.</summary>
    public static ref int ExhibitionOfferProbability => ref App.State<LiveServices>().OfferPercent;
    public static ref int ExhibitionFightDelay => ref App.State<LiveServices>().FightsBetweenOffers;
    public static ref bool bDailyLocalPush => ref App.State<LiveServices>().RemindsDaily;
    public static ref bool bEnergyFullPush => ref App.State<LiveServices>().RemindsOfBatteries;
    public static ref bool bExhibitionLocalPush => ref App.State<LiveServices>().RemindsOfExhibitions;
    public static ref bool gQNAEnable => ref App.State<LiveServices>().CountsChallenges;
    public static ref bool m_HalloweenActive => ref App.State<LiveServices>().IsHalloween;
    public static ref bool m_ChristmasActive => ref App.State<LiveServices>().IsChristmas;

    /// <summary>
    /// The members have to be fields, because C# cannot return a reference to an ordinary property.
    /// </summary>
    sealed class LiveServices
    {
        /// <summary>
        /// The initial values hold until something is assigned. Flags without one start as false:
        /// the update request and both holidays are off, while reminders and challenge counting are
        /// on.
        /// </summary>
        public bool AsksForUpdates;
        public int OfferPercent = 50;
        public int FightsBetweenOffers = 2;
        public bool RemindsDaily = true;
        public bool RemindsOfBatteries = true;
        public bool RemindsOfExhibitions = true;
        public bool CountsChallenges = true;
        public bool IsHalloween;
        public bool IsChristmas;
    }
}
