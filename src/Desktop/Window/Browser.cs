using System.ComponentModel;
using System.Diagnostics;

namespace Clankdown.Desktop;

/// <summary>The player's default web browser.</summary>
static class Browser
{
    /// <summary>Opens a page in it; returns why it failed, or null.</summary>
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
