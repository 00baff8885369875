namespace Clankdown.Game;

/// <summary>How other games are advertised. By default, the button shows a random game, and the page never opens by itself.</summary>
public sealed class QNMoreGameConfig
{
    public MOREGAMES_THUMBNAIL_LOGIC m_ThumbnailLogic;

    /// <summary>The page opens by itself at every nth launch; 0 for never.</summary>
    public int m_MoreGameOnLaunchSessionCnt;

    public string AssetPath = "";
}
