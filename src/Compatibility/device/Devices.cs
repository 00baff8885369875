using System.Reflection;

namespace Clankdown.Compatibility;

/// <summary>An older name of the player's computer.</summary>
public sealed class DeviceInfo : DeviceInfoAndroid;

/// <summary>The same game for another shop.</summary>
public sealed class DeviceInfoAmazon : DeviceInfoAndroid
{
    public static new void Initialize() => DeviceInfoManager.Initialize(new DeviceInfoAmazon());

    public override Plateform GetPlatform() => Plateform.Amazon;
}

/// <summary>A machine in the workshop: all of them are one and the same to the services.</summary>
public sealed class DeviceInfoEngineEditor : DeviceInformation
{
    const string Id = "7B0C5E2A-41D9-4F6E-9A83-C1D25E60F47B";

    public static void Initialize() => DeviceInfoManager.Initialize(new DeviceInfoEngineEditor());

    public static string GetEngineDeviceID() => Id;

    public override string GetDeviceUniqueIdentifier() => Id;
}

/// <summary>Debug switches for the live services: flags by name, and other addresses to ask.</summary>
public sealed class QNDebugConfigData(IReadOnlyDictionary<string, object?> values)
{
    readonly HashSet<string> debugFlags = [.. (values.GetValueOrDefault("debugFlags") as List<object?> ?? []).Select(flag => $"{flag}".ToLowerInvariant())];

    public bool IsLogEnabled => IsDebugFlagExist("qnpluginslogs");

    public static QNDebugConfigData? GetInstance() => Single<QNDebugConfigData>.It;

    /// <summary>Reads the configuration. Only the first text counts.</summary>
    public static void ParseJsonData(string? json)
    {
        if (GetInstance() == null && QNJsonHelper.Deserialize<Dictionary<string, object?>>(json) is { } values)
            Single<QNDebugConfigData>.It = new(values);
    }

    public bool IsDebugFlagExist(string? flag) => !string.IsNullOrEmpty(flag) && debugFlags.Contains(flag.ToLowerInvariant());

    public bool ShouldBackupQNPluginsPrefData() => IsDebugFlagExist("qnpluginsdatabackup");

    /// <summary>Puts each address that is given in the place of the service's own.</summary>
    public void SetStagingUrls()
    {
        foreach (PropertyInfo service in typeof(ProjectManager).GetProperties().Where(member => member.CanWrite && member.Name.Contains("Url")))
            if (values.GetValueOrDefault(service.Name) is string { Length: > 0 } address)
                service.SetValue(ProjectManager.GetInstance(), LocalServices.Resolve(address));
    }
}
