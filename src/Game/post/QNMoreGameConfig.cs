namespace Clankdown.Game;

/// <summary>How other games are shown. Without a file: any of them on the button, and never by itself.</summary>
public sealed class QNMoreGameConfig
{
    public MOREGAMES_THUMBNAIL_LOGIC m_ThumbnailLogic;

    /// <summary>The page opens by itself once in this many launches; 0: never.</summary>
    public int m_MoreGameOnLaunchSessionCnt;

    public string AssetPath = "";
}
