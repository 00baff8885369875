namespace Clankdown.Rules;

/// <content>What the robots in the ring ask their fight, and how it reacts to their reports.</content>
public sealed partial class TagTeamController
{
    /// <summary>A robot is knocked out: it leaves in this state, and another one of its team comes in.</summary>
    internal void Replace(AnimationController beaten, eCharacterState leaving)
    {
        Reporter.CountOut(beaten);
        if (beaten.IsPlayers)
            SwapRobot(RobotType.PLAYER, pendingSwapIndex >= 0 ? pendingSwapIndex : GetNextPlayerIndex(), leaving);
        else if (Opponents.Reserve is { } healthiest)
            SwapRobot(RobotType.OPPONENT, healthiest.robotIndex, leaving);
    }

    /// <summary>The last robot of its team is knocked out: that team has lost the fight.</summary>
    internal void Lose(AnimationController beaten)
    {
        Reporter.CountOut(beaten);
        Decide(isWon: !beaten.IsPlayers);
    }

    /// <summary>A robot has entered a state that may trigger skills.</summary>
    internal void TellSkills(AnimationController robot)
    {
        eCharacterState state = robot.state;
        if (robot.BlowTaken.IsGuarded || state.IsCorpse() || state.IsGetOut())
            Skills.Tell(new(FightMoment.Deed, robot, state));
        else if (state.IsHitReaction() || state.IsSpecialReaction())
            Skills.Tell(new(FightMoment.Deed, robot.Rival, robot.Rival.state));
    }
}
