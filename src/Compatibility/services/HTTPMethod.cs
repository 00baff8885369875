namespace Clankdown.Compatibility;

/// <summary>How a web request is sent.</summary>
public enum HTTPMethod
{
    POST,
    GET,
}
