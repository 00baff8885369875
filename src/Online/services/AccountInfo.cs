namespace Clankdown.Online;

/// <summary>Asks the services to delete the player's data: a page in the browser carries on from there. Offered only where such a page exists.</summary>
public static class AccountInfo
{
    const string Switch = "ENABLE_DELETE_ACCOUNT";

    public static bool IsEnabled =>
        Address != "" && PluginsManager.GetVariableValue(Switch) is { } value && (value.Equals("true", StringComparison.OrdinalIgnoreCase) || value == "1");

    static string Address => ProjectManager.GetInstance()?.deactivateAccountUrl ?? "";

    /// <summary>An incomplete request is not sent, and stays with the caller.</summary>
    public static void SendData(ref DataToSend? request)
    {
        if (request is not { IsValid: true } || Address == "" || request.ToJson() is not { } text)
            return;

        request = null;
        WebPage.Open($"{Address}?data={Uri.EscapeDataString(text)}");
    }
}
