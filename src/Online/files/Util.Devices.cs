namespace Clankdown.Game;

/// <content>The machine.</content>
public static partial class Util
{
    public static Plateform GetRuntimePlatform() => Plateform.Android;
    public static bool IsEditor() => false;
    public static string SetPlatform() => "Other-" + System.Runtime.InteropServices.RuntimeInformation.OSDescription;

    /// <summary>Always false: only one maker's telephones are ever refused.</summary>
    public static bool isDeviceUnsupported() => false;
    public static bool isLowEndDevice() => false;
}
