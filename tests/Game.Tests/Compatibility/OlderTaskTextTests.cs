using System.Text.Json;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Older texts of tasks, which can ask for more than quests.csv, and the files that ship with them.</summary>
public sealed class OlderTaskTextTests : FightTest
{
    static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    [Theory]
    [InlineData("Get_Knock_Down;Any;>=;1;>=;1;;;Any", true)]
    [InlineData("Get_Knock_Down;Any;>=;1;>=;1;;;Lose", true)]
    [InlineData("Get_Knock_Down;HP3:LP1;>=;0;=;0;;;Any", true)]
    [InlineData("Get_Knock_Down;HP3:LP1;>=;1;=;0;;;Any", false)]
    [InlineData("Get_Knock_Down;Any;>;1;=;0;;;Any", false)]
    public void A_lost_fight_counts_for_some_tasks(string text, bool isDue)
    {
        GameInitializer.Initialize();
        Quest quest = Open(text);
        Fight();
        Beat(Player, by: Rival);
        Until(() => Teams.IsOver);

        Assert.Equal(isDue, quest.IsWaitingForClaim);
    }

    [Theory]
    [InlineData(0, eGameModes.LADDER, true)]
    [InlineData(-1, eGameModes.LADDER, false)]
    [InlineData(0, eGameModes.CHALLENGES, false)]
    public void A_certain_ladder_can_be_asked_for(int difference, eGameModes mode, bool isDue)
    {
        GameInitializer.Initialize();
        Career.Playing = Career.Reached = Road.At(0, -1, -1);
        Fights.Chosen = Career.FightAt(Career.Playing);
        Globals.CurrentGameMode = mode;
        Quest quest = Open($"Replay:{(eLadders)(Career.Playing.Ladder + difference)};Any;>=;1;>=;1;;;Win");
        Fight();
        Beat(Rival, by: Player);
        Until(() => Teams.IsOver);

        Assert.Equal(isDue, quest.IsWaitingForClaim);
    }

    [Fact]
    public void Blows_of_several_kinds_add_up_from_fight_to_fight_and_from_day_to_day()
    {
        GameInitializer.Initialize();
        Quest quest = Open("Hit;LP1:HP1;>=;2;=;0;;;Any");
        Fight();
        foreach (eCharacterState blow in (eCharacterState[])[eCharacterState.LP1, eCharacterState.HP1, eCharacterState.LP1])
        {
            quest.progressStr = "";
            Assert.True(quest.LoadFromPrefs());         // as the next launch does
            DailyQuestTarget.Open(quest);
            OneTask.Tell(RingMoment.Start);
            Player.SetState(blow, 0);
            Until(() => Player.state == eCharacterState.Stance);
        }
        Assert.Equal(("1/2", "2:0:0:0:2:1", false), (quest.progressFormat, quest.progressStr, quest.IsWaitingForClaim));
    }

    [Fact]
    public void A_text_with_a_mistake_is_reported()
    {
        ExpectedErrors.Add("\"Hit;Punch;>=;1;=;0;;;Any\" cannot be met: \"Punch\" is no Attacks");
        Assert.Equal(QuestTarget.ToDo.None, ObjectiveText.Read("Hit;Punch;>=;1;=;0;;;Any").Deed);
    }

    [Fact]
    public void The_files_of_tasks_say_the_same_as_the_table()
    {
        PackagedContent.Of(Shipped).StandIn();
        List<QuestSection> files = [.. QuestFileReader.Read()];
        Assert.Equal(Career.WorksCount, files.Count);
        Assert.All(files, works => Assert.Equal(Tell(QuestSystem.Instance.GetQuestSection(works.Section)!), Tell(works)));
    }

    /// <summary>They had all texts of the files in them.</summary>
    [Fact]
    public void Every_task_of_an_older_save_keeps_its_counts()
    {
        PackagedContent.Of(Shipped).StandIn();
        List<Quest> quests = [.. Enumerable.Range(0, Career.WorksCount).SelectMany(works => QuestSystem.Instance.GetQuestSection(works)!.questSetList).SelectMany(list => list.QuestList)];
        foreach (Quest quest in quests)
            Prefs.Set(quest.TextId, $"{quest.sectionId}!!!{quest.Id}!!!1!!!0!!!1!!!0.5!!!{quest.TargetData}!!!{quest.RewardData}!!!{quest.SkipData}!!!8:4:0:0");
        OlderRecords.Rename();
        Assert.All(quests, quest =>
        {
            Assert.True(quest.LoadFromPrefs());
            Assert.Equal((Quest.QuestState.QuestActive, "4:0"), (quest.State, string.Join(':', quest.Counts)));
        });
    }

    [Fact]
    public void The_file_of_achievements_says_the_same_as_the_table()
    {
        PackagedContent.Of(Shipped).StandIn();
        AchievementsController.Init();
        IEnumerable<Achievement?> file = GameTable.Open("AchievementData/achievementData.txt").Rows().Select(AchievementsController.ReadAchievementInfo);
        Assert.Equal(AchievementsController.achievements.Select(Tell), file.Select(Tell));
        Assert.Equal((int)ACHIEVEMENTS.Max_Achievement * Achievement.Levels, AchievementsController.gameCenterAchievementIds.Distinct().Count());

        static string Tell(Achievement? achievement) => JsonSerializer.Serialize(achievement, WithFields);
    }

    static Quest Open(string text)
    {
        Quest quest = new(works: 0, set: 100, id: 1, ObjectiveText.Read(text));
        DailyQuestTarget.Open(quest);
        return quest;
    }

    static IEnumerable<string> Tell(QuestSection works) =>
        from list in works.questSetList
        from quest in list.QuestList
        select $"{list.Id} {quest} {quest.TargetData} {quest.RewardData} {quest.SkipData} {JsonSerializer.Serialize(quest.Terms, WithFields)}";

    static void Beat(AnimationController robot, AnimationController by)
    {
        robot.m_objHealthSystem.CurrentHealth = 5;
        by.SetState(eCharacterState.HP3, 0);
    }
}
