namespace Clankdown.Compatibility;

/// <summary>A place on the earth.</summary>
public sealed class QNLocation
{
    public double longitude, latitude;
    public string? name, countryCode, country, postalAddress, postalCode, administrativeArea,
        subAdministrativeArea, locality, subLocality, throughFare, subThroughFare;

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}
