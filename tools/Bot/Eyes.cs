namespace Clankdown.Bot;

/// <summary>What a player can see of a robot.</summary>
static class Eyes
{
    extension(AnimationController robot)
    {
        /// <summary>Whether a blow is coming. In a combo, the next one is visible as soon as the last has landed.</summary>
        public bool ShowsBlow
        {
            get
            {
                RivalIntent? intent = robot.m_objAIComponent?.Intent;
                if (!robot.state.IsBlow())
                    return intent == RivalIntent.DrawsBack;

                bool isBeforeHit = robot.animState is { } run && run.Time < robot.animInfoList[(int)robot.state]?.hitFrameTime;
                return isBeforeHit || intent == RivalIntent.StrikesOn;
            }
        }
    }

    extension(eCharacterState state)
    {
        /// <summary>Whether a guard or a shield is up.</summary>
        public bool ShowsGuard => state.IsGuard() || state.IsGuardedHit();
    }

    /// <summary>The key that calls a robot from the bench. The first key belongs to the upper button.</summary>
    public static Key KeyOf(AnimationController robot, IEnumerable<AnimationController> bench)
    {
        return FightKeys.Bench[bench.Count(other => HeightOf(other) > HeightOf(robot))];

        static float HeightOf(AnimationController robot) => InGameController.InScene!.m_objHUDScreen!.Node[$"player_{robot.robotIndex + 1}_btn"].Position.Y;
    }
}
