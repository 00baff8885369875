namespace Clankdown.Bot;

/// <summary>What a player can see of a robot.</summary>
static class Eyes
{
    extension(AnimationController robot)
    {
        /// <summary>A blow is on its way, or about to begin.</summary>
        public bool ShowsBlow => robot.m_objAIComponent is { IsGathering: true } || robot.state.IsBlow() && robot.animState is { } run && run.Time < robot.animInfoList[(int)robot.state]?.hitFrameTime;
    }
}
