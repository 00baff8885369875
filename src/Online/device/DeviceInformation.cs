namespace Clankdown.Online;

/// <summary>What a platform tells about itself. "null" stands for what it does not know.</summary>
public abstract class DeviceInformation
{
    protected const string Unknown = "null";

    public abstract string GetDeviceUniqueIdentifier();
    public virtual string GetVendorId() => Unknown;
    public virtual string GetDeviceOSVersion() => Unknown;
    public virtual string GetDeviceModel() => Unknown;
    public virtual string GetDeviceMACId() => Unknown;
    public virtual string GetDeviceMACIdSHA1() => Unknown;
    public virtual string GetDeviceODIN1() => Unknown;
    public virtual string GetDeviceManufacturer() => Unknown;
    public virtual string GetBuildVersion() => Unknown;
    public virtual string GetAdvertiserId() => Unknown;
    public virtual string GetBundleIdentifier() => Unknown;
    public virtual string GetApplicationName() => Unknown;
    public virtual string GetDeviceCurrentCountry() => Unknown;
    public virtual int GetDeviceAPILevel() => 0;
    public virtual string GetCPU_ABI1() => "";
    public virtual string GetCPU_ABI2() => "";
    public virtual long GetMillsecondsSinceBoot() => (long)Clock.Wall.GetElapsedTime(0).TotalMilliseconds;
    public virtual bool IsIDFATrackingAllowed() => false;
    public virtual Plateform GetPlatform() => Plateform.Android;
}
