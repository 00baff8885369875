namespace Clankdown.Rules;

/// <summary>The inbox: a parcel a week, in the order of parcels.csv and over and over, and one that welcomes a new player.</summary>
public static class Parcels
{
    const string WelcomeSent = "FreeInboxRewardGiven";
    const int WeeksInStore = 3;

    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    /// <summary>The rows of the table.</summary>
    static List<Parcel> Turns => App.State<Shelf>().Turns;

    internal static Parcel Welcome { get; } = new("welcome", "inbox_first_title", "inbox_first_text", new(eRewardTypes.DigiPoint, Amount: 100));

    /// <summary>Those that can be opened now.</summary>
    public static List<Parcel> Waiting
    {
        get
        {
            List<Parcel> parcels = Weekly();
            if (Prefs.GetBool(WelcomeSent))
                parcels.Add(Welcome);
            parcels.RemoveAll(parcel => parcel.IsOpened);
            return parcels;
        }
    }

    /// <summary>Sends the one for new players, once.</summary>
    public static void SendWelcome()
    {
        Prefs.Set(WelcomeSent, true);
    }

    /// <summary>Those of the last weeks.</summary>
    static List<Parcel> Weekly()
    {
        List<Parcel> turns = Turns, parcels = [];
        long now = (long)Math.Floor((GameDate.Now - DateTime.UnixEpoch) / Week);        // below 0 if the machine's date is before 1970
        for (long week = now - WeeksInStore + 1; week <= now && turns.Count > 0; week++)
        {
            int turn = (int)((week % turns.Count + turns.Count) % turns.Count);
            parcels.Add(turns[turn] with { Id = $"{week}", Until = DateTime.UnixEpoch + (week + WeeksInStore) * Week });
        }
        return parcels;
    }

    sealed class Shelf
    {
        public readonly List<Parcel> Turns = [];

        public Shelf()
        {
            foreach (Row row in Table.Rows("parcels"))
                if (row.Text("title", out string title) & row.Text("text", out string text) & Gift.Read(row, out Gift contents))
                    Turns.Add(new("", title, text, contents));
        }
    }
}
