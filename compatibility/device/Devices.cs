using System.Reflection;
using System.Runtime.InteropServices;

namespace Clankdown.Compatibility;

/// <summary>The platforms a build can be made for.</summary>
public enum Plateform { None, Android, IOS, Amazon, TVOS_IOS, TIZEN }

/// <summary>Information about the machine and the build. The text "null" stands for what is unknown.</summary>
public static class DeviceInfoManager
{
    const int LongestId = 60;

    /// <summary>The player's computer, unless another source was set.</summary>
    public static DeviceInformation GetInstance() => Provider ??= new DeviceInfoAndroid();
    public static void Initialize(DeviceInformation provider) => Provider = provider;
    static ref DeviceInformation? Provider => ref Attached.Value<DeviceInformation?>();

    /// <summary>The English name of the player's language, in which servers should answer.</summary>
    public static ref string language => ref Attached.Value("");
    public static string GetLanguage() => string.IsNullOrEmpty(language) ? "English" : language;
    public static string SystemLanguage => Installation.Language;

    public static Plateform GetPlatform() => GetInstance().GetPlatform();
    public static string GetBuildVersion() => GetInstance().GetBuildVersion();

    /// <summary>A random id; a long one is cut off.</summary>
    public static string GetDeviceUniqueIdentifier()
    {
        string id = GetInstance().GetDeviceUniqueIdentifier();
        return id.Length > LongestId ? id[..(LongestId - 1)] : id;
    }

    public static string GetAdvertiserId() => "null";
    public static bool isEditor => false;
    public static string GetVendorId() => DeviceInfoManager.GetDeviceUniqueIdentifier();
    public static string GetDeviceOSVersion() => "null";
    public static string GetDeviceModel() => "null";
    public static string GetDeviceMACId() => "null";
    public static string GetDeviceMACIdSHA1() => "null";
    public static string GetDeviceODIN1() => "null";
    public static string GetDeviceManufacturer() => "null";
    public static string GetBundleIdentifier() => "Clankdown.Game";
    public static string GetApplicationName() => ProjectManager.GetInstance()?.gameName ?? "null";
    public static string GetDeviceCurrentCountry() => "null";
    public static int GetDeviceAPILevel() => 0;
    public static long GetMillsecondsSinceBoot() => (long)Clock.Wall.GetElapsedTime(0).TotalMilliseconds;
    public static bool IsIDFATrackingAllowed() => false;
    public static string getCPU_ABI1() => RuntimeInformation.ProcessArchitecture.ToString();
    public static string getCPU_ABI2() => "";
    public static long GetApplicationVersionCode() => -1;
    public static int GetAPILevel() => -1;
}

/// <summary>Information about a platform.</summary>
public abstract class DeviceInformation
{
    public abstract string GetDeviceUniqueIdentifier();
    public virtual string GetBuildVersion() => "null";
    public virtual Plateform GetPlatform() => Plateform.Android;

    public string GetVendorId() => GetDeviceUniqueIdentifier();
    public string GetDeviceOSVersion() => DeviceInfoManager.GetDeviceOSVersion();
    public string GetDeviceModel() => DeviceInfoManager.GetDeviceModel();
    public string GetDeviceMACId() => DeviceInfoManager.GetDeviceMACId();
    public string GetDeviceMACIdSHA1() => DeviceInfoManager.GetDeviceMACIdSHA1();
    public string GetDeviceODIN1() => DeviceInfoManager.GetDeviceODIN1();
    public string GetDeviceManufacturer() => DeviceInfoManager.GetDeviceManufacturer();
    public string GetBundleIdentifier() => DeviceInfoManager.GetBundleIdentifier();
    public string GetApplicationName() => DeviceInfoManager.GetApplicationName();
    public string GetDeviceCurrentCountry() => DeviceInfoManager.GetDeviceCurrentCountry();
    public int GetDeviceAPILevel() => DeviceInfoManager.GetDeviceAPILevel();
    public string GetCPU_ABI1() => DeviceInfoManager.getCPU_ABI1();
    public string GetCPU_ABI2() => DeviceInfoManager.getCPU_ABI2();
    public long GetMillsecondsSinceBoot() => DeviceInfoManager.GetMillsecondsSinceBoot();
    public bool IsIDFATrackingAllowed() => DeviceInfoManager.IsIDFATrackingAllowed();
}

/// <summary>The player's computer. For servers it counts as the platform that the game was first made for.</summary>
public class DeviceInfoAndroid : DeviceInformation
{
    public static void Initialize() => DeviceInfoManager.Initialize(new DeviceInfoAndroid());
    public override string GetDeviceUniqueIdentifier() => Installation.Id;
    public override string GetBuildVersion() => Installation.Version;
}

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

    public static ref QNDebugConfigData? GetInstance() => ref Attached.Value<QNDebugConfigData?>();

    /// <summary>Reads the configuration. Only the first text counts.</summary>
    public static void ParseJsonData(string? json)
    {
        if (GetInstance() == null && QNJsonHelper.Deserialize<Dictionary<string, object?>>(json) is { } values)
            GetInstance() = new(values);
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
