namespace Clankdown.Tests;

/// <summary>Fights that nobody has to choose in the menu.</summary>
static class SampleFights
{
    /// <summary>The next of the career, the first of a challenge, the exhibition of today, or none of them.</summary>
    /// <param name="kind">The name of its type.</param>
    public static ChosenFight Make(string kind, bool isFromCareer = false) => kind switch
    {
        nameof(CareerFight) => Career.FightAt(Career.Playing),
        nameof(ChallengeFight) => Make(Categories.Instance.m_categories[0].challenges[0].m_fights[0]),
        nameof(ExhibitionFight) => new ExhibitionFight(Exhibit(), isFromCareer),
        _ => new PlainFight(),
    };

    public static ChallengeFight Make(CFight fight) => new(fight, Saved.Game.Team, Career.Reached.Works);

    /// <summary>An exhibition that is being fought.</summary>
    public static Exhibition Exhibit() => DailyExhibitionSystem.instance.currentExhibition =
        new(GameDate.Day, Exhibition.ExhibitionState.Intransit, eRobotCardName.khan, eRobotCardName.bubbles, 500, eArena.dojo);

    /// <summary>The same fight between others.</summary>
    public static ChosenFight Between(List<RobotCardInfo> players, List<RivalRobotCardInfo> rivals, ChosenFight fight)
    {
        ChosenFight same = fight switch
        {
            LessonFight lesson => Lesson(lesson.Place.Fight, players, rivals),
            CareerFight career => new CareerFight(career.Place, players, Career.Reached, Career.Handicap) { Rivals = rivals, Rules = fight.Rules },
            ChallengeFight challenge => new ChallengeFight(challenge.Info, players, Career.Reached.Works) { Rivals = rivals, Rules = fight.Rules },
            _ => new PlainFight { Players = players, Rivals = rivals, Rules = fight.Rules },
        };
        same.Buffs = fight.Buffs;
        return same;
    }

    /// <summary>The same fight as one of the tutorial.</summary>
    public static LessonFight AsLesson(this ChosenFight fight, bool isFirst = true) => Lesson(isFirst ? 0 : 1, fight.Players, fight.Rivals);

    /// <param name="number">0 or 1.</param>
    public static LessonFight Lesson(int number, IEnumerable<RobotCardInfo> players, List<RivalRobotCardInfo> rivals) =>
        new(new(0, 0, number), players, Career.Reached) { Rivals = rivals };
}

/// <summary>A fight that costs and pays nothing.</summary>
sealed class PlainFight : ChosenFight
{
    public PlainFight() => Players = [.. Saved.Game.Team];
}
