namespace Clankdown.Compatibility;

/// <summary>An older name of the player's computer.</summary>
public sealed class DeviceInfo : DeviceInfoAndroid;
