using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>
/// Fights of the career, with the strongest team that a player owns by then. The player has won all fights before, so dynamic difficulty makes the rivals as tough as it can.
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
    public static void Begin(CareerPlace place)
    {
        using IDisposable one = Prefs.Together();
        new SimulatedCareer().GoOnUntil(() => Career.Reached >= place);
        Errands.Run(place.Works, hasLost: true);        // picks the strongest robots
        Career.Playing = place;
        Fights.Chosen = Career.FightAt(place);
        Fights.Chosen!.TakeBuffs([eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        App.Current.Load($"{Fights.Chosen!.Arena}");
    }
}
