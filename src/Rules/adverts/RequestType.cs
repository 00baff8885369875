namespace Clankdown.Rules;

/// <summary>What is asked of an advert network.</summary>
public enum RequestType
{
    NONE,
    AD_PRELOAD,
    AD_SHOW,
}
