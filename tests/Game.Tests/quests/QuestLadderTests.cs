using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class QuestLadderTests
{
    const int MostTries = 20;

    /// <summary>The last fight of a ladder is won; the task belongs to the same works.</summary>
    [Theory]
    [InlineData("Win_Boss_Fight;Any;>=;3;>=;1;;;Win", 0, 2, true)]
    [InlineData("Win_Boss_Fight;Any;>=;3;>=;1;;;Win", 0, 0, false)]
    [InlineData("Replay:Ladder_1;Any;>;0;>=;1;;;Win", 0, 0, true)]
    [InlineData("Replay:Ladder_1;Any;>;0;>=;1;;;Win", 0, 1, false)]
    [InlineData("Knock_Down;Any;>=;1;>=;1;;synergy;Win", 0, 2, true)]
    [InlineData("Knock_Down;Any;>=;1;>=;1;;synergy;Win", 0, 0, false)]
    [InlineData("Knock_Down;Any;>=;1;=;0;;gold;Any", 4, 0, true)]
    [InlineData("Knock_Down;Any;>=;1;=;0;;gold;Any", 2, 0, false)]
    public void Some_tasks_are_met_by_certain_rivals_only(string objective, int tier, int ladder, bool isMet)
    {
        (Quest? quest, QuestSet? list, bool isWon) = (null, null, false);
        for (int seed = 0; seed < MostTries && !isWon; seed++)
            isWon = Duel.Fight(Begin, new FightBot(Skill.Expert, seed), seed, Look).IsWon;
        Assert.True(isWon);

        void Begin()
        {
            GameInitializer.Initialize();
            (quest, list) = OneTask.Open(objective, tier);
            new LadderFight(tier, ladder).Start();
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
