namespace Clankdown.Online;

/// <summary>The only way to the player's browser. Addresses may come from anywhere, and a path or another scheme could start a program.</summary>
public static class WebPage
{
    /// <summary>False, with a line in the log, for everything but complete http and https addresses.</summary>
    public static bool Open(string? address)
    {
        if (!Uri.TryCreate(LocalServices.Resolve(address ?? ""), UriKind.Absolute, out Uri? page) || page.Scheme != Uri.UriSchemeHttps && page.Scheme != Uri.UriSchemeHttp)
        {
            Log.Warning($"\"{address}\" is no web page and was not opened.");
            return false;
        }
        App.Current.Host.OpenPage(page);
        return true;
    }
}
