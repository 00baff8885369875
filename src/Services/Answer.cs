using System.Net;
using System.Text;

namespace Clankdown.Services;

/// <summary>A reply with its headers.</summary>
sealed record Answer(byte[] Body, int Status = 200)
{
    public static readonly Answer None = new([], 404);
    public static readonly Answer Failure = new([], 500);

    public Answer(string text) : this(Encoding.UTF8.GetBytes(text)) { }

    public Dictionary<string, string> Headers { get; init; } = [];

    public void Send(HttpListenerContext call)
    {
        HttpListenerResponse reply = call.Response;
        reply.StatusCode = Status;
        reply.ContentLength64 = Body.Length;
        foreach (var (name, value) in Headers)
            reply.Headers[name] = value;
        if (call.Request.HttpMethod != "HEAD")
            reply.OutputStream.Write(Body);
        reply.Close();
    }
}
