using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Debug = Clankdown.Online.Debug;

namespace Clankdown.Compatibility;

/// <summary>Older operations on the player's machine.</summary>
public static class DeviceOperations
{
    const string Unknown = "null";

    extension(Debug)
    {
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
