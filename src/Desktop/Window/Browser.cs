using System.ComponentModel;
using System.Diagnostics;

namespace Clankdown.Desktop;

/// <summary>The player's default web browser.</summary>
static class Browser
{
    const int SecondsToFail = 10;

    /// <summary>Opens a page in it; returns why it failed, or null.</summary>
    public static async Task<string?> Open(Uri address)
    {
        if (address.Scheme is not ("http" or "https"))
            return $"{address} is not a web page.";

        try
        {
            using Process? opener = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            bool isOpen = opener == null || OperatingSystem.IsWindows() || await HasOpened(opener).ConfigureAwait(false);
            return isOpen ? null : $"No browser was found to open {address}.";
        }
        catch (Win32Exception e)
        {
            return $"No browser could open {address}: {e.Message}";
        }
    }

    /// <summary>On Linux and macOS, a helper program looks for the browser. It soon fails if there is none; if it keeps running, it has become the browser.</summary>
    static async Task<bool> HasOpened(Process opener)
    {
        await Task.WhenAny(opener.WaitForExitAsync(), Task.Delay(TimeSpan.FromSeconds(SecondsToFail))).ConfigureAwait(false);
        return !opener.HasExited || opener.ExitCode == 0;
    }
}
