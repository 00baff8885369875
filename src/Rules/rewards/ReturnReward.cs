namespace Clankdown.Rules;

/// <summary>Wages for players who come back after some days. There are three, each paid once.</summary>
public static class ReturnReward
{
    const string PlacesKey = "LocalPushRewardArray", SeenKey = "LastSeen";
    const int Paid = -1;

    /// <summary>After so many days one of them is due, then two, then all.</summary>
    static readonly int[] Days = [7, 11, 13];

    /// <summary>One place for each reward; <see cref="Paid"/> once it has been paid.</summary>
    public static int[] Places
    {
        get => Prefs.Has(PlacesKey) ? [.. Prefs.GetText(PlacesKey).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)] : [0, 1, 2];
        set => Prefs.Set(PlacesKey, string.Join(',', value));
    }

    /// <summary>The player is here: returns the last time when that was so, and pays the digi points that are due.</summary>
    public static (DateTime Seen, int Wages) Return()
    {
        DateTime now = GameDate.Now, seen = new(Prefs.GetLong(SeenKey, now.Ticks));
        Prefs.Set(SeenKey, now.Ticks);
        return (seen, Pay(Days.Count(day => day <= (now - seen).Days)));
    }

    static int Pay(int count)
    {
        int[] places = Places, due = [.. places.Where(place => place != Paid).Take(count)];
        int wages = due.Sum(place => Balance.ReminderPoints[place]);
        if (wages == 0)
            return 0;

        Places = [.. places.Select(place => due.Contains(place) ? Paid : place)];
        new Gift(eRewardTypes.DigiPoint, Amount: wages).Give(eProcessType.FREE);
        return wages;
    }
}
