namespace Clankdown.Compatibility;

/// <summary>A blocking web client: the game stands still until the answer is there.</summary>
public sealed class QNWebClient(int timeOutInSecounds)
{
    public WebReply Send(HttpRequestMessage request) => Web.Send(request, timeOutInSecounds).Result;
}
