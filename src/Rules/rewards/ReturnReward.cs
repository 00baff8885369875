namespace Clankdown.Rules;

/// <summary>Rewards players whom a notification has called back after days: once for each of these notifications.</summary>
public static class ReturnReward
{
    const int Paid = -1;

    /// <param name="day">The number of days away.</param>
    /// <returns>False if this one was paid before.</returns>
    public static bool Pay(int amount, int place, string day)
    {
        int[] places = Globals.LocalPushRewardArray;
        if (place < 0 || place >= places.Length || amount < 1)
        {
            Log.Warning($"A message promised {amount} from the place {place}, which cannot be.");
            return false;
        }
        if (places[place] == Paid)
            return false;

        using IDisposable one = Prefs.Together();
        new Gift(eRewardTypes.DigiPoint, Amount: amount).Give(eProcessType.FREE);
        QNPluginsManager.SendCoinsEvent("Local_Push_Reward", MoneyLine.Earned("Inactive_Reward", day), ePurchaseType.DIGI_POINTS, amount);
        places[place] = Paid;
        Globals.LocalPushRewardArray = places;
        return true;
    }
}
