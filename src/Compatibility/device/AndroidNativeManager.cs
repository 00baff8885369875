namespace Clankdown.Compatibility;

/// <summary>The way to a telephone's own side. On a computer nobody is there: a call does nothing, and a question gets the empty answer of its kind.</summary>
public class AndroidNativeManager
{
    static AndroidNativeManager Bridge => Single<AndroidNativeManager>.It ??= new();

    public static void SetInstance(AndroidNativeManager bridge) => Single<AndroidNativeManager>.It = bridge;

    public static void CallStatic(string type, string method, params object?[] arguments) => Bridge.CallStaticMethod(type, method, arguments);
    public static T? CallStatic<T>(string type, string method, params object?[] arguments) => Bridge.CallStaticMethod<T>(type, method, arguments);

    public static void NativeLog(string message) => Debug.Log($"QNPlugins_Native->>{message}", LogLevel.Info);

    /// <summary>There is one log, and the build decides about it.</summary>
    public static void SetNativeLogs(bool isOn) { }

    public static string GetAppDataDir() => QNEngineManager.GetStoragePathForPluginData();
    public static string GetExternalStoragePath() => Util.GetExternalStoragePath();
    public static bool IsAppInPinnedMode() => false;

    public virtual void CallStaticMethod(string type, string method, params object?[] arguments) { }
    public virtual T? CallStaticMethod<T>(string type, string method, params object?[] arguments) => default;
    public virtual void CallMethod(string type, string method, params object?[] arguments) { }
    public virtual T? CallMethod<T>(string type, string method, params object?[] arguments) => default;
}
