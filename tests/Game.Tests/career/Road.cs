using Clankdown.Bot;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>The way up, as long as the tables make it.</summary>
static class Road
{
    /// <summary>All ladders, each at its first fight.</summary>
    public static CareerPlace[] Ladders()
    {
        using App app = new(new HeadlessHost(), seed: 0);
        return [.. from works in Enumerable.Range(0, Career.WorksCount)
                   from ladder in Enumerable.Range(0, Career.AllWorks[works].m_iNoOfLadders)
                   select new CareerPlace(works, ladder)];
    }

    /// <summary>A fight of the career; -1 is the last ladder of the works, which is the foreman's, or the last fight of the ladder.</summary>
    public static CareerPlace At(int works, int ladder, int fight = 0)
    {
        if (ladder < 0)
            ladder += Career.AllWorks[works].m_iNoOfLadders;
        if (fight < 0)
            fight += new CareerPlace(works, ladder).LadderInfo.m_iNoOfFights;
        return new(works, ladder, fight);
    }

    /// <summary>Brings the player of the running game to a fight, with the strongest team that a player owns by then, and loads the arena, where it begins.</summary>
    public static void Fight(CareerPlace place)
    {
        SimulatedCareer.Begin();
        while (Career.Reached < place)
            SimulatedCareer.Win();
        Errands.Run(place.Works, hasLost: true);        // picks the strongest robots
        Career.Choose(place);
        Fights.Chosen = Career.FightAt(place);
        App.Current.Load($"{Fights.Chosen.Arena}");
    }
}
