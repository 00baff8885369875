namespace Clankdown.Compatibility;

/// <summary>The same game for another shop.</summary>
public sealed class DeviceInfoAmazon : DeviceInfoAndroid
{
    public static new void Initialize() => DeviceInfoManager.Initialize(new DeviceInfoAmazon());

    public override Plateform GetPlatform() => Plateform.Amazon;
}
