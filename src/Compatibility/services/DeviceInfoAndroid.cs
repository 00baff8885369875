namespace Clankdown.Compatibility;

/// <summary>The player's computer. For the services it counts as the platform that the game was first made for.</summary>
public class DeviceInfoAndroid : DeviceInformation
{
    public static void Initialize() => DeviceInfoManager.Initialize(new DeviceInfoAndroid());

    public override string GetDeviceUniqueIdentifier() => Installation.Id;

    public override string GetBuildVersion() => Installation.Version;
}
