namespace Clankdown.Compatibility;

/// <summary>The kinds of requests to an advert network.</summary>
public enum RequestType
{
    NONE,
    AD_PRELOAD,
    AD_SHOW,
}
