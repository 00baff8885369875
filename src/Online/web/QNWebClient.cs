namespace Clankdown.Online;

/// <summary>Waits for its answer; the game stands still until then.</summary>
public sealed class QNWebClient(int timeOutInSecounds)
{
    public WebReply Send(HttpRequestMessage request) => Web.Send(request, timeOutInSecounds).Result;
}
