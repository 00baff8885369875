namespace Clankdown.Compatibility;

/// <summary>Asks the time servers, one after the other.</summary>
public sealed class QNInternet : Component
{
    const string ObjectName = "QNInternetPlugin";

    internal QNInternetConfigData configData = QNInternetConfigData.GetDefaultData();

    public static QNInternet Instance => One<QNInternet>(ObjectName, survives: true);

    internal Routine StartRoutine(IEnumerable<Wait> steps) => Run(steps);

    protected override void OnCreate()
    {
        GameBalancingPlugin.OnGameBalancingInitializeComplete += UpdateConfigData;
        GameBalancingPlugin.OnFileDownloadComplete += file =>
        {
            if (file.Contains(QNInternetConfigData.fileName))
                UpdateConfigData();
        };
        UpdateConfigData();
    }

    public void UpdateConfigData()
    {
        if (GameBalancingPlugin.GetFileData(QNInternetConfigData.fileName) is not { Length: > 0 } text)
            return;

        QNInternetConfigData? read = QNJsonHelper.Read<QNInternetConfigData>($"content/config/{QNInternetConfigData.fileName}", LocalServices.ResolveAll(text));
        configData = read is { timeServersList: not null, invalidHttpCodes: not null } ? read : QNInternetConfigData.GetDefaultData();
    }

    /// <summary>Calls back once: with Unix milliseconds, or with 0 if no server answered.</summary>
    public static void GetCurrentTimeMillisFromServer(Action<long> callback) =>
        Instance.StartRoutine(TimeServers.GetCurrentMillis(Instance.configData, (time, _) => callback(time)));
}
