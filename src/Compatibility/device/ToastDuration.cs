namespace Clankdown.Compatibility;

/// <summary>How long a short message (a toast) stays.</summary>
public enum ToastDuration
{
    LENGTH_SHORT,
    LENGTH_LONG,
}
