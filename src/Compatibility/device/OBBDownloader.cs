namespace Clankdown.Compatibility;

/// <summary>Shops that sell a game in two halves need the second one fetched. This game comes whole.</summary>
public static class OBBDownloader
{
    public static bool StartOBBDownload() => false;
    public static bool IsOBBFileNotExist() => false;
}
