namespace Clankdown.Online;

/// <content>The local replies: the last one from the services, and the one that ships with the game.</content>
public static partial class GameVariableAPI
{
    const string pathDefaultData = "config/game_variable_android";
    const string KeptReply = "GameVariable_JSON.bin";

    static string fileLocalUpdatedData => Util.CombinePersistancePath(KeptReply);

    /// <summary>Reads the versions of the shipped data files. After an update of the game they count as the current ones.</summary>
    static void InitializeMD5ForFile()
    {
        if (GetLocalDefaultData() is not { } shipped)
        {
            GameBalancingPlugin.Log("InitializeMD5ForFile->>Error in getting Default QN Game Balancing Data");
            return;
        }

        Dictionary<string, string> tags = App.State<Data>().ShippedTags;
        foreach (CDNFileInfo file in CDNFileInfo.ReadAll(shipped) ?? [])
            tags[file.name] = file.md5;
        if (!GameBalancingPlugin.IsBuildVersionChanged)
            return;

        GameBalancingPlugin.Log($"InitializeMD5ForFile->>Version Changed, Resetting Default MD5: {string.Join('\n', tags.Keys)}");
        QNPlayerPref.Together(() =>
        {
            foreach (var (name, md5) in tags)
                CDNFileInfo.UpdateLocalMD5(name, md5);
        });
    }

    public static bool IsMD5SameAsDefaultBuildData(CDNFileInfo file) => App.State<Data>().ShippedTags.GetValueOrDefault(file.name) == file.md5;

    static Dictionary<string, object?>? GetLocalJsonData() => GetLocalUpdatedData() ?? GetLocalDefaultData();

    static Dictionary<string, object?>? GetLocalUpdatedData() => Decipher(Util.ReadFile(fileLocalUpdatedData), "GVLocalUpdatedData");

    static Dictionary<string, object?>? GetLocalDefaultData() => Decipher(Util.ReadFileFromResourceFolder(pathDefaultData), "GVDefaultData");

    /// <summary>Saves the reply on a worker, then its version, which tells the services that they need not send the same variables again.</summary>
    static void UpdateLocalUpdatedJson(Dictionary<string, object?> reply, float version)
    {
        string? json = QNJsonHelper.Serialize(reply);
        string place = fileLocalUpdatedData;
        Web.Expect(Task.Run(() =>
        {
            if (CryptoUtil.EncryptData(json) is { Length: > 0 } text)
                Util.WriteFileOnWorker(place, text, () => UpdateLocalGameVariablesVersion(version));
            else
                App.Post(() => GameBalancingPlugin.Log("UpdateLocalUpdatedJson->>Unable To save Updated Server Json"));
        }));
    }

    /// <summary>Decrypts a reply; null if it is empty or cannot be read.</summary>
    static Dictionary<string, object?>? Decipher(string? text, string dump)
    {
        if (CryptoUtil.DecryptData(text) is not { Length: > 0 } json)
            return null;

        Debug.SaveServerResponse(dump, json);
        return QNJsonHelper.Deserialize<Dictionary<string, object?>>(json) is { Count: > 0 } reply ? reply : null;
    }
}
