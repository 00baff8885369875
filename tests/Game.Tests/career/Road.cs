namespace Clankdown.Tests;

/// <summary>The way up, as long as the tables make it.</summary>
static class Road
{
    /// <summary>A fight of the career; -1 is the last ladder of the works, which is the foreman's, or the last fight of the ladder.</summary>
    public static CareerPlace At(int works, int ladder, int fight = 0)
    {
        if (ladder < 0)
            ladder += Career.AllWorks[works].m_iNoOfLadders;
        if (fight < 0)
            fight += new CareerPlace(works, ladder).LadderInfo.m_iNoOfFights;
        return new(works, ladder, fight);
    }
}
