namespace Clankdown.Compatibility;

public sealed partial class CDNFileInfo
{
    /// <summary>Downloads the file, decrypts it and stores it. After a failure the next launch tries again.</summary>
    public IEnumerable<Wait> DownloadFile_Bytes()
    {
        GameBalancingPlugin.Log($"DownloadFile_Bytes->>Downloading file: Url:{NetworkUtil.WithoutQuery(cdnUrl)}, Path: {GenerateLocalPath()}");
        Task<WebReply> reply = NetworkUtil.Get(cdnUrl);
        yield return Wait.For(reply);

        if (reply.Result.Error is { } error)
            GameBalancingPlugin.Log($"DownloadFile_Bytes->>Error: {error}, fileName: {name}");
        isFileDownloaded = reply.Result.Body is { } body && Util.WriteFile(GenerateLocalPath(), Plain(body));
        if (!isFileDownloaded)
        {
            GameBalancingPlugin.Log($"DownloadFile_Bytes->>MD5 reset to 0, because file was not downloaded successfully, fileName: {name}");
            UpdateLocalMD5(TagOfFailure);
            yield break;
        }

        GameBalancingPlugin.Log($"DownloadFile_Bytes->>File Downloaded Successfully, fileName: {name}");
        GameBalancingPlugin.FileStored(this);
    }

    /// <summary>Decrypts and unpacks a file; null if that fails.</summary>
    byte[]? Plain(byte[] sent)
    {
        if (!isEncrypted && !isCompressed)
            return sent;

        byte[]? bytes = isContentInBytes ? sent : Unpack(sent);
        bytes = Open(bytes) ?? (isContentInBytes ? Open(Unpack(sent)) : null);
        if (bytes == null)
            GameBalancingPlugin.Log($"DecryptFileData_Byte->>Unable to read file data, isContentInBytes: {isContentInBytes}, fileName: {name}");
        return bytes;
    }

    byte[]? Open(byte[]? bytes)
    {
        if (isEncrypted)
            bytes = CryptoUtil.DecryptBytes(bytes);
        return isCompressed ? Util.DecompressBytes(bytes) : bytes;
    }

    static byte[]? Unpack(byte[] base64) => Util.FromBase64(Util.Text(base64));
}
