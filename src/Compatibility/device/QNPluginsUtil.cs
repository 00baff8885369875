namespace Clankdown.Compatibility;

/// <summary>Questions that only another maker's telephones have to ask.</summary>
public static class QNPluginsUtil
{
    public static void ShowIDFAPermissionPopup() { }
}
