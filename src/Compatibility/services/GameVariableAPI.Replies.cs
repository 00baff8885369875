namespace Clankdown.Compatibility;

/// <content>The last reply, which is stored.</content>
public static partial class GameVariableAPI
{
    const string KeptReply = "GameVariable_JSON.bin";

    static string fileLocalUpdatedData => Util.CombinePersistancePath(KeptReply);

    /// <summary>Always false: the game ships with no copies of the services' files.</summary>
    public static bool IsMD5SameAsDefaultBuildData(CDNFileInfo file) => false;

    static Dictionary<string, object?>? GetLocalJsonData() => Decipher(Util.ReadFile(fileLocalUpdatedData), "GVLocalUpdatedData");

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
