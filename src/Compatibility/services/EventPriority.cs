namespace Clankdown.Compatibility;

/// <summary>The priority of an analytics event. It has no effect, because events are not sent anywhere.</summary>
public enum EventPriority
{
    HIGH,
    NORMAL,
}
