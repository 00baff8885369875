namespace Clankdown.Compatibility;

/// <summary>A data file that the services offer instead of the shipped one. Its "md5" is only compared, to find new versions.</summary>
public sealed class CDNFileInfo(IReadOnlyDictionary<string, object?> entry)
{
    static string Folder => Util.CombinePersistancePath("CDN_Files");

    public string name { get; } = Util.GetStringFromJson(entry, "name", "");
    public string cdnUrl { get; } = Util.GetStringFromJson(entry, "cdnUrl", "");
    public string md5 { get; } = Util.GetStringFromJson(entry, "md5", "");
    public bool isEncrypted { get; } = Is(entry, "isEncrypted", "yes");
    public bool isCompressed { get; } = Is(entry, "isCompressed", "yes");
    public bool isRequiredOnLaunch { get; } = Is(entry, "isRequiredOnLaunch", "1");

    /// <summary>Whether the content comes as bytes; otherwise it comes as Base64.</summary>
    public bool isContentInBytes { get; } = Util.GetBoolFromJson(entry, "isContentInBytes", false);

    public bool isFileDownloaded { get; private set; }
    public bool isFileChangedOnServer { get; private set; }
    public bool shouldDownloadFile => isFileChangedOnServer;

    /// <summary>The files of a reply; null if it names none or an entry is unreadable. Files with a path outside of their folder are left out.</summary>
    public static List<CDNFileInfo>? ReadAll(IReadOnlyDictionary<string, object?> reply)
    {
        if (Util.GetObjectFromJson(reply, "files", null) is not List<object?> entries || !entries.TrueForAll(entry => entry is Dictionary<string, object?>))
            return null;

        try
        {
            List<CDNFileInfo> files = entries.ConvertAll(entry => new CDNFileInfo((Dictionary<string, object?>)entry!));
            int refused = files.RemoveAll(file => Util.PathBelow(Folder, file.name) == null);
            if (refused > 0)
                Log.Warning($"The services named {refused} data files outside their folder; they are left out.");
            return files;
        }
        catch (Exception e) when (e is InvalidCastException or FormatException)
        {
            GameBalancingPlugin.Log(e.Message);
            return null;
        }
    }

    /// <summary>Path of the file's local copy, which is not encrypted.</summary>
    public string GenerateLocalPath() => Util.PathBelow(Folder, name)!;
    public string GenerateTempPath() => Util.CombinePersistancePath("Temp/" + name);
    public string GetLocalPath() => QNPlayerPref.GetString(name + "_local_path");
    public string GetLocalMD5() => QNPlayerPref.GetString(name + "_local_md5");
    public void UpdateLocalMD5(string tag) => UpdateLocalMD5(name, tag);
    public static void UpdateLocalMD5(string name, string tag) => QNPlayerPref.SetString(name + "_local_md5", tag);
    public void DeleteCDNFile() => Util.DeleteFile(GenerateLocalPath());

    /// <summary>Finds out whether there is something to download. The copy of a changed file is deleted at once.</summary>
    public void UpdateFileInfo()
    {
        if (md5 != GetLocalMD5())
        {
            UpdateLocalMD5(md5);
            DeleteCDNFile();
        }
        isFileDownloaded = File.Exists(GenerateLocalPath());
        isFileChangedOnServer = !isFileDownloaded;
    }

    /// <summary>Downloads the file, decrypts it and stores it. After a failure the next launch tries again.</summary>
    public IEnumerable<Wait> DownloadFile_Bytes()
    {
        Task<WebReply> reply = NetworkUtil.Get(cdnUrl);
        yield return Wait.For(reply);

        isFileDownloaded = reply.Result.Body is { } body && Util.WriteFile(GenerateLocalPath(), Plain(body));
        if (isFileDownloaded)
            GameBalancingPlugin.FileStored(this);
        else
            UpdateLocalMD5("0");
    }

    /// <summary>Decrypts and unpacks a file; null if that fails.</summary>
    byte[]? Plain(byte[] sent)
    {
        if (!isEncrypted && !isCompressed)
            return sent;

        return (isContentInBytes ? Open(sent) : null) ?? Open(Util.FromBase64(Util.Text(sent)));
    }

    byte[]? Open(byte[]? bytes)
    {
        bytes = isEncrypted ? CryptoUtil.DecryptBytes(bytes) : bytes;
        return isCompressed ? Util.DecompressBytes(bytes) : bytes;
    }

    static bool Is(IReadOnlyDictionary<string, object?> entry, string key, string wanted) =>
        wanted.Equals(Util.GetStringFromJson(entry, key, "").Trim(), StringComparison.OrdinalIgnoreCase);
}
