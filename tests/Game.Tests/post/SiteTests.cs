/*
 * Opens a page of the game's site in a given language, fetches it over HTTP from the address the
 * host was given, and looks for a text in that language.
 */
namespace Clankdown.Tests;

public sealed class SiteTests : EngineTest
{
    [Theory]
    [InlineData(Site.Root, "German", "ui_news_1_text")]
    [InlineData(Site.Forum, "Russian", "tip_text_19")]
    [InlineData(Site.Games, "Japanese", "ui_game_3_end")]
    public void A_browser_gets_the_page_in_the_player_s_language(string page, string language, string shown)
    {
        Texts.Language = language;
        Assert.True(WebPage.Open(page));
        using HttpClient browser = new(new SocketsHttpHandler { UseProxy = false });
        // The expected text is encoded because the page holds it as HTML, where some letters and
        // signs are written differently.
        Assert.Contains(System.Net.WebUtility.HtmlEncode(Texts.Of(shown)), browser.GetStringAsync(Assert.Single(Host.Pages)).Result);
    }
}
