namespace Clankdown.Game;

/// <summary>A country as the services name it.</summary>
public sealed class QNGeoLocationInfo
{
    const string Key = "QN_GEO_LOCATION_DATA";

    public string? CountryCode { get; init; }
    public string? CountryName { get; init; }

    public void SaveInPlayerPrefs() => QNPlayerPref.SetString(Key, ToString());
    public static QNGeoLocationInfo? LoadFromPlayerPrefs() => QNPlayerPref.GetString(Key).DeserializeToJson<QNGeoLocationInfo>();

    public override string ToString() => this.SerializeToJson()!;
}
