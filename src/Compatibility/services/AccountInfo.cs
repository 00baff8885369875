namespace Clankdown.Compatibility;

/// <summary>Opens a web page on which the player can have their data deleted. Offered only if such a page exists.</summary>
public static class AccountInfo
{
    const string Switch = "ENABLE_DELETE_ACCOUNT";

    public static bool IsEnabled =>
        Address != "" && PluginsManager.GetVariableValue(Switch)?.ToLowerInvariant() is "true" or "1";

    static string Address => ProjectManager.GetInstance()?.deactivateAccountUrl ?? "";

    /// <summary>Sends a request and sets it to null. An incomplete one is not sent, and stays.</summary>
    public static void SendData(ref DataToSend? request)
    {
        if (request is not { IsValid: true } || Address == "" || request.ToJson() is not { } text)
            return;

        request = null;
        WebPage.Open($"{Address}?data={Uri.EscapeDataString(text)}");
    }
}
