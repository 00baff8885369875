using System.Text.RegularExpressions;

namespace Clankdown.Compatibility;

/// <summary>
/// The live services that the program has started on this machine, on a free port.
/// In the game's configuration "http://localhost/…" stands for them.
/// </summary>
public static partial class LocalServices
{
    const string Name = "http://localhost/";

    sealed class Running
    {
        public Uri? Address;
    }

    /// <summary>Null if there are none. The program sets it before the game starts.</summary>
    public static ref Uri? Address => ref App.State<Running>().Address;

    /// <summary>Resolves a configured address; empty if it needs services that do not run.</summary>
    public static string Resolve(string address)
    {
        if (!address.StartsWith(Name, StringComparison.Ordinal))
            return address;

        return Address == null ? "" : new Uri(Address, address[Name.Length..]).AbsoluteUri;
    }

    /// <summary>A configuration text with all its addresses resolved.</summary>
    public static string ResolveAll(string json) => Addresses().Replace(json, address => Resolve(address.Value));

    [GeneratedRegex("http://localhost/[^\"]*")]
    private static partial Regex Addresses();
}
