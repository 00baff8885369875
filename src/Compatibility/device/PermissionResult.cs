namespace Clankdown.Compatibility;

/// <summary>What a player says to a question for a permission.</summary>
public enum PermissionResult
{
    PERMISSION_REJECTED = -1,
    PERMISSION_GRANTED,
}
