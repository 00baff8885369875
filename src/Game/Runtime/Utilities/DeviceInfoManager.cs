namespace Clankdown.Game;

/// <summary>Facts about the machine and the build, from whoever knows the platform.</summary>
public static class DeviceInfoManager
{
    const int LongestId = 60;
    const string Unknown = "null";
    const string UsualLanguage = "English";

    sealed class Data
    {
        public DeviceInformation? Instance;
        public string Language = "";
    }

    public static DeviceInformation? GetInstance() => App.State<Data>().Instance;

    public static void Initialize(DeviceInformation provider) => App.State<Data>().Instance = provider;

    public static bool isEditor => false;

    /// <summary>In which the services are to answer: the English name of the player's language.</summary>
    public static ref string language => ref App.State<Data>().Language;

    /// <summary>The English name of the machine's language; English for one that the game does not speak.</summary>
    public static string SystemLanguage => App.Current.Host.Locale.Split('-')[0] switch
    {
        "es" => "Spanish",
        "it" => "Italian",
        "fr" => "French",
        "de" => "German",
        "zh" => "Chinese",
        "ko" => "Korean",
        "ja" => "Japanese",
        "ru" => "Russian",
        "pt" => "Portuguese",
        _ => UsualLanguage,
    };

    public static string GetLanguage() => string.IsNullOrEmpty(language) ? UsualLanguage : language;

    public static Plateform GetPlatform() => GetInstance()?.GetPlatform() ?? Plateform.None;

    /// <summary>Random, not the machine's; a long one loses its end. Null before there is a provider.</summary>
    public static string? GetDeviceUniqueIdentifier() =>
        GetInstance()?.GetDeviceUniqueIdentifier() is not { } id ? null : id.Length > LongestId ? id[..(LongestId - 1)] : id;

    public static string GetVendorId() => GetInstance()?.GetVendorId() ?? Util.GetEngineDeviceID();
    public static string GetAdvertiserId() => GetInstance()?.GetAdvertiserId() ?? Unknown;
    public static string GetDeviceOSVersion() => GetInstance()?.GetDeviceOSVersion() ?? "1.0.0";
    public static string GetDeviceModel() => GetInstance()?.GetDeviceModel() ?? Unknown;
    public static string GetDeviceMACId() => GetInstance()?.GetDeviceMACId() ?? Unknown;
    public static string GetDeviceMACIdSHA1() => GetInstance()?.GetDeviceMACIdSHA1() ?? Unknown;
    public static string GetDeviceODIN1() => GetInstance()?.GetDeviceODIN1() ?? Unknown;
    public static string GetDeviceManufacturer() => GetInstance()?.GetDeviceManufacturer() ?? Unknown;
    public static string GetBuildVersion() => GetInstance()?.GetBuildVersion() ?? Unknown;
    public static string GetBundleIdentifier() => GetInstance()?.GetBundleIdentifier() ?? Unknown;
    public static string GetApplicationName() => GetInstance()?.GetApplicationName() ?? Unknown;
    public static string GetDeviceCurrentCountry() => GetInstance()?.GetDeviceCurrentCountry() ?? Unknown;
    public static int GetDeviceAPILevel() => GetInstance()?.GetDeviceAPILevel() ?? 0;
    public static long GetMillsecondsSinceBoot() => GetInstance()?.GetMillsecondsSinceBoot() ?? 0;
    public static bool IsIDFATrackingAllowed() => GetInstance()?.IsIDFATrackingAllowed() ?? false;
    public static string getCPU_ABI1() => GetInstance()!.GetCPU_ABI1();
    public static string getCPU_ABI2() => GetInstance()!.GetCPU_ABI2();
    public static long GetApplicationVersionCode() => AndroidUtil.GetApplicationVersionCode();
    public static int GetAPILevel() => AndroidUtil.GetAPILevel();
}
