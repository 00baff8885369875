namespace Clankdown.Bot;

/// <summary>What a player can see of a robot.</summary>
static class Eyes
{
    extension(AnimationController robot)
    {
        /// <summary>Whether a blow is coming, or about to begin: a rival draws back for the next one of its combo as soon as the last has landed.</summary>
        public bool ShowsBlow => robot.m_objAIComponent is { IsGathering: true } || robot.state.IsBlow()
            && (robot.m_objAIComponent is { NextBlow: not null } || robot.animState is { } run && run.Time < robot.animInfoList[(int)robot.state]?.hitFrameTime);
    }

    extension(eCharacterState state)
    {
        /// <summary>Whether a guard or a shield is up.</summary>
        public bool ShowsGuard => state.IsGuard() || state.IsGuardedHit();
    }

    /// <summary>The key that calls a robot from the bench: the upper button has the first one.</summary>
    public static Key KeyOf(RobotData robot, IEnumerable<RobotData> bench)
    {
        return FightKeys.Bench[bench.Count(other => HeightOf(other) > HeightOf(robot))];

        static float HeightOf(RobotData robot) => InGameController.InScene!.m_objHUDScreen!.Node[$"player_{robot.robotIndex + 1}_btn"].Position.Y;
    }
}
