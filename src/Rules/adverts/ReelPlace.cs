namespace Clankdown.Rules;

/// <summary>A place in the game where the player can see a reel: a row of reels.csv.</summary>
/// <param name="Pays">The name of an <see cref="eRewardTypes"/>, or another name that the reel can show; empty if it pays nothing.</param>
/// <param name="PerDay">The daily limit; 0 is no limit.</param>
public sealed record ReelPlace(string Name, string Pays = "", int Amount = 0, int PerDay = 0)
{
    const string DateKey = "QN_AD_FREQUENCY_COUNT_DATE_", CountKey = "QN_AD_FREQUENCY_COUNT_FOR_DAYS_";

    public static IReadOnlyList<ReelPlace> All => App.State<Places>().All;

    /// <summary>Whether the player may see another reel today.</summary>
    public bool IsOpen => PerDay == 0 || SeenToday < PerDay;

    int SeenToday => ReelPauses.TimeOf(DateKey + Name).Date == ReelPauses.Now.Date ? Seen : 0;

    /// <summary>On the last day on which there was a reel.</summary>
    internal int Seen => Prefs.GetInt(CountKey + Name);

    /// <summary>Counts one more reel and pays for it.</summary>
    public void CountAndPay(Action pay)
    {
        int seen = SeenToday + 1;
        if (seen == 1)
            ReelPauses.Stamp(DateKey + Name);
        Prefs.Set(CountKey + Name, seen);
        pay();
    }

    sealed class Places
    {
        public readonly List<ReelPlace> All = [];

        public Places()
        {
            foreach (Row row in Table.Rows("reels"))
                if (row.Text("place", out string name) & row.Int("amount", out int amount) & row.Int("a_day", out int perDay))
                    All.Add(new(name, row["pays"], amount, perDay));
        }
    }
}
