namespace Clankdown.Rules;

/// <summary>The AI for tags: a rival leaves the ring as soon as a robot on its bench has twice its health, both as shares of their full health. That one comes in.</summary>
public sealed class AITaggingController(TagTeamController fight)
{
    internal TagTeamController Fight { get; } = fight;

    internal void Step()
    {
        if (!MayTag())
            return;

        AnimationController tired = Fight.Opponents.Fighter;
        if (tired.Team.Reserve is { } fresh && tired.Health <= Balance.RivalTags * fresh.Health)
            Fight.SwapRobot(RobotType.OPPONENT, fresh.robotIndex, eCharacterState.GetOut);
    }

    /// <summary>Whether a tag interrupts nothing. Nobody leaves during a rest: the player may strike then.</summary>
    bool MayTag()
    {
        if (!Fight.IsRunning || Fight.QuickTime.IsActive || Fight.IsSwapLocked(RobotType.OPPONENT))
            return false;

        AnimationController robot = Fight.Opponents.Fighter;
        return Fight.Opponents.IsFreeToTag && robot.IsAlive && robot.m_objAIComponent is { Next: not NewAIController.Act.Rest } or { DrawsBack: true };
    }
}
