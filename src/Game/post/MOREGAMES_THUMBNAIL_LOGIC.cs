namespace Clankdown.Game;

/// <summary>Which game the button shows: any, or the first that the player has not seen.</summary>
public enum MOREGAMES_THUMBNAIL_LOGIC
{
    RANDOM,
    STATIC,
}
