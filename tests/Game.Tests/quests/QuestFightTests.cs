namespace Clankdown.Tests;

public sealed class QuestFightTests : FightTest
{
    const float Set = 9;

    /// <summary>A heavy string beats the first of two rivals; then the player is beaten, and looks at the list again.</summary>
    [Theory]
    [InlineData("Hit;HP;>=;1;=;0;;;Any", true)]
    [InlineData("Hit;LP;>=;1;=;0;;;Any", false)]
    [InlineData("Hit;HP;>=;1;=;0;second;;Any", false)]
    [InlineData("Hit;LP4:HP3;>=;0;=;0;;;Any", true)]
    [InlineData("Knock_Down;HP_Combo;>=;1;=;0;;;Any", true)]
    [InlineData("Knock_Down;Any;>=;1;>=;1;;;Any", true)]
    [InlineData("Knock_Down;Any;>=;1;>=;1;;;Win", false)]
    [InlineData("Knock_Down_All;Any;>=;1;>=;1;;;Win", false)]
    [InlineData("Get_Knock_Down;Any;>=;1;=;0;;;Any", true)]
    public void A_lost_fight_counts_for_some_tasks(string objective, bool isDue)
    {
        GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
        Quest quest = new(QuestSystem.OwnTag, 0, 1, objective, "", "", false, Set, 1);
        QuestSet set = new(QuestSystem.OwnTag, 0, Set, 1, "", false);
        set.AddQuest(quest);
        set.Refresh();
        QuestSystem.Instance.GetQuestSection(0)!.AddQuestSet(set);
        set.Accept();
        QuestTarget.Init(set);

        Fight("bubbles", "bubbles kawaii");
        AnimationController first = Rival;
        first.m_objHealthSystem!.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Rival != first && GameStateMachine.State == GameState.Fight_With_AI);
        Player.m_objHealthSystem!.CurrentHealth = 5;
        Rival.SetState(eCharacterState.HP3, 0);
        Until(() => GameStateMachine.State == GameState.GameLose);

        set.InActivate();
        set.Accept();
        Assert.Equal(isDue, quest.IsWaitingForClaim);
    }
}
