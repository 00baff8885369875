namespace Clankdown.Compatibility;

/// <summary>A machine in the workshop: all of them are one and the same to the services.</summary>
public sealed class DeviceInfoEngineEditor : DeviceInformation
{
    const string Id = "7B0C5E2A-41D9-4F6E-9A83-C1D25E60F47B";

    public static void Initialize() => DeviceInfoManager.Initialize(new DeviceInfoEngineEditor());

    public static string GetEngineDeviceID() => Id;

    public override string GetDeviceUniqueIdentifier() => Id;
}
