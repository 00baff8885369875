using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class QuestLadderTests
{
    const int MostTries = 20;

    /// <summary>The last fight of a ladder is won; the task belongs to the same works.</summary>
    [Theory]
    [InlineData("Win_Boss_Fight,,3,1", 0, -1, true)]
    [InlineData("Win_Boss_Fight,,3,1", 0, 0, false)]
    public void Foremen_are_met_on_the_last_ladder_only(string task, int tier, int ladder, bool isMet) =>
        Win(task, () => Road.At(tier, ladder, -1), isMet);

    [Theory]
    [InlineData("Knock_Down,,1,1,,synergy", true)]
    [InlineData("Knock_Down,,1,1,,synergy", false)]
    [InlineData("Knock_Down,,1,,,gold", true)]
    [InlineData("Knock_Down,,1,,,gold", false)]
    public void Some_tasks_are_met_by_certain_rivals_only(string task, bool isMet)
    {
        CareerPlace[] ladders = Road.Ladders();
        Win(task, () => ladders.Select(ladder => Road.At(ladder.Works, ladder.Ladder, -1)).First(last => AreMeant(last.FightInfo.Rivals) == isMet), isMet);

        bool AreMeant(List<RivalRobotCardInfo> rivals) => task.Contains("gold") ? rivals.Exists(rival => rival.RobotCardType == eRobotCardTypes.gold)
            : rivals.Synergy != ePassiveSkills.None;
    }

    static void Win(string task, Func<CareerPlace> choose, bool isMet)
    {
        (Quest? quest, QuestSet? list, bool isWon) = (null, null, false);
        for (int seed = 0; seed < MostTries && !isWon; seed++)
            isWon = Duel.Fight(Begin, new FightBot(Skill.Expert, seed), seed, Look).IsWon;
        Assert.True(isWon);

        void Begin()
        {
            CareerPlace place = choose();
            Road.Fight(place);
            (quest, list) = OneTask.Open(task, place.Works);
        }
        void Look()
        {
            if (Fights.Running is not { IsOver: true, Report.IsWon: true })
                return;

            OneTask.LookAt(list!);
            Assert.Equal(isMet, quest!.IsWaitingForClaim);
        }
    }
}
