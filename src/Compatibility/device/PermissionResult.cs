namespace Clankdown.Compatibility;

/// <summary>A player's answer to a request for permission.</summary>
public enum PermissionResult
{
    PERMISSION_REJECTED = -1,
    PERMISSION_GRANTED,
}
