namespace Clankdown.Compatibility;

/// <summary>Fetches a large file, and goes on where an earlier try ended.</summary>
public sealed class ABDownloader : Component
{
    public bool bDownloadInProgress { get; private set; }
    public bool bDownloadError { get; private set; }

    public void DownloadABFileASync(string url, string path)
    {
        (bDownloadInProgress, bDownloadError) = (true, false);
        Run(Download(url, path));
    }

    IEnumerable<Wait> Download(string url, string path)
    {
        Task<WebReply> asked = NetworkUtil.Head(url);
        yield return Wait.For(asked);
        long whole = Util.ConvertStringToLong(asked.Result.Headers.GetValueOrDefault("Content-Length"), 0), here = Util.GetFileSize(path);
        if (here > whole)
        {
            Log.Warning($"Download is corrupted : {url}");
            Util.DeleteFile(path);
            here = 0;
        }
        if (here < whole)
        {
            asked = Web.Send(new(HttpMethod.Get, NetworkUtil.Address(url)) { Headers = { Range = new(here, null) } });
            yield return Wait.For(asked);
            if (asked.Result.Body is { } rest && here + rest.Length == whole)
                Util.Try(() => File.AppendAllBytes(path, rest));
        }
        bDownloadError = whole == 0 || Util.GetFileSize(path) != whole;
        bDownloadInProgress = false;
        Log.Debug($"Download is complete {(bDownloadError ? "FAILURE" : "SUCCESS")}: {url}");
    }
}
