using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>Whether players can do what the tasks that ship ask for: here nobody but the fight itself tells of a deed.</summary>
public sealed class DeedsOfTasksTests : FightTest
{
    const float Reach = 1.9f;      // metres at which every blow lands

    /// <summary>The words for blows that tasks use, and one that each of them means.</summary>
    static readonly Dictionary<string, string> Blows = new()
    {
        ["Any"] = "HP3",
        ["LP"] = "LP1",
        ["HP"] = "HP1",
        ["LP_Combo"] = "LP4",
        ["HP_Combo"] = "HP3",
        ["LP_HP_Combo"] = "LP4",
        ["SP"] = "SP1",
        ["SP_1"] = "SP1",
        ["SP_2"] = "SP2",
        ["SP_3"] = "SP3",
    };

    public static TheoryData<string> Words => [.. Blows.Keys];

    /// <summary>The last fight of the first works, in which everything happens once.</summary>
    [Theory, MemberData(nameof(Words))]
    public void Everything_that_tasks_ask_for_happens_in_a_real_fight(string word)
    {
        GameInitializer.Initialize();
        Career.Playing = Career.Reached = Road.At(0, -1, -1);
        QuestSystem.Instance.TurnTo(0);
        Fights.Chosen = Career.FightAt(Career.Playing);
        ILookup<string, QuestTerms> deeds = DeedsByBlow();
        Assert.Subset(Blows.Keys.ToHashSet(), deeds.Select(group => group.Key).ToHashSet());
        if (!deeds.Contains(word))
            return;

        QuestSet list = OneTask.Open(deeds[word]);

        Fight("bubbles kawaii", "bubbles kawaii");
        Teams.m_autoAlignManager.m_alignTimer = 2;
        string blow = Blows[word];
        Do($"!{blow}");
        Do("UpperBlock", "!LP1");
        Do("!SP1");
        Do("SP1");
        Do("SP2");
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Do("weak", $"!{blow}");
        Do("!weak", blow);
        Do("!weak", blow);
        Until(() => Teams.IsOver);

        OneTask.LookAt(list);
        Assert.Empty(list.QuestList.Where(task => !task.IsWaitingForClaim).Select(task => task.Terms));
    }

    /// <summary>Answers each quick-time event as fast as anybody can.</summary>
    protected override void Watch()
    {
        if (Teams.QuickTime.IsActive)
            Teams.Input.AddInputToBuffer(Teams.QuickTime.CurrentCode);
    }

    void Do(params ReadOnlySpan<string> orders)
    {
        Until(() => Teams.State == GameState.Fight_With_AI && Player.bIsReadyToAct && Rival.bIsReadyToAct && Distance < Reach);
        foreach (string order in orders)
            Order.Read(order).Give();
        Run(10);
    }

    /// <summary>Each deed with each kind of blow, once: how often and by whom it has to be done is for the other tests.</summary>
    static ILookup<string, QuestTerms> DeedsByBlow() =>
        Enumerable.Range(0, Career.WorksCount)
            .SelectMany(works => QuestSystem.Instance.GetQuestSection(works)!.questSetList).SelectMany(set => set.QuestList)
            .Select(task => task.Terms).Where(task => !task.IsOfMenu)
            .Select(task => new QuestTerms
            {
                Deed = task.Deed,
                Share = task.Share,
                Blows = task.Blows == QuestTarget.Actions.SP_All ? QuestTarget.Actions.SP : task.Blows,
                Times = 1,
                Fights = Math.Min(1, task.Fights),
            })
            .Distinct().ToLookup(task => $"{task.Blows}");
}
