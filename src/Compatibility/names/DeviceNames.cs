using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Debug = Clankdown.Online.Debug;

namespace Clankdown.Compatibility;

/// <summary>Older names for the player's machine.</summary>
public static class DeviceNames
{
    const int NoNumber = -1;
    const string Unknown = "null";

    extension(Debug)
    {
        /// <summary>A player's machine is never the workshop: nothing can switch the log there.</summary>
        public static bool IsEditor => false;
        public static void LogError(Exception exception, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
            Debug.LogError(exception.Message, method, file);
        public static void LogError(string? message, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
            Debug.Log($"Error:{message}", method, file);

        /// <summary>Placeholders without an argument stay empty.</summary>
        [MethodImpl(MethodImplOptions.NoInlining)]
        public static void LogFormat(string format, params object?[] arguments)
        {
            if (Debug.DebugLogEnabled)
                Debug.Print(ParseLogMessage(new StackFrame(1), format, arguments is [] ? [""] : arguments));
        }

        [MethodImpl(MethodImplOptions.NoInlining)]
        public static void LogImportant(string format, params object?[] arguments)
        {
            if (Debug.DebugLogEnabled)
                Debug.Print(ParseLogMessage(new StackFrame(1), format, arguments));
        }
    }

    extension(DeviceInfoManager)
    {
        /// <summary>There is none; the text stands for what is unknown.</summary>
        public static string GetAdvertiserId() => "null";
        public static bool isEditor => Util.IsEditor();
        public static string GetVendorId() => DeviceInfoManager.GetInstance().GetVendorId();
        public static string GetDeviceOSVersion() => DeviceInfoManager.GetInstance().GetDeviceOSVersion();
        public static string GetDeviceModel() => DeviceInfoManager.GetInstance().GetDeviceModel();
        public static string GetDeviceMACId() => DeviceInfoManager.GetInstance().GetDeviceMACId();
        public static string GetDeviceMACIdSHA1() => DeviceInfoManager.GetInstance().GetDeviceMACIdSHA1();
        public static string GetDeviceODIN1() => DeviceInfoManager.GetInstance().GetDeviceODIN1();
        public static string GetDeviceManufacturer() => DeviceInfoManager.GetInstance().GetDeviceManufacturer();
        public static string GetBundleIdentifier() => DeviceInfoManager.GetInstance().GetBundleIdentifier();
        public static string GetApplicationName() => DeviceInfoManager.GetInstance().GetApplicationName();
        public static string GetDeviceCurrentCountry() => DeviceInfoManager.GetInstance().GetDeviceCurrentCountry();
        public static int GetDeviceAPILevel() => DeviceInfoManager.GetInstance().GetDeviceAPILevel();
        public static long GetMillsecondsSinceBoot() => DeviceInfoManager.GetInstance().GetMillsecondsSinceBoot();
        public static bool IsIDFATrackingAllowed() => DeviceInfoManager.GetInstance().IsIDFATrackingAllowed();
        public static string getCPU_ABI1() => DeviceInfoManager.GetInstance().GetCPU_ABI1();
        public static string getCPU_ABI2() => DeviceInfoManager.GetInstance().GetCPU_ABI2();
        public static long GetApplicationVersionCode() => AndroidUtil.GetApplicationVersionCode();
        public static int GetAPILevel() => AndroidUtil.GetAPILevel();
    }

    /// <summary>What a platform could tell about itself. "null" stands for what it does not know.</summary>
    extension(DeviceInformation it)
    {
        public string GetVendorId() => it.GetDeviceUniqueIdentifier();
        public string GetDeviceOSVersion() => Unknown;
        public string GetDeviceModel() => Unknown;
        public string GetDeviceMACId() => Unknown;
        public string GetDeviceMACIdSHA1() => Unknown;
        public string GetDeviceODIN1() => Unknown;
        public string GetDeviceManufacturer() => it is DeviceInfoEngineEditor ? "Engine Editor" : Unknown;
        public string GetBundleIdentifier() => "Clankdown.Game";
        public string GetApplicationName() => ProjectManager.GetInstance()?.gameName ?? Unknown;
        public string GetDeviceCurrentCountry() => Unknown;
        public int GetDeviceAPILevel() => it is DeviceInfoEngineEditor ? 8 : 0;
        public string GetCPU_ABI1() => RuntimeInformation.ProcessArchitecture.ToString();
        public string GetCPU_ABI2() => "";
        public long GetMillsecondsSinceBoot() => (long)Clock.Wall.GetElapsedTime(0).TotalMilliseconds;
        public bool IsIDFATrackingAllowed() => false;
    }

    /// <summary>A player's machine has no other storage.</summary>
    extension(QNEngineManager) { public static string GetExternalQNPluginsDataFolder() => QNEngineManager.GetStoragePathForPluginData() + "/Velmora"; }

    static string ParseLogMessage(StackFrame caller, string format, object?[] arguments)
    {
        try
        {
            var method = caller.GetMethod();
            return Debug.Head(method?.DeclaringType?.Name, method?.Name) + string.Format(format, arguments);
        }
        catch (FormatException e)
        {
            return $"{Debug.prefix}->Exception->{e.Message}";
        }
    }
}
