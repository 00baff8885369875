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
