using System.ComponentModel;
using System.Diagnostics;

namespace Clankdown.Desktop;

/// <summary>The one that the player has chosen for web pages.</summary>
static class Browser
{
    /// <summary>Shows a page in it; answers why it does not.</summary>
    public static string? Open(Uri address)
    {
        if (address.Scheme is not ("http" or "https"))
            return $"{address} is no web page.";

        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return null;
        }
        catch (Win32Exception e)
        {
            return $"No browser opens {address}: {e.Message}";
        }
    }
}
