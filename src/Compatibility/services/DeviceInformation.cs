namespace Clankdown.Compatibility;

/// <summary>Information about a platform. The text "null" stands for what is unknown.</summary>
public abstract class DeviceInformation
{
    protected const string Unknown = "null";

    public abstract string GetDeviceUniqueIdentifier();
    public virtual string GetBuildVersion() => Unknown;
    public virtual Plateform GetPlatform() => Plateform.Android;
}
