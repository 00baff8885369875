using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>The robot's own copy of the frame data. Blows that land rewrite rows in it.</content>
public sealed partial class AnimationController
{
    const float KnockOutSpeed = 0.3f;

    /// <summary>The data of each clip, by the number of its state.</summary>
    public AnimationInfo?[] animInfoList = new AnimationInfo?[(int)Last];

    public RobotHitReachType HitReachType { get; set; }

    /// <summary>The rival stood near enough when the state began.</summary>
    public bool IsAttackAbleToHit => dist_between_on_state_change <= Row.hitRange;

    /// <summary>How fast the state's clip runs now.</summary>
    public float CurrentAnimSpeed { get => animState?.Speed ?? 0; set => animState?.Speed = value; }

    /// <summary>How fast it runs as a rule.</summary>
    public float DefaultAnimSpeed => KnockOut.IsFalling ? KnockOutSpeed : robotConfiguration.SpeedOf(Row.SpeedKey);

    internal AnimationInfo Row => RowOf(state);

    internal AnimationInfo RowOf(eCharacterState state) =>
        animInfoList[(int)state] ?? throw new InvalidOperationException($"{Node.Name} has no frame data for {state}");

    public bool IsReadyToReactState() => animState == null || animState.Time >= Row.reactOverFrameTime;

    /// <summary>Loads the data of all clips. The robot's model and reach have to be known.</summary>
    public void AnimationInfoLoader()
    {
        FrameData.ReadCommon(animInfoList, HitReachType);
        UniqueAnimInfoLoader();
    }

    public void UniqueAnimInfoLoader() =>
        FrameData.ReadOwn(animInfoList, robotConfiguration.FrameTable, robotConfiguration.UniqueAnimNames, HitReachType);

    public void UniqueReactionInfoLoader(RobotConfig rival) =>
        FrameData.ReadReactions(animInfoList, rival.FrameTable, robotConfiguration.UniqueReactionNames);

    /// <summary>Sets how far a state leads backwards; below 0 it leads forward.</summary>
    public void SetDashBackDistance(eCharacterState of, float distance) => animInfoList[(int)of]?.dashBackDistance = distance;

    /// <summary>Tells the row of a reaction how far this time the robot slides, and how long before the clip's end it may act.</summary>
    internal eCharacterState Prepare(eCharacterState reaction, float push, int? framesBeforeEnd)
    {
        SetDashBackDistance(reaction, push);
        if (framesBeforeEnd is { } frames)
            animInfoList[(int)reaction]?.animOverFrameTime = ReadyTime(reaction, frames);
        return reaction;
    }

    /// <summary>When a robot may act again that is ready some frames before its clip ends.</summary>
    internal float ReadyTime(eCharacterState of, int framesBeforeEnd) =>
        (Player[animInfoList[(int)of]?.animName ?? ""]?.Length ?? 0) - framesBeforeEnd / FrameData.FramesPerSecond;
}
