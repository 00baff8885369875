namespace Clankdown.Game;

/// <summary>Opens web pages in the player's browser, and nothing else: a file path or another scheme could start a program.</summary>
public static class WebPage
{
    /// <summary>Returns false, and logs a warning, for everything but complete http and https addresses.</summary>
    public static bool Open(string? address)
    {
        bool isAddress = Uri.TryCreate(address, UriKind.Absolute, out Uri? page);
        if (!isAddress || page!.Scheme != Uri.UriSchemeHttps && page.Scheme != Uri.UriSchemeHttp)
        {
            Log.Warning($"\"{address}\" is no web page and was not opened.");
            return false;
        }
        _ = Open(address!.StartsWith(Site.Root, StringComparison.Ordinal) ? Site.Open(address) : page);
        return true;
    }

    static async Task Open(Uri page)
    {
        if (!await App.Current.Host.OpenPage(page).ConfigureAwait(false))
            App.Post(() => PopUpController.Note("exit_title", Texts.Of("no_browser_msg")));
    }
}
