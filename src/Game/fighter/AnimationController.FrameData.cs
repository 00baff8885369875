namespace Clankdown.Game;

/// <content>The robot's own copy of the frame data. Blows that land rewrite rows in it.</content>
public sealed partial class AnimationController
{
    /// <summary>By the number of the state.</summary>
    public AnimationInfo?[] animInfoList = new AnimationInfo?[(int)eCharacterState.Last];

    public RobotHitReachType m_hitReachType;

    public RobotHitReachType HitReachType { get => m_hitReachType; set => m_hitReachType = value; }
    public eCharacterState GetNextState => Row.nextState;

    /// <summary>The rival stood near enough when the state began.</summary>
    public bool IsAttackAbleToHit => dist_between_on_state_change <= Row.hitRange;

    AnimationInfo Row => animInfoList[(int)state] ?? throw new InvalidOperationException($"{Node.Name} has no frame data for {state}");

    /// <summary>Its model and its reach have to be known.</summary>
    public void AnimationInfoLoader()
    {
        FrameData.ReadCommon(animInfoList, m_hitReachType);
        UniqueAnimInfoLoader();
    }

    public void UniqueAnimInfoLoader() =>
        FrameData.ReadOwn(animInfoList, robotConfiguration!.FrameTable, robotConfiguration.UniqueAnimNames, m_hitReachType);

    public void UniqueReactionInfoLoader(RobotConfig rival) =>
        FrameData.ReadReactions(animInfoList, rival.FrameTable, robotConfiguration!.UniqueReactionNames);

    /// <summary>Below 0 it leads forward.</summary>
    public void SetDashBackDistance(eCharacterState of, float distance)
    {
        if (animInfoList[(int)of] is { } row)
            row.dashBackDistance = distance;
    }

    public void ModifyAnimOverTime(int frameAdvantage) => Row.animOverFrameTime = ReadyTime(state, frameAdvantage);

    /// <summary>When a robot may act again that is ready some frames before its clip ends.</summary>
    float ReadyTime(eCharacterState of, int framesBeforeEnd) =>
        (Player[animInfoList[(int)of]?.animName ?? ""]?.Length ?? 0) - framesBeforeEnd / FrameData.FramesPerSecond;
}
