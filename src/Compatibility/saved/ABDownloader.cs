/*
 * Downloads over HTTP in pieces of 1 MiB, resuming from the bytes already on disk. A call to
 * DownloadABFileASync sets the two flags and starts a coroutine, which asks for the full length,
 * appends pieces through Put, and settles the flags at its end. Callers should read bDownloadError
 * only once bDownloadInProgress is false.
 */
using System.Net;

namespace Clankdown.Compatibility;

/// <summary>Fetches a large file, and goes on where an earlier try ended.</summary>
public sealed class ABDownloader : Component
{
    const int Piece = 1 << 20;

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
        while (here < whole)
        {
            // With 2,500,000 bytes in all, the pieces end at 1,048,576, 2,097,152 and 2,500,000.
            // Range ends are inclusive, hence the minus one below.
            long end = Math.Min(here + Piece, whole);
            asked = Web.Send(new(HttpMethod.Get, NetworkUtil.Address(url)) { Headers = { Range = new(here, end - 1) } });
            yield return Wait.For(asked);
            bool isAll = asked.Result.Status != (int)HttpStatusCode.PartialContent;       // some servers know no pieces
            if (asked.Result.Body is not { } piece || piece.Length != (isAll ? whole : end - here)
                || !Util.Try(() => Put(path, piece, isNew: isAll)))
                break;
            here = isAll ? whole : end;
        }
        // Judges by the size on disk, so a loop that broke off early counts as an error.
        bDownloadError = whole == 0 || Util.GetFileSize(path) != whole;
        bDownloadInProgress = false;
        Log.Debug($"Download is complete {(bDownloadError ? "FAILURE" : "SUCCESS")}: {url}");
    }

    static void Put(string path, byte[] piece, bool isNew)
    {
        if (isNew)
            File.WriteAllBytes(path, piece);
        else
            File.AppendAllBytes(path, piece);
    }
}
