/*
 * Keeps lists of texts in the key-value store as a count and numbered entries, through the shared
 * helpers SaveEntry and LoadEntries. The caller gives the number of an entry, and that number also
 * becomes the count. Entries past the count may stay in the store but are not read.
 */
namespace Clankdown.Compatibility;

/// <content>Lists: a count, and an entry under a key for each number from 1.</content>
public static partial class OldRecords
{
    extension(PlayerPrefData)
    {
        public static void SavetOwnedRobotsList(string robot, int number) => SaveEntry("OwnedRobotsListCount", "OwnedRobot", robot, number);
        public static List<string> LoadOwnedRobotList() => LoadEntries("OwnedRobotsListCount", "OwnedRobot");

        public static void SaveTicketinRecievedList(string path, int number) => SaveEntry("TicketRecievedCount", "TicketRecieved", path, number);
        public static List<string> LoadTicketList() => LoadEntries("TicketRecievedCount", "TicketRecieved");
        public static void DeleteTicketinRecievedList() => CustomPlayerPref.SetInt("TicketRecievedCount", 0);

        public static void SaveFreeRobotTicket(string ticket, int number) => SaveEntry("FreeRobotTicketCount", "FreeRobotTicket", ticket, number);
        public static List<string> LoadFreeRobotTicketList() => LoadEntries("FreeRobotTicketCount", "FreeRobotTicket");

        /// <summary>Drops the oldest tickets; the others move up.</summary>
        public static void DeleteFreeRobotTicket(int dropped)
        {
            List<string> tickets = LoadFreeRobotTicketList();
            // With 5 tickets and 2 dropped, texts 3, 4 and 5 go to keys 1, 2 and 3, and the count
            // becomes 3.
            for (int number = dropped + 1; number <= tickets.Count; number++)
                CustomPlayerPref.SetString($"FreeRobotTicket{number - dropped}", tickets[number - 1]);
            CustomPlayerPref.SetInt("FreeRobotTicketCount", Math.Max(0, tickets.Count - dropped));
        }
    }

    static void SaveEntry(string countKey, string key, string text, int number)
    {
        // A number below the present count shortens the list, so new entries should take the count
        // plus one.
        CustomPlayerPref.SetInt(countKey, number);
        CustomPlayerPref.SetString($"{key}{number}", text);
    }

    /// <summary>
    /// A count of 0 gives an empty list.
    /// </summary>
    static List<string> LoadEntries(string countKey, string key) =>
        [.. Enumerable.Range(1, CustomPlayerPref.GetInt(countKey)).Select(number => CustomPlayerPref.GetString($"{key}{number}"))];
}
