using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class BrowserTests
{
    /// <summary>Links come from news and services: one must not start a program.</summary>
    [Theory]
    [InlineData("file:///bin/true")]
    [InlineData("steam://run/1")]
    public async Task Only_web_pages_are_opened(string address) => Assert.Equal($"{address} is not a web page.", await Browser.Open(new(address)));
}
