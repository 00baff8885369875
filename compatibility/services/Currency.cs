namespace Clankdown.Compatibility;

/// <summary>Currency conversion of prices into US dollars, by rates that are fetched at most once a day.</summary>
public static class QNCurrencyUtil
{
    const string LastUpdateKey = "QN_CURRENCY_LAST_UPDATED_TIME";

    static ref Dictionary<string, CurrencyData>? currencyDataDict => ref Attached.Value<Dictionary<string, CurrencyData>?>();
    static string CachePath => Util.CombinePersistancePath("currency_data.txt");

    public static bool isInitialized => (currencyDataDict ??= Util.ReadObjectFromStorage<Dictionary<string, CurrencyData>>(CachePath)) is { Count: > 0 };

    /// <summary>Calls back once: immediately if the rates are fresh, otherwise after the attempt to update them.</summary>
    public static void Initialize(Action? onInitializationComplete = null)
    {
        double age = Util.GetLocalMilliSeconds() - Util.ConvertStringToDouble(QNPlayerPref.GetString(LastUpdateKey), 0);
        if (isInitialized && Math.Abs(age) < TimeSpan.MillisecondsPerDay)
            onInitializationComplete?.Invoke();
        else
            QNEngineManager.StartRoutine(NetworkUtil.WebRequest(ProjectManager.GetInstance()?.currencyUrl, null, 0, (bytes, _) =>
            {
                Take(QNJsonHelper.Deserialize<List<CurrencyData?>>(Util.DecompressToString(Util.Text(bytes))));
                onInitializationComplete?.Invoke();
            }, HTTPMethod.GET, "QNCurrencyUtil.GetCurrencyDataFromServer()->>"));
    }

    public static double GetPriceInUSD(string price, string? currencyCode) => GetPriceInUSD(Util.ConvertStringToDouble(price, 0), currencyCode);

    /// <summary>Returns 0 for a currency without a rate. The first question also fetches the rates, for the next ones.</summary>
    public static double GetPriceInUSD(double price, string? currencyCode)
    {
        if (!isInitialized)
            Initialize();
        return currencyDataDict?.GetValueOrDefault(currencyCode ?? "") is { amount: not 0 } currency ? price / currency.amount : 0;
    }

    public static DateTime GetDateFromMillis(double milliseconds) => Util.GetDateFromMillis(milliseconds);
    public static DateTime GetDateFromMillis(string milliseconds) => Util.GetDateFromMillis(milliseconds);

    static void Take(List<CurrencyData?>? currencies)
    {
        if (currencies == null)
            return;

        currencyDataDict ??= [];
        foreach (CurrencyData? currency in currencies)
            if (currency?.currencyCode is { Length: > 0 } code)
                currencyDataDict[code] = currency;
        Util.WriteObjectToStorage(currencyDataDict, CachePath);
        QNPlayerPref.SetString(LastUpdateKey, $"{Util.GetLocalMilliSeconds()}");
    }
}

/// <summary>A currency and its exchange rate: the amount that one US dollar costs.</summary>
public sealed class CurrencyData
{
    public string name { get; init; } = "";
    public string currencySymbol { get; init; } = "";
    public string currencyCode { get; init; } = "";
    public string countryCode { get; init; } = "";
    public double amount { get; init; }

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}
