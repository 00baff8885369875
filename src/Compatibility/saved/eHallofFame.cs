namespace Clankdown.Compatibility;

public enum eHallofFame
{
    HallofFrame1, HallofFrame2, HallofFrame3, HallofFrame4, HallofFrame5, HallofFrame6,
}
