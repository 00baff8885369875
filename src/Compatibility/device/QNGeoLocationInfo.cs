namespace Clankdown.Compatibility;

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
