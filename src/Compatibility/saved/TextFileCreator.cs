namespace Clankdown.Compatibility;

/// <summary>Fetches a text file and puts it into the player's data folder.</summary>
public class TextFileCreator
{
    const string Root = "Brimvale3";

    Task<WebReply>? _request;
    string _directory = "", _fileName = "";

    public bool IsDoneStatus => _request is { IsCompleted: true };
    public string? GetDownloadedContent => IsDoneStatus ? Util.Text(_request!.Result.Body) : null;
    public string? ErrorStatus => IsDoneStatus ? _request!.Result.Error : null;
    public string GetFileURL { get; private set; } = "";

    protected string FileName => _fileName;

    /// <summary>Ends when the answer is there.</summary>
    public Task InitilizeDownload(string directory, string fileName, string url)
    {
        (_directory, _fileName, GetFileURL) = (directory, fileName, url);
        return _request = Web.Send(new(HttpMethod.Get, NetworkUtil.Address(url)));
    }

    /// <summary>False, and nothing changes, when no text has come or the disk takes none.</summary>
    public virtual bool CreateAndSaveTextResource()
    {
        if (GetDownloadedContent is { Length: > 0 } text)
            return LocalFile.Write(Root, _directory + _fileName, text);

        Log.Warning($"Null Text: {_fileName}");
        return false;
    }
}
