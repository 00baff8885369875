namespace Clankdown.Compatibility;

/// <summary>The player's country under older names: <see cref="QNCountryUtil"/> finds it.</summary>
public sealed class QNGeoLocationHelper
{
    public static QNGeoLocationHelper Default => Single<QNGeoLocationHelper>.It ??= DefaultInstance();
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
    public static void AskForLocationPermissionAndService(LocationPopupParams texts, Action<bool, bool>? callback) => callback?.Invoke(IsLocationServiceEnabled, IsLocationPermissionGranted);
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
