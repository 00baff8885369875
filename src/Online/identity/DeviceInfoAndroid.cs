namespace Clankdown.Online;

/// <summary>The player's computer. For the services it counts as the platform that the game was first made for.</summary>
public class DeviceInfoAndroid : DeviceInformation
{
    const string IdKey = "device_id";

    public static void Initialize() => DeviceInfoManager.Initialize(new DeviceInfoAndroid());

    /// <summary>A random id from the first launch: it says nothing about the machine or its owner.</summary>
    public override string GetDeviceUniqueIdentifier()
    {
        if (QNPlayerPref.GetString(IdKey) is { Length: > 0 } known)
            return known;

        string id = Guid.NewGuid().ToString();
        QNPlayerPref.SetString(IdKey, id);
        return id;
    }

    public override string GetBuildVersion() => typeof(DeviceInfoAndroid).Assembly.GetName().Version!.ToString(3);
}
