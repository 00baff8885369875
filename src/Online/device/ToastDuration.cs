namespace Clankdown.Online;

/// <summary>How long a short message stays.</summary>
public enum ToastDuration
{
    LENGTH_SHORT,
    LENGTH_LONG,
}
