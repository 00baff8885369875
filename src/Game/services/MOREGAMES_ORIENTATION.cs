namespace Clankdown.Game;

public enum MOREGAMES_ORIENTATION
{
    LANDSCAPE,
    POTRIATE,
}
