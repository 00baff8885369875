namespace Clankdown.Compatibility;

/// <summary>Information about the machine and the build.</summary>
public static class DeviceInfoManager
{
    const int LongestId = 60;
    const string UsualLanguage = "English";

    sealed class Data
    {
        public DeviceInformation? Instance;
        public string Language = "";
    }

    /// <summary>The player's computer, unless another source was set.</summary>
    public static DeviceInformation GetInstance() => App.State<Data>().Instance ??= new DeviceInfoAndroid();

    public static void Initialize(DeviceInformation provider) => App.State<Data>().Instance = provider;

    /// <summary>The English name of the player's language, in which the services should answer.</summary>
    public static ref string language => ref App.State<Data>().Language;

    public static string SystemLanguage => Installation.Language;

    public static string GetLanguage() => string.IsNullOrEmpty(language) ? UsualLanguage : language;

    public static Plateform GetPlatform() => GetInstance().GetPlatform();

    /// <summary>A random id; a long one is cut off.</summary>
    public static string GetDeviceUniqueIdentifier()
    {
        string id = GetInstance().GetDeviceUniqueIdentifier();
        return id.Length > LongestId ? id[..(LongestId - 1)] : id;
    }

    public static string GetBuildVersion() => GetInstance().GetBuildVersion();
}
