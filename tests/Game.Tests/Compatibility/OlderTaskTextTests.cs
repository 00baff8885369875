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
        QuestSet list = OneTask.Open([ObjectiveText.Read(text)]);
        Fight();
        Beat(Player, by: Rival);
        Until(() => Teams.State == GameState.GameLose);

        OneTask.LookAt(list);
        Assert.Equal(isDue, list.QuestList[0].IsWaitingForClaim);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void A_certain_ladder_can_be_asked_for(int difference, bool isDue)
    {
        GameInitializer.Initialize();
        Career.Playing = Career.Reached = Road.At(0, -1, -1);
        ChosenFight.Now = Career.MakeFight(Career.Playing);
        ChosenFight.Now.Mode = eGameModes.LADDER;
        QuestSet list = OneTask.Open([ObjectiveText.Read($"Replay:{(eLadders)(Career.Playing.Ladder + difference)};Any;>=;1;>=;1;;;Win")]);
        Fight();
        Beat(Rival, by: Player);
        Until(() => Teams.State == GameState.GameWon);

        OneTask.LookAt(list);
        Assert.Equal(isDue, list.QuestList[0].IsWaitingForClaim);
    }

    [Fact]
    public void A_text_with_a_mistake_is_reported()
    {
        ExpectedErrors.Add("\"Hit;Punch;>=;1;=;0;;;Any\" cannot be met: \"Punch\" is no Actions");
        Assert.Equal(QuestTarget.ToDo.None, ObjectiveText.Read("Hit;Punch;>=;1;=;0;;;Any").Deed);
    }

    [Fact]
    public void The_files_of_tasks_say_the_same_as_the_table()
    {
        Content.Folder = PackagedContent.Folder;
        List<QuestSection> files = [.. QuestFileReader.Read()];
        Assert.Equal(Career.WorksCount, files.Count);
        Assert.All(files, works => Assert.Equal(Tell(QuestSystem.Instance.GetQuestSection(works.Section)!), Tell(works)));
    }

    [Fact]
    public void The_file_of_achievements_says_the_same_as_the_table()
    {
        Content.Folder = PackagedContent.Folder;
        AchievementsController.Init();
        IEnumerable<Achievement?> file = GameTable.Open("AchievementData/achievementData.txt").Rows().Select(AchievementsController.ReadAchievementInfo);
        Assert.Equal(AchievementsController.achievements.Select(Tell), file.Select(Tell));
        Assert.Equal((int)ACHIEVEMENTS.Max_Achievement * Achievement.Levels, AchievementsController.gameCenterAchievementIds.Distinct().Count());

        static string Tell(Achievement? achievement) => JsonSerializer.Serialize(achievement, WithFields);
    }

    static IEnumerable<string> Tell(QuestSection works) =>
        from list in works.questSetList
        from quest in list.QuestList
        let terms = quest.Terms with { Fights = new(QuestTarget.Signs.None, quest.Terms.Fights.Number) }       // the sign of "in 0 fights" means nothing
        select $"{list.Id} {quest} {JsonSerializer.Serialize(terms, WithFields)}";

    static void Beat(AnimationController robot, AnimationController by)
    {
        robot.m_objHealthSystem.CurrentHealth = 5;
        by.SetState(eCharacterState.HP3, 0);
    }
}
