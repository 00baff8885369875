namespace Clankdown.Bot;

/// <summary>What a player can see of a robot.</summary>
static class Eyes
{
    extension(AnimationController robot)
    {
        /// <summary>Whether a blow is coming, or about to begin.</summary>
        public bool ShowsBlow => robot.m_objAIComponent is { IsGathering: true } || robot.state.IsBlow() && robot.animState is { } run && run.Time < robot.animInfoList[(int)robot.state]?.hitFrameTime;
    }
}
