using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>Finds the player's country by the headers of a web server's reply, once a day. A second address is asked when the first says nothing.</summary>
public sealed class QNGeoLocationHelper
{
    const string LastRequestKey = "QN_GEO_LOCATION_LAST_REQUEST_TIME";

    Action<QNGeoLocationInfo?>? _waiting;
    bool _isAsking;

    public static QNGeoLocationHelper Default => Single<QNGeoLocationHelper>.It ??= DefaultInstance();

    public string? ContryUrl { get; private set; }
    public string? FallbackCountryUrl { get; private set; }

    /// <summary>How long to wait for an answer, in seconds.</summary>
    public int RequestTimeout { get; private set; } = 5;

    /// <summary>The last answer, also of an earlier launch.</summary>
    public QNGeoLocationInfo? GeoLocationInfo { get; private set; } = QNGeoLocationInfo.LoadFromPlayerPrefs();

    public static QNGeoLocationHelper DefaultInstance() =>
        new Builder().SetCountryUrl(ProjectManager.Instance?.countryUrl).SetFallbackCountryUrl(ProjectManager.Instance?.siteUrl).Build();

    /// <summary>Calls back once, with the latest answer. Further calls meanwhile share the request.</summary>
    public void UpdateGeoLocation(Action<QNGeoLocationInfo?> callback)
    {
        if (GeoLocationInfo != null && !CanRequestForUserLocation())
        {
            callback(GeoLocationInfo);
            return;
        }
        _waiting += callback;
        if (_isAsking)
            return;

        _isAsking = true;
        QNEngineManager.StartRoutine(PerformRequest());
    }

    /// <summary>Whether the place has not been asked for yet today.</summary>
    public bool CanRequestForUserLocation() =>
        !DateTimeOffset.TryParse(QNPlayerPref.GetString(LastRequestKey), CultureInfo.InvariantCulture, out DateTimeOffset last)
        || last.Date != Clock.Wall.GetLocalNow().Date;

    public static void SaveLastRequestTime() => QNPlayerPref.SetString(LastRequestKey, Clock.Wall.GetLocalNow().ToString("O", CultureInfo.InvariantCulture));

    IEnumerable<Wait> PerformRequest()
    {
        QNGeoLocationInfo? found = null;
        foreach (string? url in new[] { ContryUrl, FallbackCountryUrl })
        {
            if (found != null || string.IsNullOrEmpty(url))
                continue;
            Task<WebReply> reply = NetworkUtil.Head(url, RequestTimeout);
            yield return Wait.For(reply);
            found = Read(reply.Result);
        }

        if (found != null)
        {
            GeoLocationInfo = found;
            found.SaveInPlayerPrefs();
            SaveLastRequestTime();
        }
        Action<QNGeoLocationInfo?>? waiting = _waiting;
        (_waiting, _isAsking) = (null, false);
        waiting?.Invoke(GeoLocationInfo);
    }

    static QNGeoLocationInfo? Read(WebReply reply) =>
        reply.Error == null
            && reply.Headers.GetValueOrDefault("country_code") is { Length: > 0 } code
            && reply.Headers.GetValueOrDefault("country_name") is { Length: > 0 } name
            ? new QNGeoLocationInfo.Builder().SetCountryCode(code).SetCountryName(name).Build() : null;

    public sealed class Builder
    {
        readonly QNGeoLocationHelper _made = new();

        public Builder SetCountryUrl(string? url) => With(() => _made.ContryUrl = url);
        public Builder SetFallbackCountryUrl(string? url) => With(() => _made.FallbackCountryUrl = url);
        public Builder SetRequestTimeout(int seconds) => With(() => _made.RequestTimeout = seconds);
        public QNGeoLocationHelper Build() => _made;

        Builder With(Action set)
        {
            set();
            return this;
        }
    }
}

/// <summary>A country as the services name it.</summary>
public sealed class QNGeoLocationInfo
{
    const string Key = "QN_GEO_LOCATION_DATA";

    public string? CountryCode { get; set; }
    public string? CountryName { get; set; }

    public void SaveInPlayerPrefs() => QNPlayerPref.SetString(Key, ToString());
    public static QNGeoLocationInfo? LoadFromPlayerPrefs() => QNPlayerPref.GetString(Key).DeserializeToJson<QNGeoLocationInfo>();

    public override string ToString() => this.SerializeToJson()!;

    public sealed class Builder
    {
        readonly QNGeoLocationInfo _made = new();

        public Builder SetCountryCode(string code) => With(() => _made.CountryCode = code);
        public Builder SetCountryName(string name) => With(() => _made.CountryName = name);
        public QNGeoLocationInfo Build() => _made;

        Builder With(Action set)
        {
            set();
            return this;
        }
    }
}

/// <summary>Where the player is. The game never asks the machine: it always answers that this is not available.</summary>
public static class QNLocationManager
{
    public static bool IsLocationPermissionGranted => false;
    public static bool IsLocationServiceEnabled => false;

    /// <summary>The last known place: an empty one.</summary>
    public static QNLocation GetUserLocation() => new();

    /// <param name="callback">Hears whether there is such a service, and whether the player allows it.</param>
    public static void AskForLocationPermissionAndService(LocationPopupParams texts, Action<bool, bool>? callback) =>
        RequestLocationPermissionForAndroid(texts.permissionDisabledMsg, texts.permissionDisabledMsg,
            _ => callback?.Invoke(IsLocationServiceEnabled, IsLocationPermissionGranted));

    public static void RequestLocationPermissionForAndroid(string educationalMessage, string appSettingsMessage, Action<bool> callback)
    {
        const string Place = AndroidPermissionUtil.PERMISSION_FINE_LOCATION;
        AndroidPermissionUtil.RequestSelectiveAndroidPermission(educationalMessage, appSettingsMessage, Place,
            answers => callback(answers.Any(answer => answer.name == Place) && AndroidPermissionUtil.IsPermissionGranted(Place)));
    }
}

/// <summary>A place on the earth.</summary>
public sealed class QNLocation
{
    public double longitude, latitude;
    public string? name, countryCode, country, postalAddress, postalCode, administrativeArea,
        subAdministrativeArea, locality, subLocality, throughFare, subThroughFare;

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}

/// <summary>The texts of the question for a location.</summary>
public readonly record struct LocationPopupParams(string permissionDisabledTitle,
    string permissionDisabledMsg, string serviceDisabledTitle, string serviceDisabledMsg,
    string appSettingsEducationalMsg, string appSettingText, string settingsText, string cancelText, string okText);
