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
            return $"{address} is no web page.";

        try
        {
            using Process? opener = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            return opener == null || OperatingSystem.IsWindows() || await FindsOne(opener).ConfigureAwait(false) ? null : $"No browser opens {address}.";
        }
        catch (Win32Exception e)
        {
            return $"No browser opens {address}: {e.Message}";
        }
    }

    /// <summary>Linux and macOS start a program that looks for the browser. It soon fails if there is none; if it keeps running, it has become the browser.</summary>
    static async Task<bool> FindsOne(Process opener)
    {
        await Task.WhenAny(opener.WaitForExitAsync(), Task.Delay(TimeSpan.FromSeconds(SecondsToFail))).ConfigureAwait(false);
        return !opener.HasExited || opener.ExitCode == 0;
    }
}
