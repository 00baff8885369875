namespace Clankdown.Rules;

/// <summary>Rewards players whom a notification has called back after days: once for each of these notifications.</summary>
public static class ReturnReward
{
    const string PlacesKey = "LocalPushRewardArray";
    const int Paid = -1;

    /// <summary>One place for each reward; <see cref="Paid"/> once it has been paid.</summary>
    public static int[] Places
    {
        get => Prefs.Has(PlacesKey) ? [.. Prefs.GetText(PlacesKey).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)] : [0, 1, 2];
        set => Prefs.Set(PlacesKey, string.Join(',', value));
    }

    /// <returns>False if this one was paid before.</returns>
    public static bool Pay(int amount, int place)
    {
        int[] places = Places;
        if (place < 0 || place >= places.Length || amount < 1)
        {
            Log.Warning($"A message promised {amount} from the place {place}, which cannot be.");
            return false;
        }
        if (places[place] == Paid)
            return false;

        using IDisposable one = Prefs.Together();
        new Gift(eRewardTypes.DigiPoint, Amount: amount).Give(eProcessType.FREE);
        places[place] = Paid;
        Places = places;
        return true;
    }
}
