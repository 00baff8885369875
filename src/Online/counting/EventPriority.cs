namespace Clankdown.Online;

/// <summary>How urgent an event was, from the time when events were sent somewhere.</summary>
public enum EventPriority
{
    HIGH,
    NORMAL,
}
