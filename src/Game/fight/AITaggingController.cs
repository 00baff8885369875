namespace Clankdown.Game;

/// <summary>Decides which robot of the opponent's team fights.</summary>
public sealed partial class AITaggingController : Component
{
    public static AITaggingController Instance => One<AITaggingController>("AITaggingController");

    /// <summary>None when nobody is left on the bench.</summary>
    public TagData? GetNextPlayerToTagIn() =>
        TagTeamController.Instance_TagteamController is { } teams
        && teams.m_objOpponentRobots.Find(robot => robot.robotIndex != teams.currentOpponenetIndex && !robot.m_acRobot.m_objHealthSystem!.WillDie()) is { } next
            ? new TagData { player = next } : null;

    public void PerformTagInTagOut(TagData next, eCharacterState leaving) =>
        TagTeamController.Instance_TagteamController!.SwapRobot(RobotType.OPPONENT, next.player.robotIndex, leaving);
}
