/*
 * Translates between the record of the last fight and a single status value. Reading derives the
 * status from how the fight ended, its place and what was chosen. Writing goes the other way: it
 * picks a fight that fits the status, stores it as the chosen one and then calls CurrentFight.End.
 */
namespace Clankdown.Compatibility;

/// <summary>How the last fight ended, mixed with what it was and what it completed.</summary>
public enum eFightEndStatus
{
    NONE, FIGHT_LOSE, FIGHT_COMPLETED, LADDER_COMPLETED, TIER_COMPLETED, GAME_COMPLETED, FIGHT_QUIT, CHALLENGE_FIGHT_OVER,
}

static class FightEndStatus
{
    public static eFightEndStatus Now
    {
        // The order of the arms matters: a fight that was left gives FIGHT_QUIT even without a
        // place, and one with no place that is not an ExhibitionFight gives CHALLENGE_FIGHT_OVER,
        // won or lost.
        get => Last.End switch
        {
            FightEnd.None => eFightEndStatus.NONE,
            FightEnd.Left => eFightEndStatus.FIGHT_QUIT,
            _ when Last.Place == null && Last.Chosen is not ExhibitionFight => eFightEndStatus.CHALLENGE_FIGHT_OVER,
            FightEnd.Won => Last.WonPlace switch
            {
                { EndsWorks: true } => eFightEndStatus.TIER_COMPLETED,
                { EndsLadder: true } => eFightEndStatus.LADDER_COMPLETED,
                _ => eFightEndStatus.FIGHT_COMPLETED,
            },
            _ => eFightEndStatus.FIGHT_LOSE,
        };
        set
        {
            CareerPlace place = Last.Place ?? default;
            if (value is eFightEndStatus.TIER_COMPLETED or eFightEndStatus.GAME_COMPLETED)
                place = place with { Ladder = place.WorksInfo.m_iNoOfLadders - 1 };
            // Must follow the change of ladder, as LadderInfo is read from the changed place. If
            // that ladder has 3 fights, Fight becomes 2.
            if (value is eFightEndStatus.LADDER_COMPLETED or eFightEndStatus.TIER_COMPLETED or eFightEndStatus.GAME_COMPLETED)
                place = place with { Fight = place.LadderInfo.m_iNoOfFights - 1 };
            (FightEnd end, Last.Chosen) = value switch
            {
                eFightEndStatus.NONE => (FightEnd.None, Last.Chosen),
                eFightEndStatus.FIGHT_QUIT => (FightEnd.Left, Last.Chosen),
                eFightEndStatus.FIGHT_LOSE => (FightEnd.Lost, Career.FightAt(place)),
                eFightEndStatus.CHALLENGE_FIGHT_OVER => (FightEnd.Lost, CurrentFight.Next(eGameModes.CHALLENGES)),
                _ => (FightEnd.Won, Career.FightAt(place)),
            };
            CurrentFight.End(end);
        }
    }

    static FightAnalysisData Last => CurrentFight.Record;
}
