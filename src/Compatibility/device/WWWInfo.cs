namespace Clankdown.Compatibility;

/// <summary>A request that somebody is to let go of. It holds nothing once it has ended, so only the wish is kept.</summary>
public sealed class WWWInfo(Task<WebReply> www) : IDisposable
{
    public Task<WebReply> www { get; } = www;
    public bool isDisposed { get; private set; }

    public void Dispose() => isDisposed = true;
}
