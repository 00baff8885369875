using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>Whether players can do what the tasks that ship ask for: here nobody but the fight itself tells of a deed.</summary>
public sealed class DeedsOfTasksTests
{
    const int MostFights = 12;

    [Fact]
    public void Everything_that_tasks_ask_for_in_the_ring_happens_in_real_fights()
    {
        string[]? open = null;
        for (int seed = 0; seed < MostFights && open is not []; seed++)
        {
            (QuestSet? list, int works) = (null, seed % 9);
            Duel.Fight(Begin, new FightBot(seed % 2 == 0 ? Skill.Practised : Skill.Master, seed), seed, Look);

            void Begin()
            {
                GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
                open ??= [.. KindsOfDeeds()];
                list = OneTask.Open(open, works);
                new LadderFight(works, GameProgressionController.Instance.TierInfo[works] - 1).Start();
            }
            void Look()
            {
                if (GameStateMachine.State is GameState.GameWon or GameState.GameLose)
                    open = [.. list!.QuestList.Where(task => !task.IsWaitingForClaim).Select(task => task.targetStr)];
            }
        }
        Assert.Empty(open!);
    }

    /// <summary>Each deed with each kind of blow, once: how often and by whom it has to be done is for the other tests.</summary>
    static IEnumerable<string> KindsOfDeeds() =>
        Enumerable.Range(0, GameProgressionController.Instance.TierInfo.Length)
            .SelectMany(works => QuestSystem.Instance.GetQuestSection(works)!.questSetList).SelectMany(set => set.QuestList)
            .Select(task => task.targetStr.Split(';')).Where(task => task.Length > 3)
            .Select(task => $"{task[0]};{task[1]};>=;1;{task[4]};{Math.Min(1, int.Parse(task[5]))};;;Any").Distinct();
}
