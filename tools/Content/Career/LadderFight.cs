using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>
/// Fights of the career, with the strongest team that a player owns by then.
/// </summary>
static class LadderFight
{
    /// <summary>All ladders, each at its first fight.</summary>
    public static CareerPlace[] Ladders()
    {
        using App app = new(new HeadlessHost(), seed: 0);
        return [.. from works in Enumerable.Range(0, Career.WorksCount)
                   from ladder in Enumerable.Range(0, Career.AllWorks[works].m_iNoOfLadders)
                   select new CareerPlace(works, ladder)];
    }

    /// <summary>Brings the player of the running game to a fight, and loads the arena, where it begins.</summary>
    /// <param name="handicap">How much stronger than in fights.csv the rivals are, in per cent.</param>
    public static void Begin(CareerPlace place, int handicap = 0)
    {
        using IDisposable one = Prefs.Together();
        new SimulatedCareer().GoOnUntil(() => Career.Reached >= place);
        Errands.Run(place.Works, hasLost: true);        // picks the strongest robots
        Career.Handicap = handicap;
        Career.Choose(place);
        Fights.Chosen = Career.FightAt(place);
        Fights.Chosen!.TakeBuffs([eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        App.Current.Load($"{Fights.Chosen!.Arena}");
    }
}
