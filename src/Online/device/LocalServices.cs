using System.Text.RegularExpressions;

namespace Clankdown.Online;

/// <summary>
/// The live services that the program brought along and started on this machine, on a port that was free.
/// In the game's configuration "http://localhost/…" stands for them.
/// </summary>
public static partial class LocalServices
{
    const string Name = "http://localhost/";

    sealed class Running
    {
        public Uri? Address;
    }

    /// <summary>Null when there are none. The program sets it before the game starts.</summary>
    public static ref Uri? Address => ref App.State<Running>().Address;

    /// <summary>Where a configured address leads; empty when it means services that do not run.</summary>
    public static string Resolve(string address) =>
        !address.StartsWith(Name, StringComparison.Ordinal) ? address
            : Address == null ? "" : new Uri(Address, address[Name.Length..]).AbsoluteUri;

    /// <summary>A configuration text with all its addresses resolved.</summary>
    public static string ResolveAll(string json) => Addresses().Replace(json, address => Resolve(address.Value));

    [GeneratedRegex("http://localhost/[^\"]*")]
    private static partial Regex Addresses();
}
