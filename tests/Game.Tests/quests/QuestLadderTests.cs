using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class QuestLadderTests
{
    const int MostTries = 20;

    /// <summary>The last fight of a ladder is won; the task belongs to the same works.</summary>
    [Theory]
    [InlineData("Win_Boss_Fight;Any;>=;3;>=;1;;;Win", 0, -1, true)]
    [InlineData("Win_Boss_Fight;Any;>=;3;>=;1;;;Win", 0, 0, false)]
    [InlineData("Replay:Ladder_1;Any;>;0;>=;1;;;Win", 0, 0, true)]
    [InlineData("Replay:Ladder_1;Any;>;0;>=;1;;;Win", 0, 1, false)]
    public void Some_tasks_are_met_on_certain_ladders_only(string objective, int tier, int ladder, bool isMet) =>
        Win(objective, () => new(tier, Road.At(tier, ladder).Ladder), isMet);

    [Theory]
    [InlineData("Knock_Down;Any;>=;1;>=;1;;synergy;Win", true)]
    [InlineData("Knock_Down;Any;>=;1;>=;1;;synergy;Win", false)]
    [InlineData("Knock_Down;Any;>=;1;=;0;;gold;Any", true)]
    [InlineData("Knock_Down;Any;>=;1;=;0;;gold;Any", false)]
    public void Some_tasks_are_met_by_certain_rivals_only(string objective, bool isMet)
    {
        LadderFight[] all = LadderFight.All();
        Win(objective, () => all.First(place => AreMeant(place) == isMet), isMet);

        bool AreMeant(LadderFight place)
        {
            ChosenFight.Now = Career.ChooseFight(Road.At(place.Tier, place.Ladder, -1));
            return objective.Contains("gold") ? ChosenFight.Now.Rivals.Any(rival => rival.RobotCardType == eRobotCardTypes.gold)
                : ChosenFight.Now.RivalsSynergy != ePassiveSkills.None;
        }
    }

    static void Win(string objective, Func<LadderFight> choose, bool isMet)
    {
        (Quest? quest, QuestSet? list, bool isWon) = (null, null, false);
        for (int seed = 0; seed < MostTries && !isWon; seed++)
            isWon = Duel.Fight(Begin, new FightBot(Skill.Expert, seed), seed, Look).IsWon;
        Assert.True(isWon);

        void Begin()
        {
            GameInitializer.Initialize();
            LadderFight place = choose();
            (quest, list) = OneTask.Open(objective, place.Tier);
            place.Start();
        }
        void Look()
        {
            if (TagTeamController.Instance_TagteamController?.State != GameState.GameWon)
                return;

            OneTask.LookAt(list!);
            Assert.Equal(isMet, quest!.IsWaitingForClaim);
        }
    }
}
