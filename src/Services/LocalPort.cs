using System.Net;
using System.Net.Sockets;

namespace Clankdown.Services;

/// <summary>A place for a web server that only this machine can reach. Of all names for it, Windows gives "localhost" to everybody.</summary>
static class LocalPort
{
    const int MostAttempts = 20;

    public static (HttpListener, Uri) Open()
    {
        for (int attempt = 1; ; attempt++)
        {
            Uri address = new($"http://localhost:{Free()}/");
            HttpListener listener = new() { Prefixes = { address.AbsoluteUri } };
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException) when (attempt < MostAttempts)
            {
                // somebody took the port in between
            }
        }
    }

    static int Free()
    {
        using TcpListener probe = new(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
