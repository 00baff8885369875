namespace Clankdown.Online;

/// <summary>How urgent an event was when events still had to travel.</summary>
public enum EventPriority
{
    HIGH,
    NORMAL,
}
