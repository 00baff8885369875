namespace Clankdown.Compatibility;

/// <summary>Takes over newer texts, if some have been downloaded, when its scene starts.</summary>
public sealed class LocalizationOnlineRefresh : Component
{
    const string Path = "Localization.csv";

    protected override void OnStart()
    {
        if (PluginsManager.GetFileData(Path) is { } table && Texts.Import(table.Replace("\r\n", "\n")) is { } mistake)
            Log.Error(mistake);
    }
}
