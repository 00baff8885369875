namespace Clankdown.Game;

/// <summary>Facts about the machine and the build, from whoever knows the platform.</summary>
public static class DeviceInfoManager
{
    const int LongestId = 60;
    const string UsualLanguage = "English";

    sealed class Data
    {
        public DeviceInformation? Instance;
        public string Language = "";
    }

    /// <summary>The player's computer, unless somebody else was named.</summary>
    public static DeviceInformation GetInstance() => App.State<Data>().Instance ??= new DeviceInfoAndroid();

    public static void Initialize(DeviceInformation provider) => App.State<Data>().Instance = provider;

    public static bool isEditor => Util.IsEditor();

    /// <summary>In which the services are to answer: the English name of the player's language.</summary>
    public static ref string language => ref App.State<Data>().Language;

    /// <summary>The English name of the machine's language; English for one that the game does not speak.</summary>
    public static string SystemLanguage => Texts.LanguageOf(App.Current.Host.Locale.Split('-')[0]) ?? UsualLanguage;

    public static string GetLanguage() => string.IsNullOrEmpty(language) ? UsualLanguage : language;

    public static Plateform GetPlatform() => GetInstance().GetPlatform();

    /// <summary>Random, not the machine's; a long one loses its end.</summary>
    public static string GetDeviceUniqueIdentifier()
    {
        string id = GetInstance().GetDeviceUniqueIdentifier();
        return id.Length > LongestId ? id[..(LongestId - 1)] : id;
    }

    public static string GetVendorId() => GetInstance().GetVendorId();
    public static string GetAdvertiserId() => GetInstance().GetAdvertiserId();
    public static string GetDeviceOSVersion() => GetInstance().GetDeviceOSVersion();
    public static string GetDeviceModel() => GetInstance().GetDeviceModel();
    public static string GetDeviceMACId() => GetInstance().GetDeviceMACId();
    public static string GetDeviceMACIdSHA1() => GetInstance().GetDeviceMACIdSHA1();
    public static string GetDeviceODIN1() => GetInstance().GetDeviceODIN1();
    public static string GetDeviceManufacturer() => GetInstance().GetDeviceManufacturer();
    public static string GetBuildVersion() => GetInstance().GetBuildVersion();
    public static string GetBundleIdentifier() => GetInstance().GetBundleIdentifier();
    public static string GetApplicationName() => GetInstance().GetApplicationName();
    public static string GetDeviceCurrentCountry() => GetInstance().GetDeviceCurrentCountry();
    public static int GetDeviceAPILevel() => GetInstance().GetDeviceAPILevel();
    public static long GetMillsecondsSinceBoot() => GetInstance().GetMillsecondsSinceBoot();
    public static bool IsIDFATrackingAllowed() => GetInstance().IsIDFATrackingAllowed();
    public static string getCPU_ABI1() => GetInstance().GetCPU_ABI1();
    public static string getCPU_ABI2() => GetInstance().GetCPU_ABI2();
    public static long GetApplicationVersionCode() => AndroidUtil.GetApplicationVersionCode();
    public static int GetAPILevel() => AndroidUtil.GetAPILevel();
}
