namespace Clankdown.Compatibility;

/// <summary>A data file that the services offer instead of the shipped one. Its "md5" is only compared, to find new versions.</summary>
public sealed partial class CDNFileInfo
{
    const string Folder = "CDN_Files";
    const string TagOfFailure = "0";

    public string name { get; }
    public string cdnUrl { get; }
    public string md5 { get; }
    public bool isEncrypted { get; }
    public bool isCompressed { get; }

    /// <summary>Whether the content comes as bytes; otherwise it comes as Base64.</summary>
    public bool isContentInBytes { get; }
    public bool isRequiredOnLaunch { get; }

    public bool shouldDownloadFile { get; private set; }
    public bool isFileDownloaded { get; private set; }
    public bool isFileChangedOnServer { get; private set; }

    public CDNFileInfo(IReadOnlyDictionary<string, object?> entry)
    {
        name = Util.GetStringFromJson(entry, "name", "");
        cdnUrl = Util.GetStringFromJson(entry, "cdnUrl", "");
        md5 = Util.GetStringFromJson(entry, "md5", "");
        isEncrypted = Is(entry, "isEncrypted", "yes");
        isCompressed = Is(entry, "isCompressed", "yes");
        isRequiredOnLaunch = Is(entry, "isRequiredOnLaunch", "1");
        isContentInBytes = Util.GetBoolFromJson(entry, "isContentInBytes", false);
    }

    /// <summary>The files of a reply; null if it names none or an entry is unreadable. Files with a path outside of their folder are left out.</summary>
    public static List<CDNFileInfo>? ReadAll(IReadOnlyDictionary<string, object?> reply)
    {
        if (Util.GetObjectFromJson(reply, "files", null) is not List<object?> entries)
        {
            GameBalancingPlugin.Log("ParseFilesDataFromJSON->>No Files Present in Json Response from server");
            return null;
        }
        try
        {
            List<CDNFileInfo> files = [.. entries.Select(Read)];
            int refused = files.RemoveAll(file => Util.PathBelow(Util.CombinePersistancePath(Folder), file.name) == null);
            if (refused > 0)
                Log.Warning($"The services named {refused} data files outside their folder; they are left out.");
            return files;
        }
        catch (Exception e) when (e is InvalidCastException or FormatException)
        {
            GameBalancingPlugin.Log($"ParseFilesDataFromJSON->>Exception: {e.Message}");
            return null;
        }
    }

    static CDNFileInfo Read(object? entry) => new(entry as Dictionary<string, object?> ?? throw new InvalidCastException("an entry is no object"));

    /// <summary>Path of the file's local copy, which is not encrypted.</summary>
    public string GenerateLocalPath() => Util.PathBelow(Util.CombinePersistancePath(Folder), name)!;

    public string GetLocalMD5() => QNPlayerPref.GetString(TagKey(name));

    public void UpdateLocalMD5(string tag) => UpdateLocalMD5(name, tag);

    public static void UpdateLocalMD5(string name, string tag) => QNPlayerPref.SetString(TagKey(name), tag);

    /// <summary>Finds out whether there is something to download. The copy of a changed file is deleted at once.</summary>
    public void UpdateFileInfo()
    {
        if (md5 != GetLocalMD5())
        {
            UpdateLocalMD5(md5);
            DeleteCDNFile();
            GameBalancingPlugin.Log($"UpdateFileInfo->>Md5 changed, Will download file: {name}");
            Expect(isDue: true);
        }
        else if (!GameVariableAPI.IsMD5SameAsDefaultBuildData(this) && !File.Exists(GenerateLocalPath()))
        {
            GameBalancingPlugin.Log($"UpdateFileInfo->>File is not present, Will download file: {name}");
            Expect(isDue: true);
        }
        else
            Expect(isDue: false);
    }

    public void DeleteCDNFile()
    {
        if (Util.DeleteFile(GenerateLocalPath()))
            GameBalancingPlugin.Log($"DeleteCDNFile->>FileDeleted: {name}");
    }

    void Expect(bool isDue)
    {
        shouldDownloadFile = isFileChangedOnServer = isDue;
        isFileDownloaded = !isDue;
    }

    static bool Is(IReadOnlyDictionary<string, object?> entry, string key, string wanted) =>
        wanted.Equals(Util.GetStringFromJson(entry, key, "").Trim(), StringComparison.OrdinalIgnoreCase);

    static string TagKey(string name) => name + "_local_md5";
}
