namespace Clankdown.Game;

/// <summary>Frames on the wall of fame of older games.</summary>
public enum eHallofFame
{
    HallofFrame1,
    HallofFrame2,
    HallofFrame3,
    HallofFrame4,
    HallofFrame5,
    HallofFrame6,
}
