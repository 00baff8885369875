namespace Clankdown.Compatibility;

/// <summary>The player's country under older names: <see cref="QNCountryUtil"/> finds it.</summary>
public sealed class QNGeoLocationHelper
{
    public static QNGeoLocationHelper Default => App.State<QNGeoLocationHelper>();
    public static QNGeoLocationHelper DefaultInstance() => new();

    // only remembered: the country is asked for where the game always asks
    public string? ContryUrl { get; set; } = ProjectManager.GetInstance()?.countryUrl;
    public string? FallbackCountryUrl { get; set; } = ProjectManager.GetInstance()?.siteUrl;
    public int RequestTimeout { get; set; } = 5;
    public QNGeoLocationInfo? GeoLocationInfo => QNGeoLocationInfo.LoadFromPlayerPrefs();

    /// <summary>Calls back once, with the latest answer.</summary>
    public void UpdateGeoLocation(Action<QNGeoLocationInfo?> callback)
    {
        if (CanRequestForUserLocation())
            QNCountryUtil.Instance.UpdateUserLocation((_, _) => callback(GeoLocationInfo));
        else
            callback(GeoLocationInfo);
    }

    public bool CanRequestForUserLocation() => GeoLocationInfo == null || QNCountryUtil.Instance.CanRefreshUserCountryFromServer();
    public static void SaveLastRequestTime() { }

    public sealed class Builder
    {
        readonly QNGeoLocationHelper _made = new();

        public Builder SetCountryUrl(string? url) { _made.ContryUrl = url; return this; }
        public Builder SetFallbackCountryUrl(string? url) { _made.FallbackCountryUrl = url; return this; }
        public Builder SetRequestTimeout(int seconds) { _made.RequestTimeout = seconds; return this; }
        public QNGeoLocationHelper Build() => _made;
    }
}

/// <summary>A country as the services name it.</summary>
public sealed record QNGeoLocationInfo(string? CountryCode, string? CountryName)
{
    public void SaveInPlayerPrefs()
    {
        QNCountryUtil.Instance.SaveCountryCodeInLocalCache(CountryCode);
        QNCountryUtil.Instance.SaveCountryNameInLocalCache(CountryName);
    }

    public static QNGeoLocationInfo? LoadFromPlayerPrefs() =>
        QNCountryUtil.Instance.GetCountryCodeFromLocalCache() is { Length: > 0 } code ? new(code, QNCountryUtil.Instance.GetCountryNameFromLocalCache()) : null;

    public override string ToString() => this.SerializeToJson()!;

    public sealed class Builder
    {
        string? _code, _name;

        public Builder SetCountryCode(string code) { _code = code; return this; }
        public Builder SetCountryName(string name) { _name = name; return this; }
        public QNGeoLocationInfo Build() => new(_code, _name);
    }
}

/// <summary>Where the player is. The game never asks the machine: it always answers that this is not available.</summary>
public static class QNLocationManager
{
    public static bool IsLocationPermissionGranted => false;
    public static bool IsLocationServiceEnabled => false;
    public static QNLocation GetUserLocation() => new();

    /// <param name="callback">Hears whether there is such a service, and whether the player allows it.</param>
    public static void AskForLocationPermissionAndService(LocationPopupParams texts, Action<bool, bool>? callback) =>
        callback?.Invoke(IsLocationServiceEnabled, IsLocationPermissionGranted);
    public static void RequestLocationPermissionForAndroid(string educationalMessage, string appSettingsMessage, Action<bool> callback) => callback(true);
}

/// <summary>A place on the earth.</summary>
public sealed class QNLocation
{
    public double longitude, latitude;
    public string? name, countryCode, country, postalAddress, postalCode, administrativeArea, subAdministrativeArea, locality, subLocality, throughFare, subThroughFare;

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}

/// <summary>The texts of the question for a location.</summary>
public readonly record struct LocationPopupParams(string permissionDisabledTitle, string permissionDisabledMsg, string serviceDisabledTitle, string serviceDisabledMsg,
    string appSettingsEducationalMsg, string appSettingText, string settingsText, string cancelText, string okText);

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

    public static QNCountryUtil Instance => App.State<QNCountryUtil>();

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
        SaveCountryNameInLocalCache(name);
        SaveCountryCodeInLocalCache(code);
        if (name != null && code != null)
            QNPlayerPref.SetLong(PREF_KEY_LAST_SERVER_HIT, Util.GetLocalMilliSeconds());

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

    public void GetCountryCode_Callback(Action<string?> callback) => Tell(GetCountryCodeFromLocalCache, callback);
    public void GetCountryName_Callback(Action<string?> callback) => Tell(GetCountryNameFromLocalCache, callback);

    void Tell(Func<string?> known, Action<string?> callback)
    {
        if (string.IsNullOrEmpty(known()))
            UpdateUserLocation((_, _) => callback(known()));
        else
            callback(known());
    }
}
