namespace Clankdown.Compatibility;

/// <summary>Currency conversion of prices into US dollars, by rates that are fetched at most once a day.</summary>
public static class QNCurrencyUtil
{
    const string CacheFile = "currency_data.txt";
    const string LastUpdateKey = "QN_CURRENCY_LAST_UPDATED_TIME";
    const double Day = 24 * 60 * 60 * 1000;

    internal static ref Dictionary<string, CurrencyData>? currencyDataDict => ref Attached.Value<Dictionary<string, CurrencyData>?>();

    static string CachePath => Util.CombinePersistancePath(CacheFile);

    /// <summary>Calls back once: immediately if the rates are fresh, otherwise after the attempt to update them.</summary>
    public static void Initialize(Action? onInitializationComplete = null)
    {
        if (!IsDateChanged() && IsCurrencyDataExist())
            onInitializationComplete?.Invoke();
        else
            QNEngineManager.StartRoutine(NetworkUtil.WebRequest(ProjectManager.GetInstance()?.currencyUrl, null, 0, (bytes, _) =>
            {
                Take(bytes);
                onInitializationComplete?.Invoke();
            }, HTTPMethod.GET, "QNCurrencyUtil.GetCurrencyDataFromServer()->>"));
    }

    /// <summary>Returns 0, and logs it, for a currency without a rate. The first question also fetches the rates, for the next ones.</summary>
    public static double GetPriceInUSD(double price, string? currencyCode)
    {
        if (IsCurrencyDataExist() && currencyDataDict!.GetValueOrDefault(currencyCode ?? "") is { amount: not 0 } currency)
            return price / currency.amount;

        if (!IsCurrencyDataExist())
            Initialize();
        Debug.Log($"QNCurrencyUtil.GetPriceInUSD()->>Unable to find CurrencyCode: {currencyCode ?? "null"}");
        return 0;
    }

    /// <summary>Whether the last update was more than a day ago, or at a time that makes no sense.</summary>
    static bool IsDateChanged()
    {
        double updated = Util.ConvertStringToDouble(QNPlayerPref.GetString(LastUpdateKey), 0);
        bool isFresh = Math.Abs(Util.GetLocalMilliSeconds() - updated) < Day;        // false for NaN
        return !isFresh;
    }

    static bool IsCurrencyDataExist() => (currencyDataDict ??= Util.ReadObjectFromStorage<Dictionary<string, CurrencyData>>(CachePath)) != null;

    /// <summary>Stores new rates. After a reply that cannot be read, the next launch asks again.</summary>
    static void Take(byte[]? bytes)
    {
        if (QNJsonHelper.Deserialize<List<CurrencyData?>>(Util.DecompressToString(Util.Text(bytes))) is not { } currencies)
            return;

        Dictionary<string, CurrencyData> rates = currencyDataDict ??= [];
        foreach (CurrencyData? currency in currencies)
            if (currency?.currencyCode is { Length: > 0 } code)
                rates[code] = currency;
        bool isKept = Util.WriteObjectToStorage(rates, CachePath);
        Debug.Log($"QNCurrencyUtil.UpdateCurrencyData()->>DataSaved :{isKept}");
        QNPlayerPref.SetString(LastUpdateKey, $"{Util.GetLocalMilliSeconds()}");
    }

    public static double GetPriceInUSD(string price, string? currencyCode) => GetPriceInUSD(Util.ConvertStringToDouble(price, 0), currencyCode);
    public static DateTime GetDateFromMillis(double milliseconds) => Util.GetDateFromMillis(milliseconds);
    public static DateTime GetDateFromMillis(string milliseconds) => Util.GetDateFromMillis(milliseconds);
    public static bool isInitialized => currencyDataDict is { Count: > 0 };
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
