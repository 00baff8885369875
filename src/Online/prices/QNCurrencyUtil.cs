namespace Clankdown.Online;

/// <summary>Currency conversion of prices into US dollars, by rates that are fetched at most once a day.</summary>
public static class QNCurrencyUtil
{
    const string CacheFile = "currency_data.txt";
    const string LastUpdateKey = "QN_CURRENCY_LAST_UPDATED_TIME";
    const double Day = 24 * 60 * 60 * 1000;

    sealed class Data
    {
        public Dictionary<string, CurrencyData>? Rates;
    }

    internal static ref Dictionary<string, CurrencyData>? currencyDataDict => ref App.State<Data>().Rates;

    static string CachePath => Util.CombinePersistancePath(CacheFile);

    /// <summary>Calls back once: at once while the rates are fresh, else when the attempt to update them has ended.</summary>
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

    /// <summary>0, with a line in the log, for a currency without a rate.</summary>
    public static double GetPriceInUSD(double price, string? currencyCode)
    {
        if (IsCurrencyDataExist() && currencyDataDict!.GetValueOrDefault(currencyCode ?? "") is { amount: not 0 } currency)
            return price / currency.amount;

        Debug.Log($"QNCurrencyUtil.GetPriceInUSD()->>Unable to find CurrencyCode: {currencyCode ?? "null"}");
        return 0;
    }

    /// <summary>Also if the stored time makes no sense.</summary>
    static bool IsDateChanged() =>
        !(Math.Abs(Util.GetLocalMilliSeconds() - Util.ConvertStringToDouble(QNPlayerPref.GetString(LastUpdateKey), 0)) < Day);

    static bool IsCurrencyDataExist() => (currencyDataDict ??= Util.ReadObjectFromStorage<Dictionary<string, CurrencyData>>(CachePath)) != null;

    /// <summary>A list that cannot be read changes nothing: the next launch asks again.</summary>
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
}
