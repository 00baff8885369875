using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Clankdown.Game.PopUpController;
using Debug = Clankdown.Online.Debug;

namespace Clankdown.Compatibility;

/// <summary>Older names for the player's machine. "null" stands for what it does not know.</summary>
public static class DeviceNames
{
    extension(Debug)
    {
        public static bool IsEditor => false;
        public static void LogError(Exception exception, [CallerMemberName] string method = "", [CallerFilePath] string file = "") => Debug.LogError(exception.Message, method, file);
        public static void LogError(string? message, [CallerMemberName] string method = "", [CallerFilePath] string file = "") => Debug.Log($"Error:{message}", method, file);

        /// <summary>Placeholders without an argument stay empty.</summary>
        [MethodImpl(MethodImplOptions.NoInlining)]
        public static void LogFormat(string format, params object?[] arguments) => Print(new StackFrame(1), format, arguments is [] ? [""] : arguments);

        [MethodImpl(MethodImplOptions.NoInlining)]
        public static void LogImportant(string format, params object?[] arguments) => Print(new StackFrame(1), format, arguments);
    }

    static void Print(StackFrame caller, string format, object?[] arguments)
    {
        if (!Debug.DebugLogEnabled)
            return;

        try
        {
            Debug.Print(Debug.Head(caller.GetMethod()?.DeclaringType?.Name, caller.GetMethod()?.Name) + string.Format(format, arguments));
        }
        catch (FormatException e)
        {
            Debug.Print($"{Debug.prefix}->Exception->{e.Message}");
        }
    }

    extension(DeviceInfoManager)
    {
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

    extension(DeviceInformation it)
    {
        public string GetVendorId() => it.GetDeviceUniqueIdentifier();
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

    extension(QNEngineManager) { public static string GetExternalQNPluginsDataFolder() => QNEngineManager.GetStoragePathForPluginData() + "/Velmora"; }
}

/// <summary>Older names for a telephone.</summary>
public static class AndroidNames
{
    extension(AndroidUtil)
    {
        public static string? ReadFileDataFromAndroidAssetFolder(string path) => AndroidUtil.IsFileExistInAssetFolder(path) ? Content.Load<string>(path) : null;
        public static string? GetMetaDataValue(string key) => null;
        public static int GetAPILevel() => -1;
        public static long GetApplicationVersionCode() => -1;
        public static string GetAndoridOSVersion() => "-1";
        public static string GetBrandName() => "Unknown";
        public static string GetDeviceManufacturer() => "Unknown";

        /// <summary>The game's own pop-up; its cross stands for the neutral button. Only the last caller hears what the player has pressed.</summary>
        public static void ShowNativeDialog(string message, string positiveText, string negativeText, string neutralText, Action<DialogButton>? callback)
        {
            Answered = callback;
            PopUpController.Instance.ShowMsgPopUp(new(Title: null, message)
            {
                Buttons = negativeText == "" ? [positiveText] : [positiveText, negativeText],
                CanClose = neutralText != "",
                Answer = (pressed, _) => Answered?.Invoke(pressed == ButtonType.RIGHT ? DialogButton.NEGATIVE : pressed == ButtonType.CLOSE ? DialogButton.NEUTRAL : DialogButton.POSITIVE),
            });
        }

        public static void InvokeNativeDialogCallback(DialogButton button) => Answered?.Invoke(button);
        public static DialogButton ParseStringToDialogButton(string name) => Enum.TryParse(name, ignoreCase: true, out DialogButton button) ? button : DialogButton.NONE;

        public static void ShowToast(string message, ToastDuration duration = ToastDuration.LENGTH_SHORT) =>
            DropDownNotificationConroller.Instance.Play(message, 1, duration == ToastDuration.LENGTH_LONG ? 4 : 2, bHigherPriority: false);
    }

    static ref Action<DialogButton>? Answered => ref Attached.Value<Action<DialogButton>?>();
}
