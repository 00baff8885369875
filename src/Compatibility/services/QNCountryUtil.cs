using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>
/// The player's country, as the services see it. It is cached; a variable can say after how many days it is requested again.
/// </summary>
public sealed class QNCountryUtil
{
    const string PREF_KEY_COUNTRY_NAME = "QN_PLUGINS_COUNTRY_NAME";
    const string PREF_KEY_COUNTRY_CODE = "QN_PLUGINS_COUNTRY_CODE";
    const string PREF_KEY_LAST_SERVER_HIT = "QN_COUNTRY_LAST_SERVER_HIT";
    const string RefreshDays = "QN_COUNTRY_SERVER_REFRESH_DAYS";
    const double MillisecondsOfDay = 86400000;

    bool isRequestInProgress;
    Action<string?, string?>? _waiting;

    public QNCountryUtil() => GameBalancingPlugin.OnGameBalancingInitializeComplete += Initialize;

    public static QNCountryUtil Instance => Single<QNCountryUtil>.It ??= new();

    /// <summary>The country in upper case; empty while it is unknown.</summary>
    public static string GetCountry() => Instance.CountryName ?? "";
    public static string GetCountryCode() => Instance.CountryCode ?? "";

    /// <summary>The country's name. Reading it starts a request if it is unknown.</summary>
    public string? CountryName => Known(GetCountryNameFromLocalCache());
    public string? CountryCode => Known(GetCountryCodeFromLocalCache());

    public void Initialize()
    {
        if (string.IsNullOrEmpty(GetCountryNameFromLocalCache()) || string.IsNullOrEmpty(GetCountryCodeFromLocalCache()) || CanRefreshUserCountryFromServer())
            UpdateUserLocation();
    }

    /// <summary>Calls back once with the result, null if there is none. Callers during a request share its answer.</summary>
    public void UpdateUserLocation(Action<string?, string?>? callback = null)
    {
        _waiting += callback;
        if (isRequestInProgress)
            return;

        isRequestInProgress = true;
        QNEngineManager.StartRoutine(NetworkUtil.HeadRequest(ProjectManager.GetInstance()?.countryUrl, Take));
    }

    public bool CanRefreshUserCountryFromServer()
    {
        double period = Util.ConvertStringToDouble(PluginsManager.GetVariableValue(RefreshDays), 0) * MillisecondsOfDay;
        return period > 0 && Util.GetLocalMilliSeconds() - QNPlayerPref.GetLong(PREF_KEY_LAST_SERVER_HIT) > period;
    }

    public string? GetCountryNameFromLocalCache() => QNPlayerPref.GetString(PREF_KEY_COUNTRY_NAME, null);
    public string? GetCountryCodeFromLocalCache() => QNPlayerPref.GetString(PREF_KEY_COUNTRY_CODE, null);
    public void SaveCountryNameInLocalCache(string? name) => Save(PREF_KEY_COUNTRY_NAME, name);
    public void SaveCountryCodeInLocalCache(string? code) => Save(PREF_KEY_COUNTRY_CODE, code);

    void Take(IReadOnlyDictionary<string, string>? headers)
    {
        string? name = Header("country_name"), code = Header("country_code");
        QNPlayerPref.Together(() =>
        {
            SaveCountryNameInLocalCache(name);
            SaveCountryCodeInLocalCache(code);
            if (name != null && code != null)
                QNPlayerPref.SetLong(PREF_KEY_LAST_SERVER_HIT, Util.GetLocalMilliSeconds());
        });

        Action<string?, string?>? waiting = _waiting;
        _waiting = null;
        isRequestInProgress = false;
        waiting?.Invoke(name, code);

        string? Header(string key) => headers?.GetValueOrDefault(key) is { Length: > 0 } value ? value.ToUpper(CultureInfo.InvariantCulture) : null;
    }

    /// <summary>Saves a value. If it is missing, the old one stays.</summary>
    static void Save(string key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            QNPlayerPref.SetString(key, value);
    }

    string? Known(string? value)
    {
        if (string.IsNullOrEmpty(value))
            UpdateUserLocation();
        return value;
    }
}
