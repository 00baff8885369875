namespace Clankdown.Online;

/// <summary>What a platform tells about itself. "null" stands for what it does not know.</summary>
public abstract class DeviceInformation
{
    protected const string Unknown = "null";

    public abstract string GetDeviceUniqueIdentifier();
    public virtual string GetBuildVersion() => Unknown;
    public virtual string GetAdvertiserId() => Unknown;
    public virtual Plateform GetPlatform() => Plateform.Android;
}
