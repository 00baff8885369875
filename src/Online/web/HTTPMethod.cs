namespace Clankdown.Online;

/// <summary>How a web request is sent.</summary>
public enum HTTPMethod
{
    POST,
    GET,
}
